import { MoreOptions } from '@/core/games/MoreOptions';
import { WholeNumberField } from '@/core/games/WholeNumberField';
import { Field } from '@/core/kit/Field';
import { Segmented } from '@/core/kit/Segmented';
import { SwitchRow } from '@/core/kit/SwitchRow';
import { translate } from '@/core/model/text/translate';
import type { PollSetup } from '../rules';

interface MorePollOptionsProps {
  setup: PollSetup;
  onChange: (change: Partial<PollSetup>) => void;
}

/** How late votes may come, and what each weighs. */
export const MorePollOptions = ({ setup, onChange }: MorePollOptionsProps) => (
  <MoreOptions title={translate('אפשרויות נוספות')}>
    <WholeNumberField
      label={translate('השהיית השידור')}
      hint={translate(
        'הצופים רואים את השידור באיחור של כמה שניות. קולות שמגיעים עד כמה שניות אחרי 0:00 עדיין נספרים.',
      )}
      unit={translate('שנ׳')}
      value={setup.lateSec}
      min={0}
      max={15}
      onChange={lateSec => onChange({ lateSec })}
    />
    {setup.mode === 'predict' ? (
      <p className="small muted">
        {translate(
          'בתחזית כל צופה בוחר צד אחד. ההימור הראשון קובע את הצד, ואפשר להוסיף עליו. בסוף הזוכים מתחלקים בכל הקופה לפי כמה שהימרו.',
        )}
      </p>
    ) : (
      <VoteWeights setup={setup} onChange={onChange} />
    )}
  </MoreOptions>
);

const VoteWeights = ({ setup, onChange }: MorePollOptionsProps) => (
  <>
    <Field label={translate('כמה שווה קול')}>
      <Segmented
        label={translate('כמה שווה קול')}
        options={[
          ['one', translate('קול אחד לכל צופה')],
          ['points', translate('לפי הנקודות של הצופה')],
        ]}
        value={setup.weight}
        onChange={weight => onChange({ weight })}
      />
    </Field>
    <SwitchRow
      title={translate('הצבעה במתנות')}
      description={translate('בחר מתנה לכל אפשרות. כל מתנה כזו מוסיפה קולות, גם מאותו צופה.')}
      checked={setup.giftVotes}
      onChange={giftVotes => onChange({ giftVotes })}
    />
    {setup.giftVotes && (
      <Field label={translate('כמה קולות למתנה')}>
        <Segmented
          label={translate('כמה קולות למתנה')}
          options={[
            ['count', translate('קול לכל מתנה')],
            ['coins', translate('קול לכל מטבע')],
          ]}
          value={setup.giftWeight}
          onChange={giftWeight => onChange({ giftWeight })}
        />
      </Field>
    )}
  </>
);
