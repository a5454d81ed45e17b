export interface RainPiece {
  /** Where it starts, in percent of the card's width. */
  left: number;
  delay: number;
  /** In seconds, as the delay. */
  duration: number;
  spin: number;
  /** How far it is carried sideways, in frame units. */
  drift: number;
  width: number;
  round: boolean;
}

const pieceCount = 26;

function seededRandom(key: string): () => number {
  let seed = 0;
  for (let i = 0; i < key.length; i++) seed = (Math.imul(seed, 31) + key.charCodeAt(i)) >>> 0;
  return () => {
    seed = (Math.imul(seed, 1_664_525) + 1_013_904_223) >>> 0;
    return seed / 2 ** 32;
  };
}

/** The same key gives the same burst on every overlay. */
export function confettiRain(key: string): RainPiece[] {
  const random = seededRandom(key);
  // An object's members are worked out in the order they stand in: keep it, or every burst changes.
  return Array.from({ length: pieceCount }, () => ({
    left: random() * 100,
    delay: random() * 0.35,
    duration: 1.1 + random() * 0.9,
    spin: (random() - 0.5) * 900,
    drift: (random() - 0.5) * 60,
    width: 3 + random() * 3,
    round: random() > 0.6,
  }));
}
