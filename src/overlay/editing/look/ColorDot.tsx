import type { CSSProperties } from 'react';
import './swatches.css';

interface ColorDotProps {
  label: string;
  value: string;
  onPick: (color: string) => void;
  /** Any colour at all: the dot shows the rainbow, not its value. */
  any?: boolean;
  tip?: string;
}

/** A round swatch that opens the colour picker. */
export function ColorDot({ label, value, onPick, any = false, tip }: ColorDotProps) {
  return (
    <span
      className={any ? 'swatch swatch-any own-colors' : 'swatch own-colors'}
      style={{ '--swatch': value } as CSSProperties}
      data-tip={tip}
    >
      <input type="color" aria-label={label} value={value} onChange={event => onPick(event.target.value)} />
    </span>
  );
}
