/** The diagonal shine of everything made of metal, in the three colours of the theme's rim. */
export function Metal({ id }: { id: string }) {
  return (
    <linearGradient id={id} x1="0" y1="0" x2="1" y2="1">
      <stop offset="0" stopColor="var(--wh-light)" />
      <stop offset="0.45" stopColor="var(--wh-metal)" />
      <stop offset="1" stopColor="var(--wh-dark)" />
    </linearGradient>
  );
}
