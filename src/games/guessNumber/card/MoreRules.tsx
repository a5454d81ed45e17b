import { MoreOptions } from '@/core/games/MoreOptions';
import { WholeNumberField } from '@/core/games/WholeNumberField';
import { SwitchRow } from '@/core/kit/SwitchRow';
import { translate } from '@/core/model/text/translate';
import type { GuessRulesProps } from './ChatRules';

/** Who may guess how often, and what the winner gets. */
export const MoreRules = ({ setup, onChange }: GuessRulesProps) => (
  <MoreOptions title={translate('אפשרויות נוספות')}>
    {setup.mode === 'chat' && (
      <>
        <WholeNumberField
          label={translate('ניחושים לכל צופה')}
          name={translate('ניחושים לצופה')}
          hint={translate('0 = בלי הגבלה')}
          value={setup.perViewer}
          min={0}
          max={1000}
          onChange={perViewer => onChange({ perViewer })}
        />
        <WholeNumberField
          label={translate('המתנה בין ניחושים של אותו צופה')}
          name={translate('המתנה בין ניחושים')}
          unit={translate('שנ׳')}
          value={setup.cooldownSec}
          min={0}
          max={600}
          onChange={cooldownSec => onChange({ cooldownSec })}
        />
        <SwitchRow
          title={translate('רק עוקבים')}
          checked={setup.followersOnly}
          onChange={followersOnly => onChange({ followersOnly })}
        />
      </>
    )}
    <WholeNumberField
      label={translate('נקודות TAVRO לזוכה')}
      name={translate('נקודות לזוכה')}
      hint={translate('0 = בלי נקודות')}
      value={setup.reward}
      min={0}
      max={100_000}
      onChange={reward => onChange({ reward })}
    />
  </MoreOptions>
);
