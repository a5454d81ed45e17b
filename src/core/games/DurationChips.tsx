/*
 * Draws one button for each offered length in seconds and reports the pressed one; the chosen
 * value stays with the caller.
 */
import { formatDurationShort } from '../model/text/formatDurationShort';
import { translate } from '../model/text/translate';

interface DurationChipsProps {
  value: number;
  /** In seconds; 0 stands for no clock. */
  options: readonly number[];
  onChange: (seconds: number) => void;
  /** What 0 reads. */
  none?: string;
  /** Names the group where nothing beside it does. */
  label?: string;
}

export function DurationChips({ value, options, onChange, none, label }: DurationChipsProps) {
  // With options 60 and 120, a value of 90 leaves both chips unpressed. The seconds are also the
  // keys, so an option must not occur twice.
  return (
    <div className="row" role="group" aria-label={label}>
      {options.map(seconds => (
        <button
          key={seconds}
          type="button"
          className="chip"
          aria-pressed={seconds === value}
          onClick={() => onChange(seconds)}
        >
          {seconds ? formatDurationShort(seconds) : (none ?? translate('בלי שעון'))}
        </button>
      ))}
    </div>
  );
}
