/*
 * Draws one announcement with its decoration, icon, caption, words, QR code and time bar inside
 * the frame that carries the look's colours. The parent decides which message it is and whether it
 * shows; the card runs the transition and stays in the page until its way out is over.
 * Placeholders are filled in first, because the font size and the choice between single letters
 * and plain rich text both depend on the length that viewers really see.
 */
import type { CSSProperties } from 'react';
import type { WidgetSettings } from '@/core/model/widgets/widget';
import { QrCode } from '@/overlay/qr/QrCode';
import { type PlaceholderValues, resolveRichText } from '@/overlay/text/placeholders';
import { RichText } from '@/overlay/text/RichText';
import { runsText } from '@/overlay/text/richRuns';
import { SplitLetters } from '@/overlay/text/SplitLetters';
import { useFittedText } from '@/overlay/text/useFittedText';
import { TimeBar } from '@/overlay/timeBar/TimeBar';
import type { TransitionChoice } from '@/overlay/transitions/rules';
import { useTransition } from '@/overlay/transitions/useTransition';
import { AnnouncementFrame } from './AnnouncementFrame';
import { MessageIcon } from './MessageIcon';
import { type AnnounceSlot, announceLayout, baseFontSize, messageFontSize } from './rules';
import { announceCaption, announceTheme } from './themes';

/**
 * `showing` doesn't remove the card by itself: turning it off starts the way out, and
 * `useTransition` then says when nothing is left to draw. `bar` is null when the card has no time
 * to tell.
 */
interface AnnouncementCardProps {
  slot: AnnounceSlot;
  values: PlaceholderValues;
  settings: WidgetSettings;
  choice: TransitionChoice;
  showing: boolean;
  /** Until when the message stays, where it is told. */
  bar: { endsAt: number; totalMs: number } | null;
}

/** Looks whose letters turn over or light up one after another. */
const letterLooks = ['splitflap', 'led'];
/**
 * Counted without markup and with the figures filled in; a message of exactly 120 still gets its
 * letters one by one, one of 121 doesn't.
 */
const mostLetters = 120;

/** One message. Mount it anew for each showing, so that it comes in. */
export function AnnouncementCard({ slot, values, settings, choice, showing, bar }: AnnouncementCardProps) {
  // Both hooks stand before the early return, since React needs the same hooks in the same order
  // in each render.
  const { mounted, props: transition } = useTransition(showing, choice);
  const words = useFittedText<HTMLDivElement>({ wraps: true });
  // Leaves out the frame as well, so that nothing is left in the page that could glow.
  if (!mounted) return null;
  const look = announceTheme(settings).id;
  const layout = announceLayout(settings);
  const runs = resolveRichText(slot.text, values);
  // The length of the plain text: tags such as [b] don't count, and {likes} counts as its figure.
  const { length } = runsText(runs);
  const letters = messageFontSize(length, layout, baseFontSize(settings));
  // A toast goes without the look's caption, and further down without the QR code.
  const caption = layout === 'toast' ? '' : announceCaption(look);
  return (
    <AnnouncementFrame settings={settings}>
      <div {...transition} className="an-shell">
        <div className="an-card" data-glow-part="card" data-panel="own">
          <Decoration look={look} />
          <MessageIcon icon={slot.icon} />
          <div ref={words} className="an-words" style={{ '--letters-size': letters } as CSSProperties}>
            {/* It belongs to the look, and leaves its room to the message. */}
            {caption && (
              <span className="an-caption" dir="auto" data-own-color="" data-meant="small">
                {caption}
              </span>
            )}
            {letterLooks.includes(look) && length <= mostLetters ? (
              <SplitLetters runs={runs} className="an-letter" />
            ) : (
              <RichText runs={runs} className="an-message" />
            )}
          </div>
          {slot.qr && layout !== 'toast' && (
            <div className="an-qr">
              <QrCode value={slot.qr} size="100%" />
            </div>
          )}
          {bar && (
            <div className="an-bar">
              <TimeBar {...bar} runs />
            </div>
          )}
        </div>
      </div>
    </AnnouncementFrame>
  );
}

/**
 * Each name serves as React key and as `data-corner`, by which the four otherwise equal elements
 * can be told apart.
 */
const corners = ['top-left', 'top-right', 'bottom-left', 'bottom-right'];

/**
 * Only `glass` and `retro` get extra elements here; for other looks it gives null.
 */
function Decoration({ look }: { look: string }) {
  if (look === 'glass')
    return corners.map(corner => <i key={corner} className="an-corner" data-corner={corner} />);
  if (look !== 'retro') return null;
  // The drawing gives up its proportions to fill its box, so the circle may become an oval on a
  // wide card.
  return (
    <svg className="an-shapes" viewBox="0 0 300 72" preserveAspectRatio="none" aria-hidden="true">
      <path d="m6 67 8-13 8 13z" />
      <circle cx="286" cy="13" r="9" />
      <path d="m206 66 8-8 8 8 8-8 8 8 8-8 8 8" />
    </svg>
  );
}
