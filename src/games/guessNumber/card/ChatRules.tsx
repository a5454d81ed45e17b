import { ruleFields } from '@/core/games/ruleFields';
import type { RoundForm } from '@/core/games/useRoundForm';
import { translate } from '@/core/model/text/translate';
import type { GuessSetup } from '../rules';

export interface GuessRulesProps {
  form: RoundForm<GuessSetup>;
}

/** Where the number can be, which it is, and what viewers are told. */
export function ChatRules({ form }: GuessRulesProps) {
  const { whole, toggle } = ruleFields(form);
  return (
    <>
      <div className="fields">
        {whole('min', translate('מ־'), { name: translate('המספר הקטן'), min: 0, max: 999_999 })}
        {whole('max', translate('עד'), { name: translate('המספר הגדול'), min: 1, max: 1_000_000 })}
      </div>
      {whole('target', translate('המספר הסודי'), {
        hint: translate('0 = המחשב מגריל. רק אתה רואה אותו כאן.'),
        min: 0,
        max: 1_000_000,
      })}
      {toggle(
        'hints',
        translate('רמזים: גבוה יותר / נמוך יותר'),
        translate('הטווח על המסך מצטמצם עם כל ניחוש'),
      )}
    </>
  );
}
