/*
 * Draws options as tiles of which one is checked, as a radio group that the keyboard can walk
 * through. The caller holds the choice: a click or an arrow key only reports a value through
 * `onChange`, and a tile looks checked once that value comes back as `value`.
 */
import { Icon } from '../kit/drawings/Icon';
import type { IconName } from '../kit/drawings/iconNames';
import { moveRovingFocus } from './moveRovingFocus';
import './TileRadioGroup.css';

export interface TileOption<Value extends string> {
  value: Value;
  icon: IconName;
  name: string;
  /** Without one the name stands alone. */
  hint?: string;
}

interface TileRadioGroupProps<Value extends string> {
  label: string;
  value: Value;
  options: readonly TileOption<Value>[];
  onChange: (value: Value) => void;
  /** `tiles-three` sets three columns. */
  className?: string;
}

/** A choice among options that need a word of explanation. */
export function TileRadioGroup<Value extends string>({
  label,
  value,
  options,
  onChange,
  className = '',
}: TileRadioGroupProps<Value>) {
  // The tile that Tab reaches. When no option has `value`, the first one takes that part;
  // otherwise every tile would get -1 and the group couldn't be entered by keyboard.
  const stop = options.some(option => option.value === value) ? value : options[0]?.value;
  return (
    <div
      className={`tiles ${className}`}
      role="radiogroup"
      aria-label={label}
      onKeyDown={event => {
        const to = moveRovingFocus(event, '[role="radio"]');
        // The number is an index into `options`, so the radios must be drawn in the order of that
        // list.
        if (to !== undefined) onChange(options[to]!.value);
      }}
    >
      {options.map(option => (
        <button
          key={option.value}
          type="button"
          role="radio"
          className="tile"
          aria-checked={option.value === value}
          tabIndex={option.value === stop ? 0 : -1}
          onClick={() => onChange(option.value)}
        >
          <Icon name={option.icon} size={18} />
          <b>{option.name}</b>
          {option.hint && <small>{option.hint}</small>}
        </button>
      ))}
    </div>
  );
}
