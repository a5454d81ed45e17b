/** A light that moves across a drawing, clear at both edges. */
export const SheenGradient = ({ id, strength }: { id: string; strength: number }) => (
  <linearGradient id={id}>
    <stop stopColor="#fff" stopOpacity={0} />
    <stop offset="50%" stopColor="#fff" stopOpacity={strength} />
    <stop offset="100%" stopColor="#fff" stopOpacity={0} />
  </linearGradient>
);
