/*
 * Draws a small light for one overlay orientation, lit according to the presence counts in the
 * live state.
 */
import { type LiveClient, useLive } from '@/core/live/liveClient';
import { translate } from '@/core/model/text/translate';

/**
 * The keys are the same as those of the presence state, so one orientation picks both the words
 * and the count.
 */
const texts = {
  portrait: { label: 'לאורך', tip: 'האם תוכנת השידור מציגה עכשיו את הלינק לאורך' },
  landscape: { label: 'לרוחב', tip: 'האם תוכנת השידור מציגה עכשיו את הלינק לרוחב' },
};

/** Lit while the broadcasting program shows the overlay of this orientation. */
export function PresenceTally({
  client,
  orientation,
}: {
  client: LiveClient;
  orientation: 'portrait' | 'landscape';
}) {
  // The state holds a number, not a flag: with two sources showing the overlay, closing one leaves
  // 1 and the light stays on.
  const on = useLive(client, state => state.presence[orientation] > 0);
  const { label, tip } = texts[orientation];
  return (
    <span
      className="topbar-tally sr-place"
      data-on={on || undefined}
      data-tip={translate(tip)}
      data-tip-pos="below"
    >
      <span className="topbar-tally-frame" data-orientation={orientation} />
      <span className="topbar-tally-label">{translate(label)}</span>
      <span className="sr-only">{on ? translate('פעיל') : translate('לא פעיל¦link')}</span>
    </span>
  );
}
