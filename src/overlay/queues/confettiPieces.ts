export interface ConfettiPiece {
  /** Where the piece flies to, in frame units from the middle of the burst. */
  x: number;
  y: number;
  /** How far it then sinks. */
  fall: number;
  turn: number;
  delayMs: number;
  width: number;
  height: number;
  color: string;
  round: boolean;
}

const mostPieces = 60;
const modulus = 233_280;

function seededRandom(seed: number): () => number {
  const next = (value: number) => ((value % modulus) * 9301 + 49_297) % modulus;
  // Demos carry negative numbers, which would throw pieces of no size.
  let state = next(Math.abs(seed));
  return () => {
    state = next(state);
    return state / modulus;
  };
}

/** The same seed gives the same burst, so a view that is drawn again doesn't throw its confetti anew. */
export function confettiPieces(
  count: number,
  colors: readonly string[],
  seed: number,
  spread: number,
): ConfettiPiece[] {
  const random = seededRandom(seed);
  return Array.from({ length: Math.min(mostPieces, count) }, (_, index) => {
    const angle = random() * 2 * Math.PI;
    const distance = (40 + random() * 90) * spread;
    // An object's members are worked out in the order they stand in: keep it, or every burst changes.
    return {
      x: Math.cos(angle) * distance,
      y: Math.sin(angle) * distance * 0.7 - 30 * spread,
      fall: 40 + random() * 60,
      turn: (random() - 0.5) * 900,
      delayMs: random() * 160,
      width: 3 + random() * 4,
      height: 6 + random() * 6,
      color: colors[index % colors.length] ?? 'white',
      round: random() > 0.7,
    };
  });
}
