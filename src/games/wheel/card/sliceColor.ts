/** On the dashboard the options without a colour of their own take these in turn, each with its ink. */
const palette = [
  ['var(--accent)', 'var(--on-accent)'],
  ['var(--control)', 'var(--text)'],
  ['var(--accent-text)', 'var(--on-accent)'],
  ['var(--surface-raised)', 'var(--text)'],
] as const;

export const paletteColor = (index: number): (typeof palette)[number] => palette[index % palette.length]!;
