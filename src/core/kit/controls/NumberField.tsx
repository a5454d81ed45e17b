import { type FocusEvent, type KeyboardEvent, useState } from 'react';
import { flushSync } from 'react-dom';
import { useBeforeLeaving } from '../../browser/useBeforeLeaving';
import { readNumber } from '../../model/text/readNumber';
import { wordAfter } from '../../model/text/translate';
import { isPageLeft } from '../windows/isPageLeft';
import { useKeyLayer } from '../windows/keyLayers';
import { useFieldNote } from './fieldNote';

interface NumberFieldProps {
  value: number;
  onChange: (value: number) => void;
  min?: number;
  max?: number;
  step?: number;
  /** As many as are kept; what is typed beyond them is rounded away when the field is left. */
  decimals?: number;
  unit?: string;
  label?: string;
  id?: string;
  /** Marks the input as wrong. Inside a field, the field's own error does. */
  error?: string;
  /** Reports when the field is left or Enter is pressed, not while one types: for numbers that take effect at once. */
  whenLeft?: boolean;
}

/** Who asks for a whole number keeps 2 where 1.5 is typed, which may be on its way to "1,500". */
const isKeptAs = (number: number | null, value: number): boolean =>
  number !== null && (number === value || Math.round(number) === value);

const decimalsOf = (number: number): number => String(number).split('.')[1]?.length ?? 0;

/** A number input that never reports anything but a number within its bounds. */
export function NumberField({
  value,
  onChange,
  min = Number.NEGATIVE_INFINITY,
  max = Number.POSITIVE_INFINITY,
  step = 1,
  decimals = 20,
  unit,
  label,
  id,
  error,
  whenLeft = false,
}: NumberFieldProps) {
  const marks = useFieldNote(id, error);
  const [typing, setTyping] = useState(false);
  const [written, setWritten] = useState(String(value));
  const [shown, setShown] = useState(value);
  if (shown !== value) {
    setShown(value);
    // What is being typed already may read as the new value; rewriting "-0" or "1.50" would disturb the hand.
    // And what nobody has heard of yet isn't lost to a change from elsewhere.
    if (!isKeptAs(readNumber(written), value) && !(whenLeft && typing)) setWritten(String(value));
  }
  const text = !typing && isKeptAs(readNumber(written), value) ? String(value) : written;
  const number = text === String(value) ? value : readNumber(text);

  const reportIfValid = (number: number | null) => {
    if (number !== null && number >= min && number <= max) onChange(number);
  };

  const edit = (typed: string) => {
    setWritten(typed);
    setTyping(true);
    if (!whenLeft) reportIfValid(readNumber(typed));
  };

  const settle = (next: number | null, report = true) => {
    const settled = next === null ? value : Number(Math.min(max, Math.max(min, next)).toFixed(decimals));
    setWritten(String(settled));
    setTyping(!report);
    if (report && settled !== value) onChange(settled);
  };

  const leave = (event: FocusEvent) => {
    if (!isPageLeft(event)) settle(number);
    // A look at another window: the number holds there, and may still be half typed.
    else if (number !== value) reportIfValid(number);
  };

  const isHeld = whenLeft && typing;
  // The window around the field may close by this key, and asks first whether anything has changed.
  useKeyLayer(isHeld, ({ key }) => {
    if (key === 'Escape') flushSync(() => settle(number));
    return false;
  });
  // Nor is a field left that goes with its page: back to the last one, or for a reload.
  useBeforeLeaving(() => {
    if (isHeld) reportIfValid(number);
  });

  const onKeyDown = (event: KeyboardEvent) => {
    if (event.key === 'Enter') settle(number);
    const direction = event.key === 'ArrowUp' ? 1 : event.key === 'ArrowDown' ? -1 : 0;
    if (!direction) return;
    event.preventDefault();
    const from = number ?? 0;
    // 0.1 and 0.2 make 0.3 here, not 0.30000000000000004.
    const next = Number((from + direction * step).toFixed(Math.max(decimalsOf(from), decimalsOf(step))));
    settle(next, !whenLeft);
  };

  const input = (
    <input
      className="input num"
      type="text"
      inputMode="decimal"
      dir="ltr"
      autoComplete="off"
      {...marks}
      aria-label={label}
      value={text}
      onChange={event => edit(event.target.value)}
      onBlur={leave}
      onKeyDown={onKeyDown}
    />
  );
  if (!unit) return input;
  return (
    <span className="input-wrap">
      {input}
      <span className="input-affix">{wordAfter(text, unit)}</span>
    </span>
  );
}
