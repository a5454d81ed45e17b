import { type ReactNode, useId } from 'react';

interface LinkCardsProps {
  /** Of a group among several. */
  title?: string;
  children: ReactNode;
}

/** How pages arrange their link cards. */
export function LinkCards({ title, children }: LinkCardsProps) {
  const id = useId();
  const grid = <div className="columns">{children}</div>;
  if (!title) return grid;
  return (
    <section className="stack" aria-labelledby={id}>
      <h2 id={id}>{title}</h2>
      {grid}
    </section>
  );
}
