/*
 * Renders the part of the round form for the gift mode: the gift that counts, the number to reach,
 * and whether that number must be met exactly or only reached first. It holds no state of its own.
 * Each change goes into the form handed in by the parent, which also checks and sends it.
 */
import { ChoiceField } from '@/core/forms/ChoiceField';
import { GiftPicker } from '@/core/forms/GiftPicker';
import { InputField } from '@/core/forms/InputField';
import { ruleFields } from '@/core/games/ruleFields';
import type { CatalogueGift } from '@/core/model/gifts/giftAnims';
import { translate } from '@/core/model/text/translate';
import { guessSetupSchema } from '../setupSchema';
import type { GuessRulesProps } from './ChatRules';

interface GiftRulesProps extends GuessRulesProps {
  /**
   * The choices for the picker. The parent uses the same list to look up the chosen gift's picture
   * when the round is sent.
   */
  gifts: readonly CatalogueGift[];
}

/** Which gifts count, how many it takes, and what happens to those who send too many. */
export function GiftRules({ form, gifts }: GiftRulesProps) {
  const { value, edit } = form;
  const { whole } = ruleFields(form, guessSetupSchema);
  return (
    <>
      <InputField label={translate('איזו מתנה נספרת')}>
        <GiftPicker
          value={value.gift}
          all={translate('כל מתנה')}
          hint={translate('ריק: כל מתנה')}
          gifts={gifts}
          onChange={gift => edit({ gift })}
        />
      </InputField>
      {whole('giftTarget', translate('כמה מתנות'))}
      <ChoiceField
        label={translate('מתי זוכים')}
        options={[
          ['exact', translate('בדיוק במספר (מעבר = נפסל)')],
          ['atLeast', translate('הראשון שמגיע')],
        ]}
        value={value.win}
        onChange={win => edit({ win })}
      />
    </>
  );
}
