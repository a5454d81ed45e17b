/*
 * Draws the form side of the wheel's card. All fields show the unsaved draft in form.value and
 * change it through form.edit, so the options, the command, the queue and the bets make up one
 * draft with a single save bar. Only the switch for details is kept outside it, as it changes what
 * is visible and not what is saved. The notices are worked out from the draft on each render, so
 * they come and go while the streamer types.
 */
import { useState } from 'react';
import { GameCardFoot } from '@/core/games/GameCardFoot';
import { ruleFields } from '@/core/games/ruleFields';
import { Field } from '@/core/kit/controls/Field';
import { SaveBar } from '@/core/kit/controls/SaveBar';
import { SwitchRow } from '@/core/kit/controls/SwitchRow';
import { Notice } from '@/core/kit/Notice';
import type { AppData } from '@/core/model/data/appData';
import { wheel } from '@/core/model/schemas/games';
import { isolateLtr } from '@/core/model/text/isolateLtr';
import { translate } from '@/core/model/text/translate';
import { wheelExtrasSchema } from '../play/extrasSchema';
import { fewestOptions, mostOptions } from '../rules';
import { BetRules } from './BetRules';
import { OptionList } from './OptionList';
import type { useWheelForm } from './useWheelForm';
import { hasText, longestCommand, type WheelForm } from './wheelForm';

interface RulesColumnProps {
  form: ReturnType<typeof useWheelForm>;
  /**
   * Gives the options their automations, and tells the bets whether viewers have points.
   */
  data: AppData;
}

/** The card's form: the options, who may spin, and the bets. */
export function RulesColumn({ form, data }: RulesColumnProps) {
  // The draft. What was last saved is form.stored, which is read here only for how the details
  // start out.
  const { value, edit } = form;
  // The draft mixes fields of two schemas, so their shapes are joined to give each number field
  // its rules. If both had a field of the same name, that of the extras would win.
  const { whole } = ruleFields(form, { shape: { ...wheel.shape, ...wheelExtrasSchema.shape } });
  // Has the rows without text too. With three rows of which one is blank, the count above the list
  // says 3, while the warning further down counts 2, as it goes by hasText.
  const { options } = value;

  // Open at first for those who use it. A save never opens or closes it under the streamer's hand.
  const [detailed, setDetailed] = useState(() => hasDetails(form.stored));
  // Used twice: as the title of the switch, and in the notice of BetRules that tells the streamer
  // what to open to find the payouts. Sharing it keeps the notice true to the title. With the
  // details open, null is passed and the notice is left out.
  const detailsTitle = translate('סיכויים, צבעים ופעולות');
  // A command of nothing but spaces counts as none in the notice below, so together with 0 coins
  // it says that only the streamer spins. The command field is set left to right while it is
  // empty, for the sake of its placeholder, and follows its own text after that.
  return (
    <>
      <div className="row row-between">
        <strong>{translate('האפשרויות בגלגל')}</strong>
        <span className="count ltr">
          {options.length}/{mostOptions}
        </span>
      </div>
      <SwitchRow
        title={detailsTitle}
        description={translate('לכל אפשרות: כמה היא נפוצה, באיזה צבע, ואיזו אוטומציה רצה כשהגלגל נעצר עליה')}
        checked={detailed}
        onChange={setDetailed}
      />
      <OptionList
        {...{ options, data, detailed }}
        betOn={value.betOn}
        onChange={changed => edit({ options: changed })}
      />
      <p className="small muted">
        {translate(
          'טיפ: הדבקה של כמה שורות בתיבה אחת ממלאת כמה אפשרויות בבת אחת. הגלגל בשידור מציג את כל המשבצות באותו גודל, גם כשהסיכויים שונים.',
        )}
      </p>

      <div className="wheel-pair">
        <Field
          label={translate('פקודה בצ׳אט')}
          hint={translate('ריק = רק אתה מסובב. גם spin! בכיוון השני עובד.').replace('spin!', isolateLtr)}
          htmlFor="wheel-command"
        >
          <input
            className="input"
            id="wheel-command"
            dir={value.command ? 'auto' : 'ltr'}
            placeholder="!spin"
            maxLength={longestCommand}
            spellCheck={false}
            value={value.command}
            onChange={event => edit({ command: event.target.value })}
          />
        </Field>
        {whole('minCoins', translate('או מתנה בשווי'), {
          hint: translate('0 = מתנות לא מסובבות.'),
          unit: translate('מטבעות¦unit'),
        })}
      </div>
      <div className="wheel-pair">
        {whole('spinSeconds', translate('אורך סיבוב'), { unit: translate('שנ׳') })}
        {whole('queueMax', translate('סיבובים שמחכים בתור'), {
          hint: translate('מי שמסובב בזמן סיבוב מחכה לתורו. 0 = לא מחכים'),
        })}
      </div>
      <BetRules
        rules={value}
        onChange={edit}
        hasPoints={data.points.enabled}
        hiddenUnder={detailed ? null : detailsTitle}
      />

      {value.command.trim() === '' && value.minCoins === 0 && (
        <Notice>{translate('אין פקודה ואין מתנה, אז רק אתה מסובב: מהכפתור כאן או מאוטומציה.')}</Notice>
      )}
      {options.filter(hasText).length < fewestOptions && (
        <Notice kind="warn">{translate('בגלגל צריך לפחות 2 אפשרויות עם טקסט.')}</Notice>
      )}
      <GameCardFoot>
        <SaveBar draft={form} onSave={() => void form.save()} />
      </GameCardFoot>
    </>
  );
}

/**
 * Whether anything differs from a plain option: a weight other than 1 (0 and 0.5 both count), a
 * colour or an automation. Payouts aren't looked at: with bets on the details open anyway, and
 * with bets off the payout fields aren't shown.
 */
const hasDetails = ({ options, betOn }: WheelForm): boolean =>
  betOn || options.some(({ slice: { weight, color, action } }) => weight !== 1 || color || action);
