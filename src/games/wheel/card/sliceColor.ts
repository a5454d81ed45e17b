/** On the dashboard the options without a colour of their own take these in turn, each with its ink. */
const palette = [
  ['var(--accent)', 'var(--on-accent)'],
  ['var(--control)', 'var(--text)'],
  ['var(--accent-text)', 'var(--on-accent)'],
  ['var(--surface-raised)', 'var(--text)'],
] as const;

export function paletteColor(index: number, isLast: boolean): (typeof palette)[number] {
  // Where the wheel closes, two slices of one colour would look like a single large one, as would two dark ones.
  const closes = isLast && index > 0 && index % palette.length === 0;
  return palette[closes ? 2 : index % palette.length]!;
}
