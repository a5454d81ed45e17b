/*
 * Draws the controls for one option's slice: weight, share, colour, automation and, with bets on,
 * payout. It holds no state and sends up just the field that changed, which OptionList merges into
 * the slice. The limits of weight and payout are read from wheelSliceSchema, so a changed limit
 * there reaches the fields by itself.
 */
import { AutomationOptions } from '@/core/games/AutomationOptions';
import { rangeOf } from '@/core/games/rangeOf';
import { Button } from '@/core/kit/controls/Button';
import { NumberField } from '@/core/kit/controls/NumberField';
import type { AppData } from '@/core/model/data/appData';
import { isolateText } from '@/core/model/text/textDirection';
import { translate } from '@/core/model/text/translate';
import { wheelSliceSchema } from '../play/extrasSchema';
import type { WheelSlice } from '../rules';

interface SliceExtrasProps {
  /**
   * An empty colour stands for the design's, an empty action for none.
   */
  slice: WheelSlice;
  /** Of the option, from 1. */
  number: number;
  /**
   * For display only; it follows from the weights of all options. Below 10 it has one decimal,
   * from there on none: 8.33 is shown as 8.3% and 16.67 as 17%.
   */
  percent: number;
  /**
   * Where the list of automations to choose from is taken from.
   */
  data: AppData;
  /**
   * Off hides the payout but doesn't reset it, so the number is back once bets are on again.
   */
  betOn: boolean;
  /**
   * Carries one field at a time, not the whole slice.
   */
  onChange: (change: Partial<WheelSlice>) => void;
}

/** What an option has besides its text: how often it comes up, its colour, and what it sets off. */
export function SliceExtras({ slice, number, percent, data, betOn, onChange }: SliceExtrasProps) {
  // A colour input can't be empty, so an option without a colour of its own shows grey. That grey
  // isn't stored: the slice keeps '' until the streamer picks. The button that goes back to ''
  // appears only when there is a colour to drop, as the input itself has no way to clear it.
  return (
    <div className="wheel-option-extras">
      <span className="row" data-tip={translate('משקל: 2 יוצא פי שניים מ-1. 0 לא יוצא אף פעם')}>
        {translate('משקל')}
        <NumberField
          label={translate('משקל של אפשרות {0}', number)}
          value={slice.weight}
          {...rangeOf(wheelSliceSchema, 'weight')}
          step={0.5}
          onChange={weight => onChange({ weight })}
        />
      </span>
      <span className="tabular ltr">{percent.toFixed(percent < 10 ? 1 : 0)}%</span>
      <input
        type="color"
        aria-label={translate('צבע של אפשרות {0}', number)}
        value={slice.color || '#888888'}
        onChange={event => onChange({ color: event.target.value })}
      />
      {slice.color && (
        <Button size="sm" variant="ghost" onClick={() => onChange({ color: '' })}>
          {translate('צבע העיצוב')}
        </Button>
      )}
      <div className="wheel-option-outcome">
        <select
          className="input"
          aria-label={translate('פעולה של אפשרות {0}', number)}
          value={slice.action}
          onChange={event => onChange({ action: event.target.value })}
        >
          <AutomationOptions
            data={data}
            value={slice.action}
            none={translate('בלי פעולה')}
            wording={name => translate('מפעיל: {0}', isolateText(name))}
          />
        </select>
        {betOn && (
          <span
            className="row"
            data-tip={translate('מה הימור מקבל כשיוצא כאן: 0 = מפסיד, 1 = מקבל בחזרה, 2 = כפול')}
          >
            {translate('החזר ×')}
            <NumberField
              label={translate('החזר הימור של אפשרות {0}', number)}
              value={slice.payout}
              {...rangeOf(wheelSliceSchema, 'payout')}
              step={0.5}
              onChange={payout => onChange({ payout })}
            />
          </span>
        )}
      </div>
    </div>
  );
}
