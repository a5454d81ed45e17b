/*
 * Draws the card on the stream: a heading with the number of closed lines, the grid and the
 * footer. The line that closed last is worked out here once and shared, so the footer's news and
 * the confetti are about the same line.
 */
import { memo } from 'react';
import { formatNumber } from '@/core/model/text/numbers';
import { translate } from '@/core/model/text/translate';
import { PartyConfetti } from '@/overlay/party/PartyConfetti';
import type { PartyScene } from '@/overlay/party/usePartyOverlay';
import { FittedText } from '@/overlay/text/FittedText';
import { useReached } from '@/overlay/time/useReached';
import type { BingoState, ClosedBingoLine } from '../rules';
import { BingoFooter } from './BingoFooter';
import { BingoGrid } from './BingoGrid';
import './bingo.css';

/**
 * Counted from the time the line closed, not from when the overlay first showed it, so a reload
 * doesn't celebrate an old line again.
 */
const celebratedMs = 8000;

export const BingoBoard = memo(function BingoBoard({ state, look, root }: PartyScene<BingoState>) {
  const { id, title, size, lines } = state;
  // On equal times the line that stands first in the list is kept. Undefined while no line is
  // closed.
  const newest = newestLine(lines);
  // A line closed at 1000 is old from 9000 on. Without a line the time is 0, and the check on
  // newest keeps the confetti away.
  const isOld = useReached(newest ? newest.at + celebratedMs : 0);
  // The five letters need five columns to stand over, so on other sizes the paper theme shows the
  // title like the rest.
  const spelt = look.theme.id === 'paper' && size === 5;
  return (
    <section {...root} className="bg" data-size={size} data-panel="own" data-glow-part="card">
      <header className="bg-head">
        {spelt ? (
          <b className="bg-letters" dir="ltr" data-noglow="">
            {['B', 'I', 'N', 'G', 'O'].map(letter => (
              <span key={letter}>{letter}</span>
            ))}
          </b>
        ) : (
          <FittedText className="bg-title" text={title || translate('בינגו')} />
        )}
        <span className="bg-count">{translate('{0} שורות', formatNumber(lines.length))}</span>
      </header>
      <BingoGrid state={state} theme={look.theme.id} />
      <BingoFooter state={state} newest={newest} showHint={look.showHint} />
      {look.confetti && newest && !isOld && (
        <PartyConfetti
          burst={`${id}-${newest.id}-${newest.winner?.id ?? ''}`}
          colors={[look.accent, '#ffd34d', '#ffffff', '#ff5fa2']}
        />
      )}
    </section>
  );
});

/** Of those that closed together, the first. */
const newestLine = (lines: readonly ClosedBingoLine[]): ClosedBingoLine | undefined =>
  lines.reduce<ClosedBingoLine | undefined>(
    (newest, line) => (newest && newest.at >= line.at ? newest : line),
    undefined,
  );
