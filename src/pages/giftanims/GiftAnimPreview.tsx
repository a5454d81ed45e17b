/*
 * Lays a gift's video over its still picture once the animation's state is ready; until then a
 * note shows a spinner, or says that it can't be prepared. The picture stays mounted beneath in
 * each case, so the box isn't empty while the video is on its way.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { GiftThumb } from '@/core/forms/GiftThumb';
import type { GiftAnimRow } from '@/core/model/gifts/giftAnims';
import { translate } from '@/core/model/text/translate';
import { useNearView } from '@/overlay/editing/useNearView';
import { GiftAnimVideo, useGiftAnimState } from '@/overlay/giftAnims';

interface GiftAnimPreviewProps {
  id: string;
  row: GiftAnimRow;
  /** The host has just prepared it. */
  onReady: () => void;
}

/** Plays a gift's animation over its picture, as soon as it is there. */
export function GiftAnimPreview({ id, row, onReady }: GiftAnimPreviewProps) {
  const state = useGiftAnimState(id);
  const box = useRef<HTMLSpanElement>(null);
  const near = useNearView(box, { margin: '0px', leaves: true, atOnce: true });
  const [seen, setSeen] = useState(false);
  const isReady = state === 'ready';

  // An effect event reads the newest row and onReady without being a dependency, so the effect
  // runs when isReady changes and not whenever the parent passes a new callback. A row that
  // already says ready tells nobody, which spares a needless call.
  const tellReady = useEffectEvent(() => row.status !== 'ready' && onReady());
  useEffect(() => {
    if (isReady) tellReady();
  }, [isReady]);

  const failed = state === 'missing' || state === 'failed';
  return (
    <span ref={box} className="ga-preview" data-state={isReady ? (seen ? 'plays' : 'comes') : 'waits'}>
      <GiftThumb image={row.image} size={108} />
      {isReady ? (
        <GiftAnimVideo id={id} card loop paused={!near} className="ga-moving" onSeen={() => setSeen(true)} />
      ) : (
        <span className="ga-note">
          {failed ? (
            translate('אי אפשר להכין את האנימציה כרגע')
          ) : (
            <>
              <span className="btn-spinner" /> {translate('מכין את האנימציה…')}
            </>
          )}
        </span>
      )}
    </span>
  );
}
