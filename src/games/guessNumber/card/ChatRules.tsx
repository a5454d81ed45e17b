/*
 * Draws the rule fields of a round that is played by guesses in chat: the range, the secret number
 * and the hints. All of them read and write one form.
 */
import { ruleFields } from '@/core/games/ruleFields';
import type { RoundForm } from '@/core/games/useRoundForm';
import { translate } from '@/core/model/text/translate';
import type { GuessSetup } from '../rules';
import { guessSetupSchema } from '../setupSchema';

export interface GuessRulesProps {
  form: RoundForm<GuessSetup>;
}

/** Where the number can be, which it is, and what viewers are told. */
export function ChatRules({ form }: GuessRulesProps) {
  // The fields are bound to both the form and the setup's schema, so the names given below, such
  // as min and target, must be keys of GuessSetup.
  const { whole, toggle } = ruleFields(form, guessSetupSchema);
  return (
    <>
      <div className="fields">
        {whole('min', translate('מ־'), { name: translate('המספר הקטן') })}
        {whole('max', translate('עד'), { name: translate('המספר הגדול') })}
      </div>
      {whole('target', translate('המספר הסודי'), {
        hint: translate('0 = המחשב מגריל. רק אתה רואה אותו כאן.'),
      })}
      {toggle(
        'hints',
        translate('רמזים: גבוה יותר / נמוך יותר'),
        translate('הטווח על המסך מצטמצם עם כל ניחוש'),
      )}
    </>
  );
}
