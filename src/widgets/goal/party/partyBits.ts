export interface PartyBit {
  /** Where it flies to from the middle, in frame units. */
  x: number;
  y: number;
  /** In degrees. */
  turn: number;
  color: string;
  delayMs: number;
  heart: boolean;
}

const colors = ['#ff2d55', '#ffd36b', '#ff7ab6', '#7ae7ff', '#b77bff'];
const count = 14;

/** Hearts and confetti in turn, thrown out all around. */
export const partyBits: readonly PartyBit[] = Array.from({ length: count }, (_, t) => {
  const angle = (t / count) * 2 * Math.PI + (t % 2 ? 0.2 : -0.1);
  const radius = 46 + ((37 * t) % 30);
  return {
    x: Math.round(Math.cos(angle) * radius * 1.5),
    y: Math.round(Math.sin(angle) * radius - 10),
    turn: ((83 * t) % 300) - 150,
    color: colors[t % colors.length]!,
    delayMs: (t % 4) * 50,
    heart: t % 2 === 0,
  };
});
