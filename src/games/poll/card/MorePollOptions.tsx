/*
 * The extra options of the poll form: the delay of the stream and, depending on the mode, either
 * an explanation of predictions or the choice of what a vote weighs. Both components read and edit
 * the one form that is passed in and keep no state of their own.
 */
import { ChoiceField } from '@/core/forms/ChoiceField';
import { MoreOptions } from '@/core/games/MoreOptions';
import { ruleFields } from '@/core/games/ruleFields';
import type { RoundForm } from '@/core/games/useRoundForm';
import { translate } from '@/core/model/text/translate';
import type { PollSetup } from '../rules';
import { pollSetupSchema } from '../setupSchema';

interface MorePollOptionsProps {
  form: RoundForm<PollSetup>;
}

/** How late votes may come, and what each weighs. */
export function MorePollOptions({ form }: MorePollOptionsProps) {
  const { whole } = ruleFields(form, pollSetupSchema);
  // The weights are only hidden in a prediction. Nothing here clears them, so their values stay in
  // the form while the other mode is chosen.
  return (
    <MoreOptions title={translate('אפשרויות נוספות')}>
      {whole('lateSec', translate('השהיית השידור'), {
        hint: translate(
          'הצופים רואים את השידור באיחור של כמה שניות. קולות שמגיעים עד כמה שניות אחרי 0:00 עדיין נספרים.',
        ),
        unit: translate('שנ׳'),
      })}
      {form.value.mode === 'predict' ? (
        <p className="small muted">
          {translate(
            'בתחזית כל צופה בוחר צד אחד. ההימור הראשון קובע את הצד, ואפשר להוסיף עליו. בסוף הזוכים מתחלקים בכל הקופה לפי כמה שהימרו.',
          )}
        </p>
      ) : (
        <VoteWeights form={form} />
      )}
    </MoreOptions>
  );
}

function VoteWeights({ form }: MorePollOptionsProps) {
  // Each edit names just the field that changes.
  const { value, edit } = form;
  const { toggle } = ruleFields(form);
  // The choice of votes per gift appears only while gift votes are on, and switching them off here
  // doesn't reset it. As the labels put it, a gift of five coins is one vote under 'count' and
  // five under 'coins'.
  return (
    <>
      <ChoiceField
        label={translate('כמה שווה קול')}
        options={[
          ['one', translate('קול אחד לכל צופה')],
          ['points', translate('לפי הנקודות של הצופה')],
        ]}
        value={value.weight}
        onChange={weight => edit({ weight })}
      />
      {toggle(
        'giftVotes',
        translate('הצבעה במתנות'),
        translate('בחר מתנה לכל אפשרות. כל מתנה כזו מוסיפה קולות, גם מאותו צופה.'),
      )}
      {value.giftVotes && (
        <ChoiceField
          label={translate('כמה קולות למתנה')}
          options={[
            ['count', translate('קול לכל מתנה')],
            ['coins', translate('קול לכל מטבע')],
          ]}
          value={value.giftWeight}
          onChange={giftWeight => edit({ giftWeight })}
        />
      )}
    </>
  );
}
