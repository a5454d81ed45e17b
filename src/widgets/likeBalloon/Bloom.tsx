interface BloomProps {
  id: string;
  color: string;
  /** Where it begins to fade, in percent of its radius. */
  from?: number;
}

/** The light around a balloon. */
export const Bloom = ({ id, color, from = 60 }: BloomProps) => (
  <radialGradient id={`${id}bloom`}>
    <stop offset={`${from}%`} stopColor={color} stopOpacity={0.7} />
    <stop offset={`${(from + 100) / 2}%`} stopColor={color} stopOpacity={0.25} />
    <stop offset="100%" stopColor={color} stopOpacity={0} />
  </radialGradient>
);
