import { GiftPicker } from '@/core/forms/GiftPicker';
import { InputField } from '@/core/forms/InputField';
import { WholeNumberField } from '@/core/games/WholeNumberField';
import { Field } from '@/core/kit/Field';
import { Segmented } from '@/core/kit/Segmented';
import type { CatalogueGift } from '@/core/model/gifts/giftAnims';
import { translate } from '@/core/model/text/translate';
import type { GuessRulesProps } from './ChatRules';

/** Which gifts count, how many it takes, and what happens to those who send too many. */
export const GiftRules = ({
  setup,
  gifts,
  onChange,
}: GuessRulesProps & { gifts: readonly CatalogueGift[] }) => (
  <>
    <InputField label={translate('איזו מתנה נספרת')}>
      <GiftPicker
        value={setup.gift}
        all={translate('כל מתנה')}
        hint={translate('ריק: כל מתנה')}
        gifts={gifts}
        onChange={gift => onChange({ gift })}
      />
    </InputField>
    <WholeNumberField
      label={translate('כמה מתנות')}
      value={setup.giftTarget}
      min={1}
      max={100_000}
      onChange={giftTarget => onChange({ giftTarget })}
    />
    <Field label={translate('מתי זוכים')}>
      <Segmented
        label={translate('מתי זוכים')}
        options={[
          ['exact', translate('בדיוק במספר (מעבר = נפסל)')],
          ['atLeast', translate('הראשון שמגיע')],
        ]}
        value={setup.win}
        onChange={win => onChange({ win })}
      />
    </Field>
  </>
);
