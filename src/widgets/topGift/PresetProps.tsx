const dust = [
  [18, 0],
  [30, 2.1],
  [44, 0.9],
  [58, 3.2],
  [70, 1.5],
  [82, 2.7],
] as const;

/** Two spotlights that sweep over a floor, and dust in their light. */
export const StageProps = () => (
  <span className="tg-props" aria-hidden="true">
    <i className="tg-beam" />
    <i className="tg-beam" />
    <i className="tg-floor" />
    {dust.map(([left, delay]) => (
      <i key={left} className="tg-mote" style={{ left: `${left}%`, animationDelay: `${delay}s` }} />
    ))}
  </span>
);

/** What makes a collector's card. */
export const HoloProps = () => (
  <span className="tg-props" aria-hidden="true">
    <i className="tg-foil" />
    <i className="tg-corner" />
    <i className="tg-corner" />
  </span>
);
