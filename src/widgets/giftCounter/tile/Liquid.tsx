import './liquid.css';

const crest = 'q12.5-9 25 0t25 0';

interface LiquidProps {
  progress: number;
  hits: number;
  /** With crests that drift by. */
  wavy?: boolean;
}

/** What stands in a vessel, up to the progress, with bubbles at each new hit. */
export const Liquid = ({ progress, hits, wavy = false }: LiquidProps) => (
  <span className="gc-liquid" style={{ transform: `translateY(${100 * (1 - progress)}%)` }}>
    {wavy && (
      <svg viewBox="0 0 400 20" preserveAspectRatio="none" aria-hidden="true">
        <path d={`M0 12${crest.repeat(8)}V20H0z`} />
      </svg>
    )}
    {hits > 0 && (
      <span key={hits} className="gc-bubbles">
        <i />
        <i />
        <i />
      </span>
    )}
  </span>
);
