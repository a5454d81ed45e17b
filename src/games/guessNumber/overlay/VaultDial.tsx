/*
 * Draws a dial whose ring turns counterclockwise under a fixed mark, by up to 300 degrees for a
 * share of 1. The share comes from `turned`, which reads gifts or guesses depending on the mode.
 */
import type { GuessState } from '../rules';

/**
 * 40 ticks, 9 degrees apart, make the full circle; those at multiples of 5 are drawn longer.
 */
const ticks = Array.from({ length: 40 }, (_, place) => place);

/** The dial of a safe: it turns to each guess, or with the leader's gifts. */
export function VaultDial({ state }: { state: GuessState }) {
  return (
    <svg className="gn-dial" viewBox="-50 -50 100 100" aria-hidden="true">
      <circle className="gn-dial-rim" r="46" />
      <g className="gn-dial-ring" style={{ transform: `rotate(${-300 * turned(state)}deg)` }}>
        {ticks.map(place => (
          <line
            key={place}
            y1={-42}
            y2={place % 5 === 0 ? -32 : -37}
            transform={`rotate(${9 * place})`}
            className="gn-dial-tick"
          />
        ))}
        <g data-glow-part="art">
          <circle className="gn-dial-hub" r="22" />
          <path className="gn-dial-grip" d="M0-17V17M-14.7-8.5 14.7 8.5M-14.7 8.5 14.7-8.5" />
        </g>
      </g>
      <path className="gn-dial-mark" d="M-5-50H5L0-40z" />
    </svg>
  );
}

/** From 0 to 1. */
function turned({ mode, leaders, giftTarget, last, min, max }: GuessState): number {
  // A leader with 4 gifts of 10 gives 0.4, or 120 degrees.
  if (mode === 'gift') return (leaders[0]?.count ?? 0) / Math.max(1, giftTarget);
  // Before the first guess `min` stands in, so the ring rests at 0. From 1 to 100, a guess of 50
  // gives 49/99, about 148 degrees.
  return ((last?.value ?? min) - min) / Math.max(1, max - min);
}
