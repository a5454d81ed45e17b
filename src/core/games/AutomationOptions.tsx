import type { AppData } from '../model/data/appData';
import { translate } from '../model/text/translate';

interface AutomationOptionsProps {
  data: Pick<AppData, 'automations'>;
  /** The chosen automation's id. One that was deleted stays chosen until the streamer takes another. */
  value: string;
  /** What the first choice reads, which stands for no automation. */
  none: string;
  /** How an automation is called in the list; by its name alone otherwise. */
  wording?: (name: string) => string;
  /** What one without a name is called. */
  unnamed?: string;
}

/** The choices of a list of automations. */
export function AutomationOptions({
  data,
  value,
  none,
  wording = name => name,
  unnamed = translate('אוטומציה בלי שם'),
}: AutomationOptionsProps) {
  const isGone = value !== '' && !data.automations.some(({ id }) => id === value);
  return (
    <>
      <option value="">{none}</option>
      {isGone && <option value={value}>{translate('(אוטומציה שנמחקה)')}</option>}
      {data.automations.map(({ id, name }) => (
        <option key={id} value={id} dir="auto">
          {wording(name || unnamed)}
        </option>
      ))}
    </>
  );
}
