import type { ComponentProps } from 'react';
import './PickOne.css';

interface PickOneProps extends Omit<ComponentProps<'label'>, 'onChange'> {
  /** The same for all choices of a group; the keyboard then moves among them. */
  group: string;
  checked: boolean;
  onPick: () => void;
  /** Its name where the content doesn't say it. */
  label?: string;
  tip?: string;
}

/** One choice of a radio group that is drawn as a tile, a pill or a dot. */
export function PickOne({
  group,
  checked,
  onPick,
  label,
  tip,
  className = '',
  children,
  ...rest
}: PickOneProps) {
  return (
    // The browser in OBS 28 to 30 can't tell it from the input inside.
    <label {...rest} className={`pick ${className}`} data-chosen={checked || undefined} data-tip={tip}>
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
