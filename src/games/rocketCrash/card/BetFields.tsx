import { WholeNumberField } from '@/core/games/WholeNumberField';
import { translate } from '@/core/model/text/translate';
import type { RocketSetup } from '../rules';

interface BetFieldsProps {
  value: RocketSetup;
  edit: (change: Partial<RocketSetup>) => void;
}

/** What may be bet. While nothing is at stake everybody bets the same. */
export function BetFields({ value: { stakes, defaultBet, minBet, maxBet }, edit }: BetFieldsProps) {
  const usual = { value: defaultBet, min: 1, max: 1_000_000 };
  const editUsual = (bet: number) => edit({ defaultBet: bet });
  if (stakes === 'free') {
    return (
      <WholeNumberField
        {...usual}
        label={translate('הימור לכל נוסע')}
        hint={translate('נקודות משחק בלבד, בשביל טבלת הסיבובים')}
        onChange={editUsual}
      />
    );
  }
  return (
    <div className="fields">
      <WholeNumberField {...usual} label={translate('הימור רגיל')} onChange={editUsual} />
      <WholeNumberField
        label={translate('מינימום')}
        name={translate('הימור מינימלי')}
        value={minBet}
        min={1}
        max={1_000_000}
        onChange={bet => edit({ minBet: bet })}
      />
      <WholeNumberField
        label={translate('מקסימום')}
        hint={translate('0 = בלי')}
        name={translate('הימור מקסימלי')}
        value={maxBet}
        min={0}
        max={10_000_000}
        onChange={bet => edit({ maxBet: bet })}
      />
    </div>
  );
}
