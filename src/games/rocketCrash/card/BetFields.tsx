import { ruleFields } from '@/core/games/ruleFields';
import { translate } from '@/core/model/text/translate';
import type { RocketSetup } from '../rules';

interface BetFieldsProps {
  value: RocketSetup;
  edit: (change: Partial<RocketSetup>) => void;
}

/** What may be bet. While nothing is at stake everybody bets the same. */
export function BetFields(form: BetFieldsProps) {
  const { whole } = ruleFields(form);
  const usual = { min: 1, max: 1_000_000 };
  if (form.value.stakes === 'free') {
    return whole('defaultBet', translate('הימור לכל נוסע'), {
      ...usual,
      hint: translate('נקודות משחק בלבד, בשביל טבלת הסיבובים'),
    });
  }
  return (
    <div className="fields">
      {whole('defaultBet', translate('הימור רגיל'), usual)}
      {whole('minBet', translate('מינימום'), { ...usual, name: translate('הימור מינימלי') })}
      {whole('maxBet', translate('מקסימום'), {
        hint: translate('0 = בלי'),
        name: translate('הימור מקסימלי'),
        min: 0,
        max: 10_000_000,
      })}
    </div>
  );
}
