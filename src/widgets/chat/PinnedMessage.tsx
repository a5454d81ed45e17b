/*
 * Shows the pinned message with its pin and, where somebody pinned it, that name above the words.
 */
import { NameLine } from '@/overlay/text/NameLine';
import { RichText } from '@/overlay/text/RichText';
import { runsText } from '@/overlay/text/richRuns';
import { hasLongWord } from '@/overlay/text/textParts';
import type { Pinned } from './usePinnedMessage';

/** From here on smaller letters leave more room to the chat. */
const longText = 80;

/**
 * Length is counted on the plain text of the runs: 80 characters still have the usual letters, 81
 * the smaller ones. A word that is too long turns `whole` off for the text.
 */
export const PinnedMessage = ({ runs, by }: Pinned) => (
  <div
    className="ch-pinned"
    data-panel="own"
    data-glow-part="frame"
    data-long={runsText(runs).length > longText ? '' : undefined}
  >
    <span className="ch-pin" aria-hidden="true">
      📌
    </span>
    <div className="ch-pinned-words">
      {by && <NameLine name={by} className="ch-pinned-by" />}
      <RichText runs={runs} whole={!hasLongWord(runsText(runs))} />
    </div>
  </div>
);
