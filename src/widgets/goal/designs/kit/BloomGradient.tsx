/** A light of one colour that fades to its edge. */
export const BloomGradient = ({ id, color }: { id: string; color: string }) => (
  <radialGradient id={id}>
    <stop stopColor={color} stopOpacity={0.85} />
    <stop offset="45%" stopColor={color} stopOpacity={0.35} />
    <stop offset="100%" stopColor={color} stopOpacity={0} />
  </radialGradient>
);
