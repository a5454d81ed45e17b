/*
 * Renders the less common rules of a round. The limits on guessing are drawn for chat rounds only,
 * since gifts are counted without them, while the reward applies to both modes.
 */
import { MoreOptions } from '@/core/games/MoreOptions';
import { ruleFields } from '@/core/games/ruleFields';
import { translate } from '@/core/model/text/translate';
import { guessSetupSchema } from '../setupSchema';
import type { GuessRulesProps } from './ChatRules';

/** Who may guess how often, and what the winner gets. */
export function MoreRules({ form }: GuessRulesProps) {
  // Both helpers bind a field to the setup by its key. Fields that are hidden in gift mode are
  // merely not drawn, so their values remain in the form and return with the chat mode.
  const { whole, toggle } = ruleFields(form, guessSetupSchema);
  return (
    <MoreOptions title={translate('אפשרויות נוספות')}>
      {form.value.mode === 'chat' && (
        <>
          {whole('perViewer', translate('ניחושים לכל צופה'), {
            hint: translate('0 = בלי הגבלה'),
            name: translate('ניחושים לצופה'),
          })}
          {whole('cooldownSec', translate('המתנה בין ניחושים של אותו צופה'), {
            name: translate('המתנה בין ניחושים'),
            unit: translate('שנ׳'),
          })}
          {toggle('followersOnly', translate('רק עוקבים'))}
        </>
      )}
      {whole('reward', translate('נקודות TAVRO לזוכה'), {
        hint: translate('0 = בלי נקודות'),
        name: translate('נקודות לזוכה'),
      })}
    </MoreOptions>
  );
}
