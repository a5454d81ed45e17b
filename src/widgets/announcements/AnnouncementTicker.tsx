/*
 * Draws all messages as one belt that moves without a schedule of turns. Placeholders are resolved
 * first, and the plain texts that come out decide both how long a round takes and which way the
 * line reads. The row of messages is then drawn twice inside the shared frame.
 */
import type { CSSProperties } from 'react';
import { holdsRightToLeft } from '@/core/model/text/textDirection';
import type { WidgetSettings } from '@/core/model/widgets/widget';
import { type PlaceholderValues, resolveRichText } from '@/overlay/text/placeholders';
import { RichText } from '@/overlay/text/RichText';
import { runsText } from '@/overlay/text/richRuns';
import { AnnouncementFrame } from './AnnouncementFrame';
import { MessageIcon } from './MessageIcon';
import { type AnnounceSlot, tickerSeconds } from './rules';

interface AnnouncementTickerProps {
  slots: AnnounceSlot[];
  values: PlaceholderValues;
  settings: WidgetSettings;
}

/** All messages in one line that runs without end, towards where they are read from. */
export function AnnouncementTicker({ slots, values, settings }: AnnouncementTickerProps) {
  // Resolved once for both copies, so they hold the same content and the seam between them doesn't
  // show.
  const messages = slots.map(({ slot, icon, text }) => ({ slot, icon, runs: resolveRichText(text, values) }));
  const texts = messages.map(({ runs }) => runsText(runs));
  // Goes by the lengths of the filled-in texts, so a figure that gains a digit can change the time
  // of a round.
  const seconds = tickerSeconds(
    texts.map(({ length }) => length),
    settings,
  );
  // Copy 0 is the one for screen readers; copy 1 is hidden from them, or they would read each
  // message twice.
  const row = (copy: number) => (
    <div key={copy} className="an-row" aria-hidden={copy > 0}>
      {messages.map(({ slot, icon, runs }) => (
        <span key={slot} className="an-item">
          <MessageIcon icon={icon} />
          <RichText runs={runs} className="an-message" />
          <b className="an-star">✦</b>
        </span>
      ))}
    </div>
  );
  // One text with right-to-left letters is enough to turn the whole line, also when the others are
  // Latin.
  return (
    <AnnouncementFrame settings={settings}>
      <div className="an-card" data-glow-part="card" data-panel="own">
        <div className="an-window" dir={texts.some(holdsRightToLeft) ? 'rtl' : 'ltr'} data-tells="">
          {/* The second follows the first, so that the line has no end. */}
          <div className="an-belt" style={{ '--loop': `${seconds}s` } as CSSProperties}>
            {[0, 1].map(row)}
          </div>
        </div>
      </div>
    </AnnouncementFrame>
  );
}
