interface ColorStopsProps {
  /** From start to end, evenly apart unless a colour says at which percentage it stands. */
  colors: readonly (string | readonly [color: string, at: number])[];
}

export const ColorStops = ({ colors }: ColorStopsProps) =>
  colors.map((stop, i) => {
    const [color, at] = typeof stop === 'string' ? [stop, (100 * i) / (colors.length - 1)] : stop;
    return <stop key={i} offset={`${at}%`} stopColor={color} />;
  });
