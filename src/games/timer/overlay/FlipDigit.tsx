/*
 * Draws a digit as two still halves and lets two more fall over them after a change. From 3 to 2,
 * the still halves show 2 above and 3 below, while the falling ones show 3 above and 2 below.
 */
import { useState } from 'react';

/** A digit on a card that falls over to the next one. */
export function FlipDigit({ digit }: { digit: number }) {
  const [card, setCard] = useState({ digit, before: digit, changes: 0 });
  const current = card.digit === digit ? card : { digit, before: card.digit, changes: card.changes + 1 };
  // Setting state while rendering makes React render again at once; it ends there, as card.digit
  // then equals digit.
  if (current !== card) setCard(current);

  const { before, changes } = current;
  return (
    <span className="tm-flip">
      <Half digit={digit} half="upper" />
      <Half digit={before} half="lower" />
      {changes > 0 && (
        <>
          <Half key={`${changes} upper`} digit={before} half="upper" falls />
          <Half key={`${changes} lower`} digit={digit} half="lower" falls />
        </>
      )}
    </span>
  );
}

const Half = ({ digit, half, falls }: { digit: number; half: 'upper' | 'lower'; falls?: boolean }) => (
  <span className={`tm-half tm-${half}`} data-falls={falls ? '' : undefined} data-own-color="">
    <span>{digit}</span>
  </span>
);
