/*
 * Draws numbered buttons from 1 to `count` as a radio group and reports the chosen number. The
 * choice belongs to the caller; the map only affects how each screen is marked and read out.
 */
import { translate } from '../model/text/translate';
import { moveRovingFocus } from './moveRovingFocus';
import './ScreenPicker.css';

/** How the action screens of a profile stand; one that isn't there isn't in the map. */
export type ScreenStates = ReadonlyMap<number, 'visible' | 'hidden'>;

interface ScreenPickerProps {
  value: number;
  onChange: (screen: number) => void;
  screens: ScreenStates;
  count: number;
}

/** Chooses the action screen that shows something. */
export function ScreenPicker({ value, onChange, screens, count }: ScreenPickerProps) {
  const numbers = Array.from({ length: count }, (_, place) => place + 1);
  // Exactly one button can be reached with Tab. With a value of 9 and a count of 8 that is the
  // first one, though none is checked.
  const stop = numbers.includes(value) ? value : 1;
  return (
    <div
      className="screens"
      role="radiogroup"
      aria-label={translate('מסך פעולות')}
      onKeyDown={event => {
        // The result is an index into the buttons, so 2 means screen 3. Index 0 is valid too,
        // hence the comparison with undefined.
        const to = moveRovingFocus(event, '[role="radio"]');
        if (to !== undefined) onChange(numbers[to]!);
      }}
    >
      {numbers.map(screen => (
        <button
          key={screen}
          type="button"
          role="radio"
          aria-checked={screen === value}
          aria-label={translate('מסך {0}, {1}', screen, stateText(screens.get(screen)))}
          tabIndex={screen === stop ? 0 : -1}
          data-state={screens.get(screen)}
          onClick={() => onChange(screen)}
        >
          {screen}
        </button>
      ))}
    </div>
  );
}

function stateText(state: 'visible' | 'hidden' | undefined): string {
  if (state === 'visible') return translate('מופיע בסטודיו');
  return state === 'hidden' ? translate('מוסתר בסטודיו') : translate('לא בסטודיו');
}
