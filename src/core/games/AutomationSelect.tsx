/*
 * Draws a labelled select for one automation. It holds no choice itself: `value` comes from the
 * caller, and a pick goes back through `onChange` as an id.
 */
import { type ReactNode, useId } from 'react';
import { Field } from '../kit/controls/Field';
import type { AppData } from '../model/data/appData';
import { translate } from '../model/text/translate';
import { AutomationOptions } from './AutomationOptions';

interface AutomationSelectProps {
  data: Pick<AppData, 'automations'>;
  /** Of the automation; empty for none. */
  value: string;
  onChange: (id: string) => void;
  label: ReactNode;
  hint?: ReactNode;
  id?: string;
}

/** Which of the streamer's automations a game sets off. */
export function AutomationSelect({ data, value, onChange, label, hint, id }: AutomationSelectProps) {
  // Called even when `id` is given, because hooks must run in every render. Label and select need
  // the same id to belong together.
  const ownId = useId();
  return (
    <Field label={label} hint={hint} htmlFor={id ?? ownId}>
      <select
        className="input"
        id={id ?? ownId}
        value={value}
        onChange={event => onChange(event.target.value)}
      >
        <AutomationOptions data={data} value={value} none={translate('בלי')} />
      </select>
    </Field>
  );
}
