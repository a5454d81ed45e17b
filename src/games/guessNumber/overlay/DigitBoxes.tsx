/*
 * Draws one box per character of the number, or a question mark for each digit while a chat round
 * runs.
 */
import type { CSSProperties } from 'react';
import { type GuessState, isOver } from '../rules';

interface DigitBoxesProps {
  state: GuessState;
  besideDial: boolean;
}

/** In frame units. */
const widest = 34;
const gap = 4;

/** The number's digits, hidden until the round is over. With gifts everybody knows what to reach. */
export function DigitBoxes({ state, besideDial }: DigitBoxesProps) {
  const { id, mode, digits, giftTarget, target } = state;
  const over = isOver(state);
  const shown =
    mode === 'gift' ? String(giftTarget) : over ? String(target) : '?'.repeat(Math.max(1, digits));
  const room = besideDial ? 140 : 200;
  // The boxes share the room, each giving up the gap, and none exceeds the widest size. Beside the
  // dial, six digits get 140 / 6 - 4, about 19, while two stay at 34.
  const width = Math.min(widest, room / shown.length - gap);
  // The key changes when the round ends, so React builds the boxes anew and their staggered
  // animation runs again for the reveal.
  return (
    <div
      key={`${id} ${over}`}
      className="gn-digits"
      dir="ltr"
      data-over={over ? '' : undefined}
      style={{ '--w': width } as CSSProperties}
    >
      {[...shown].map((digit, place) => (
        <span
          key={place}
          className="gn-digit"
          data-own-color=""
          style={{ animationDelay: `${0.12 * place}s` }}
        >
          {digit}
        </span>
      ))}
    </div>
  );
}
