import { NumberField } from '@/core/kit/controls/NumberField';
import { translate } from '@/core/model/text/translate';

/** How long pictures and texts stay when nothing is set. */
const usualSeconds = 6;

interface SecondsOnScreenProps {
  /** 0 while nothing is set. */
  value: number;
  onChange: (seconds: number) => void;
}

export const SecondsOnScreen = ({ value, onChange }: SecondsOnScreenProps) => (
  <NumberField
    label={translate('שניות על המסך')}
    min={1}
    max={600}
    unit={translate('שניות')}
    value={value || usualSeconds}
    onChange={onChange}
  />
);
