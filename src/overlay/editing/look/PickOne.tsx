import type { CSSProperties, ReactNode } from 'react';
import './PickOne.css';

interface PickOneProps {
  /** The same for all choices of a group; the keyboard then moves among them. */
  group: string;
  checked: boolean;
  onPick: () => void;
  /** Its name where the content doesn't say it. */
  label?: string;
  tip?: string;
  className?: string;
  style?: CSSProperties;
  children?: ReactNode;
}

/** One choice of a radio group that is drawn as a tile, a pill or a dot. */
export function PickOne({
  group,
  checked,
  onPick,
  label,
  tip,
  className = '',
  style,
  children,
}: PickOneProps) {
  return (
    <label className={`pick ${className}`} style={style} data-tip={tip}>
      <input
        type="radio"
        className="sr-only"
        name={group}
        aria-label={label}
        checked={checked}
        onChange={onPick}
      />
      {children}
    </label>
  );
}
