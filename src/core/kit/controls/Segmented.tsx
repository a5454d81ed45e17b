import type { ReactNode } from 'react';
import './Segmented.css';

interface SegmentedProps<T extends string | number | boolean> {
  value: T;
  options: readonly (readonly [value: T, label: ReactNode])[];
  onChange: (value: T) => void;
  label?: string;
  /** The chosen option stands out in the accent colour, for choices that change what goes on air. */
  accent?: boolean;
}

/** A choice among a few options, all of them in sight. */
export function Segmented<T extends string | number | boolean>({
  value,
  options,
  onChange,
  label,
  accent = false,
}: SegmentedProps<T>) {
  return (
    <div className={accent ? 'seg seg-accent' : 'seg'} role="group" aria-label={label}>
      {options.map(([option, text]) => (
        <button
          key={String(option)}
          type="button"
          aria-pressed={option === value}
          onClick={() => onChange(option)}
        >
          {text}
        </button>
      ))}
    </div>
  );
}
