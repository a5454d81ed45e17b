/*
 * Draws the bet inputs of the setup form, which depend on whether points are at stake, and passes
 * each change on to the form that owns the values.
 */
import { ruleFields } from '@/core/games/ruleFields';
import { translate } from '@/core/model/text/translate';
import type { RocketSetup } from '../rules';
import { rocketSetupSchema } from '../setupSchema';

interface BetFieldsProps {
  value: RocketSetup;
  edit: (change: Partial<RocketSetup>) => void;
}

/** What may be bet. While nothing is at stake everybody bets the same. */
export function BetFields(form: BetFieldsProps) {
  const { whole } = ruleFields(form, rocketSetupSchema);
  // Minimum and maximum are only hidden here, not reset, so they are back when the stakes change
  // to points again.
  if (form.value.stakes === 'free') {
    return whole('defaultBet', translate('הימור לכל נוסע'), {
      hint: translate('נקודות משחק בלבד, בשביל טבלת הסיבובים'),
    });
  }
  return (
    <div className="fields">
      {whole('defaultBet', translate('הימור רגיל'))}
      {whole('minBet', translate('מינימום'), { name: translate('הימור מינימלי') })}
      {whole('maxBet', translate('מקסימום'), {
        hint: translate('0 = בלי'),
        name: translate('הימור מקסימלי'),
      })}
    </div>
  );
}
