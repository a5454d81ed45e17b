/*
 * Draws a labelled range input with its value written beside it; the caller holds the value and
 * formats the text in `show`.
 */
import type { ReactNode } from 'react';
import { Field } from '../kit/controls/Field';
import './SliderField.css';

interface SliderFieldProps {
  label: string;
  value: number;
  min: number;
  max: number;
  step?: number;
  /** The value as it is written beside the slider. */
  show: string;
  hint?: ReactNode;
  onChange: (value: number) => void;
}

/**
 * The browser reports the value as a string, hence `Number`. A range from 0 to 1 needs its own
 * `step`: the default leaves only the two ends.
 */
export function SliderField({ label, value, min, max, step = 1, show, hint, onChange }: SliderFieldProps) {
  return (
    <Field label={label} hint={hint}>
      <div className="slider">
        <input
          type="range"
          aria-label={label}
          aria-valuetext={show}
          min={min}
          max={max}
          step={step}
          value={value}
          onChange={event => onChange(Number(event.target.value))}
        />
        <output dir="auto">{show}</output>
      </div>
    </Field>
  );
}
