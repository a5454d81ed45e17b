import { WholeNumberField } from '@/core/games/WholeNumberField';
import { SwitchRow } from '@/core/kit/SwitchRow';
import { translate } from '@/core/model/text/translate';
import type { GuessSetup } from '../rules';

export interface GuessRulesProps {
  setup: GuessSetup;
  onChange: (change: Partial<GuessSetup>) => void;
}

/** Where the number can be, which it is, and what viewers are told. */
export const ChatRules = ({ setup, onChange }: GuessRulesProps) => (
  <>
    <div className="fields">
      <WholeNumberField
        label={translate('מ־')}
        name={translate('המספר הקטן')}
        value={setup.min}
        min={0}
        max={999_999}
        onChange={min => onChange({ min })}
      />
      <WholeNumberField
        label={translate('עד')}
        name={translate('המספר הגדול')}
        value={setup.max}
        min={1}
        max={1_000_000}
        onChange={max => onChange({ max })}
      />
    </div>
    <WholeNumberField
      label={translate('המספר הסודי')}
      hint={translate('0 = המחשב מגריל. רק אתה רואה אותו כאן.')}
      value={setup.target}
      min={0}
      max={1_000_000}
      onChange={target => onChange({ target })}
    />
    <SwitchRow
      title={translate('רמזים: גבוה יותר / נמוך יותר')}
      description={translate('הטווח על המסך מצטמצם עם כל ניחוש')}
      checked={setup.hints}
      onChange={hints => onChange({ hints })}
    />
  </>
);
