/*
 * Lets the streamer edit the rules of the battle as a draft. The number fields and the toggle come
 * from `ruleFields`, which is given the draft and the schema; the boss's name and the automation
 * are written through `edit`. The line of wave strengths is worked out from the draft, so it
 * follows changes before they are saved. The draft is saved only through the bar at the foot.
 */
import { TextField } from '@/core/forms/TextField';
import type { Draft } from '@/core/forms/useDraft';
import { AutomationSelect } from '@/core/games/AutomationSelect';
import { GameCardFoot } from '@/core/games/GameCardFoot';
import { ruleFields } from '@/core/games/ruleFields';
import { SaveBar } from '@/core/kit/controls/SaveBar';
import type { AppData } from '@/core/model/data/appData';
import { formatHe } from '@/core/model/text/numbers';
import { translate } from '@/core/model/text/translate';
import { type BossRules, bossWaveHp } from '../rules';
import { bossRulesSchema } from '../rulesSchema';

/**
 * The first waves one by one, then with gaps, as growth multiplies: 5000 HP at 140% is already
 * 9800 by wave 3.
 */
const previewedWaves = [1, 2, 3, 5, 10];

/** The card's form: how strong the boss is, and what hurts it. */
export function RulesColumn({ data, draft }: { data: AppData; draft: Draft<BossRules> }) {
  const { value, edit } = draft;
  // `whole` serves the rules that take integers, such as `growth`, where the schema refuses 140.5.
  // `number` serves the two damage rates, which go in steps of 0.1 and 0.5.
  const { whole, number, toggle } = ruleFields(draft, bossRulesSchema);
  // Zero switches a limit or feature off in three fields: `maxWaves` (endless), `likeCapPerWave`
  // (no cap) and `critCoins` (no critical hits). The hints say so and must stay in step with the
  // book. The name's limit of 24 matches the schema, which refuses 25.
  return (
    <>
      <div className="fields">
        {whole('baseHp', translate('חיים בגל הראשון'), {
          hint: translate('הכפתור החשוב: כ-5 דקות של מתנות בחדר רגיל'),
          step: 100,
        })}
        {whole('growth', translate('כמה כל גל חזק יותר'), {
          hint: translate('140% = פי 1.4 מהגל הקודם'),
          step: 5,
          unit: '%',
        })}
      </div>
      <p className="small muted">
        {previewedWaves
          .map(wave => translate('גל {0}: {1}', wave, formatHe(bossWaveHp(value, wave))))
          .join(' · ')}
      </p>
      <div className="fields">
        {whole('maxWaves', translate('כמה גלים'), { hint: translate('0 = בלי סוף') })}
        {whole('koSeconds', translate('הפסקה בין גלים'), { unit: translate('שנ׳') })}
      </div>
      <div className="fields">
        {number('dmgPerCoin', translate('נזק לכל מטבע'), { step: 0.1 })}
        {number('likeDamage', translate('נזק לכל לייק'), { step: 0.5 })}
      </div>
      {whole('likeCapPerWave', translate('תקרת נזק מלייקים לצופה בגל'), {
        hint: translate('כדי שמישהו שרק מקליק לא יפיל את הבוס לבד. 0 = בלי תקרה'),
        step: 50,
      })}
      <div className="fields">
        {whole('critCoins', translate('מכה קריטית ממתנה של'), {
          hint: translate('מתנה אחת בשווי הזה ומעלה. 0 = בלי'),
          step: 100,
          unit: translate('מטבעות¦unit'),
        })}
        {whole('critBonus', translate('עוצמת מכה קריטית'), { step: 10, unit: '%' })}
      </div>
      <TextField
        label={translate('שם הבוס')}
        hint={translate('ריק = השם של העיצוב')}
        maxLength={24}
        value={value.bossName}
        onChange={bossName => edit({ bossName })}
      />
      {toggle(
        'showAttacker',
        translate('להציג מי פגע'),
        translate('כבוי: השמות והתמונות לא נשלחים לשידור בכלל'),
      )}
      <AutomationSelect
        data={data}
        label={translate('כשגל נופל, להפעיל')}
        hint={translate('למשל צליל ניצחון. {nickname} באוטומציה = מי שהפיל')}
        value={value.onKill}
        onChange={onKill => edit({ onKill })}
      />
      <GameCardFoot>
        <SaveBar
          draft={draft}
          onSave={() => void draft.save({ success: translate('חוקי הקרב נשמרו. הם חלים מהגל הבא') })}
        />
      </GameCardFoot>
    </>
  );
}
