/** One leaf of a laurel wreath in a box of 100 by 100: its middle, and how far it is turned, in degrees. */
export interface WreathLeaf {
  x: number;
  y: number;
  turn: number;
  outer: boolean;
}

const toRadians = (degrees: number): number => (degrees * Math.PI) / 180;

/** Eight on either side, from the bottom upwards, in turn on the outside and on the inside. */
export const wreathLeaves: readonly WreathLeaf[] = [-1, 1].flatMap(side =>
  Array.from({ length: 8 }, (_, index) => {
    const angle = 90 - side * (10 + 17 * index);
    const outer = index % 2 === 0;
    const radius = outer ? 45 : 40;
    return {
      x: 50 + radius * Math.cos(toRadians(angle)),
      y: 50 + radius * Math.sin(toRadians(angle)),
      turn: angle + (outer ? 22 : -22) * side,
      outer,
    };
  }),
);
