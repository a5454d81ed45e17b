interface Wave {
  from: number;
  to: number;
  length: number;
  height: number;
  /** Where the liquid's surface is, and how far down it reaches. */
  surface: number;
  floor: number;
}

/** A body of liquid whose surface is a row of waves; moved by whole lengths it looks the same again. */
export function wavePath({ from, to, length, height, surface, floor }: Wave): string {
  const [quarter, half] = [length / 4, length / 2];
  const wave = `q${quarter} ${-height} ${half} 0q${quarter} ${height} ${half} 0`;
  const count = Math.ceil((to - from) / length);
  return `M${from} ${surface}${wave.repeat(count)}V${floor}H${from}Z`;
}
