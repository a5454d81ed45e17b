import type { CSSProperties } from 'react';
import './TintedRange.css';

interface TintedRangeProps {
  label: string;
  min: number;
  max: number;
  step?: number;
  value: number;
  /** The colour that the slider is about; its track is filled with it up to the value. */
  tint: string;
  onChange: (value: number) => void;
}

export function TintedRange({ label, min, max, step = 1, value, tint, onChange }: TintedRangeProps) {
  const filled = (Math.min(max, Math.max(min, value)) - min) / (max - min);
  return (
    <input
      type="range"
      className="tinted"
      aria-label={label}
      min={min}
      max={max}
      step={step}
      value={value}
      style={{ '--tint': tint, '--filled': filled } as CSSProperties}
      onChange={event => onChange(Number(event.target.value))}
    />
  );
}
