/*
 * Picks the fields that fit the rule's trigger and turns what is entered into changes of the rule.
 * The value is text for every trigger, so number fields read it through countOf and write it back
 * as a rounded number in a string. Coins and likes have components of their own because they also
 * touch other fields of the rule: an upper bound, or the way of counting. Nothing is held here;
 * each change goes out through edit and comes back as a new rule.
 */
import { AmountField } from '@/core/forms/AmountField';
import { ChoiceField } from '@/core/forms/ChoiceField';
import { GiftPicker } from '@/core/forms/GiftPicker';
import { InputField } from '@/core/forms/InputField';
import { SelectField } from '@/core/forms/SelectField';
import { TextField } from '@/core/forms/TextField';
import { Button } from '@/core/kit/controls/Button';
import { Notice } from '@/core/kit/Notice';
import type { TriggerType } from '@/core/model/automations/automations';
import { goalNames } from '@/core/model/automations/automationTexts';
import { defaultTriggerValue } from '@/core/model/automations/rule';
import { countOf } from '@/core/model/automations/ruleTexts';
import { isolateNoWrap } from '@/core/model/automations/steps/words';
import type { CatalogueGift } from '@/core/model/gifts/giftAnims';
import { isolateLtr } from '@/core/model/text/isolateLtr';
import { formatHe } from '@/core/model/text/numbers';
import { translate } from '@/core/model/text/translate';
import { withCommas } from '@/core/model/text/withCommas';
import type { RuleFormProps } from './ruleForm';

interface TriggerValueEditorProps extends Pick<RuleFormProps, 'rule' | 'edit'> {
  gifts: readonly CatalogueGift[];
  /**
   * Shown at the gift, the lower coin bound, the command and the goal; the fields of the other
   * triggers don't take it.
   */
  error: string | undefined;
  /** Chooses another trigger. */
  onTrigger: (trigger: TriggerType) => void;
}

/**
 * In characters, for the command and the chat text alike.
 */
const longestText = 120;

/** What a trigger needs to know: which gift, how many likes, what word. */
export function TriggerValueEditor(props: TriggerValueEditorProps) {
  const { rule, edit, gifts, error, onTrigger } = props;
  const { trigger, value, once } = rule;
  // Touches the value alone, so bounds and counting flags need an edit of their own.
  const setValue = (next: string) => edit({ value: next });

  // Each trigger has its own case and there is no default, so a new trigger needs a case here
  // before anything can be set for it.
  switch (trigger) {
    // The field hands its id to the picker, which ties the label to a control that the field
    // doesn't draw itself.
    case 'gift_named':
      return (
        <InputField label={translate('איזו מתנה')}>
          {id => <GiftPicker id={id} value={value} onChange={setValue} gifts={gifts} error={error} />}
        </InputField>
      );
    case 'gift_min':
      return <CoinRange {...props} />;
    case 'like':
      return <LikeCount {...props} />;
    case 'command':
      return (
        <TextField
          label={translate('הפקודה')}
          error={error}
          hint={translate(
            'אפשר גם משפט שלם. לא משנה באיזה צד ה-! – {0} ו-{1} זו אותה פקודה. פקודה שנשמרה עם ! תרוץ רק כשכותבים אותה עם !. מה שנכתב אחריה זמין בטקסטים כ-{2}.',
            isolateLtr('40!'),
            isolateLtr('!40'),
            // untranslated: the token is the same in every language
            '{פרמטרים}',
          )}
          maxLength={longestText}
          spellCheck={false}
          placeholder={translate('!dance, או משפט כמו כולם לרקוד עכשיו')}
          value={value}
          onChange={setValue}
        />
      );
    case 'chat':
      return (
        <TextField
          label={translate('רק הודעות שמכילות (לא חובה)')}
          hint={translate('ריק = כל הודעה. לא משנה אם באותיות גדולות או קטנות.')}
          maxLength={longestText}
          placeholder={translate('למשל: שלום')}
          value={value}
          onChange={setValue}
        />
      );
    // Nothing to set here. The button goes the same way as a click on a tile, so the section puts
    // the old value aside and fills in the one for the first activity.
    case 'join':
      return (
        <Notice>
          <div className="stack stack-sm">
            {translate(
              'TikTok לא מדווח על כל כניסה, במיוחד בחדר עמוס. כדי לברך כל צופה בוודאות, "פעילות ראשונה" אמינה יותר.',
            )}
            <Button size="sm" icon="sparkle" onClick={() => onTrigger('first_activity')}>
              {translate('עבור לפעילות ראשונה')}
            </Button>
          </div>
        </Notice>
      );
    case 'first_activity':
      return (
        <TriggerHint>
          {translate('ההודעה, הלייק, המתנה או השיתוף הראשונים של כל צופה. פעם אחת לכל צופה בכל שידור.')}
        </TriggerHint>
      );
    case 'gift_any':
      return <TriggerHint>{translate('כל מתנה, מכל סוג ובכל שווי.')}</TriggerHint>;
    case 'treasure':
      return (
        <TriggerHint>
          {translate('כשצופה מפיל תיבת אוצר (מעטפת מטבעות) בשידור. {מטבעות} בטקסט מציג כמה מטבעות יש בה.')}
        </TriggerHint>
      );
    // A number is written only above 1: 2.6 is stored as "3", while 1.4 rounds to 1 and empties
    // the value, which is then read as 1 again. The choice between every multiple and once per
    // viewer appears from 2 on, as with 1 each share counts.
    case 'share': {
      const shares = countOf(value, 1);
      return (
        <div className="fields">
          <AmountField
            label={translate('כמה שיתופים של אותו צופה')}
            hint={translate('1 = על כל שיתוף. מעל 1, הצופה צריך לשתף כמה פעמים.')}
            name={translate('כמה שיתופים')}
            min={1}
            max={1000}
            unit={translate('שיתופים¦unit')}
            value={shares}
            onChange={typed => setValue(Math.round(typed) > 1 ? String(Math.round(typed)) : '')}
          />
          {shares > 1 && (
            <ChoiceField
              label={translate('מתי להפעיל')}
              value={once}
              options={[
                [false, translate('בכל כפולה')],
                [true, translate('פעם אחת לכל צופה')],
              ]}
              onChange={next => edit({ once: next })}
            />
          )}
        </div>
      );
    }
    // Falls back to 5 minutes when no number is set. Typed fractions are rounded, so 2.6 is stored
    // as "3".
    case 'interval':
      return (
        <AmountField
          label={translate('כל כמה דקות')}
          hint={translate('רץ רק בזמן שהאפליקציה מחוברת לשידור. הפעם הראשונה אחרי הזמן הזה מתחילת החיבור.')}
          min={1}
          max={60}
          unit={translate('דקות')}
          value={countOf(value, 5)}
          onChange={minutes => setValue(String(Math.round(minutes)))}
        />
      );
    // The value holds the goal's key and not its name, so a renamed goal stays chosen. The empty
    // option stands for no choice yet.
    case 'goal':
      return (
        <SelectField
          label={translate('איזה יעד')}
          error={error}
          hint={translate(
            'היעדים ומה שהם סופרים מוגדרים בעמוד היעדים. האקשן רץ פעם אחת בשידור, כשהיעד מגיע למטרה.',
          )}
          value={value}
          onChange={setValue}
        >
          <option value="">{translate('בחר יעד…')}</option>
          {[...goalNames()].map(([goal, name]) => (
            <option key={goal} value={goal}>
              {name}
            </option>
          ))}
        </SelectField>
      );
    // These two have nothing to set, so only the tiles remain in the section.
    case 'follow':
    case 'subscribe':
      return null;
  }
}

const TriggerHint = ({ children }: { children: string }) => <p className="field-hint">{children}</p>;

/** The set number, else that which a rule with this trigger begins with. */
const numberOf = ({ trigger, value }: RuleFormProps['rule']): number =>
  countOf(value, countOf(defaultTriggerValue(trigger), 1));

/**
 * Sets the two ends of a coin range, held in value and valueMax. The upper end is optional: 0, or
 * an entry that rounds to 0 such as 0.4, is stored as an empty string and shown as 0, which means
 * no limit.
 */
function CoinRange({ rule, edit, gifts, error }: TriggerValueEditorProps) {
  const least = numberOf(rule);
  // The three cheapest gifts that reach the lower bound, named in the hint. With a bound of 90 and
  // gifts of 500, 1, 100, 99 and 200 coins these are 99, 100 and 200. Sorting works in place, but
  // on the new array that filter returns, so the shared gift list keeps its order. When no gift is
  // worth enough, the hint leaves the examples out.
  const examples = gifts
    .filter(({ coins }) => coins >= least)
    .sort((one, other) => one.coins - other.coins)
    .slice(0, 3)
    .map(({ name, coins }) => isolateNoWrap(`${name} (${formatHe(coins)})`));
  return (
    <div className="fields">
      <AmountField
        label={translate('לפחות כמה מטבעות')}
        error={error}
        hint={
          examples.length > 0
            ? translate(
                'נספר השווי של כל הקומבו: 5 ורדים = 5 מטבעות. מתנות בשווי הזה: {0}.',
                withCommas(examples),
              )
            : translate('נספר השווי של כל הקומבו: 5 ורדים = 5 מטבעות.')
        }
        min={1}
        max={1_000_000}
        unit={translate('מטבעות¦unit')}
        value={least}
        onChange={coins => edit({ value: String(Math.round(coins)) })}
      />
      <AmountField
        label={translate('עד כמה מטבעות (לא חובה)')}
        hint={translate('ריק או 0 = בלי תקרה. למשל 90 עד 100 לאנימציות של מתנות בטווח הזה.')}
        name={translate('עד כמה מטבעות')}
        min={0}
        max={1_000_000}
        unit={translate('מטבעות¦unit')}
        value={countOf(rule.valueMax, 0)}
        onChange={coins => edit({ valueMax: Math.round(coins) > 0 ? String(Math.round(coins)) : '' })}
      />
    </div>
  );
}

/**
 * One choice of three in the form, kept in the rule as the two flags perViewer and once.
 */
type LikeCounting = 'together' | 'perViewer' | 'once';

/**
 * Sets how many likes are needed and whose likes are added up. The count is read with the
 * trigger's default as fallback, so the field and the hints show a number even before one is set.
 */
function LikeCount({ rule, edit }: TriggerValueEditorProps) {
  const likes = numberOf(rule);
  // The flag once wins: a rule with both flags set shows as once per viewer. Choosing an option
  // below writes both flags together, so a choice leaves at most one of them on, and counting
  // everyone together turns both off.
  const counting: LikeCounting = rule.once ? 'once' : rule.perViewer ? 'perViewer' : 'together';
  // The double is for the hint that says there is no repeat: with 50 likes it tells that the rule
  // runs at 50 and not again at 100.
  const [count, double] = [formatHe(likes), formatHe(2 * likes)];
  const hints: Readonly<Record<LikeCounting, string>> = {
    together: translate('כל {0} לייקים בשידור, לא משנה ממי.', count),
    perViewer: translate('כל צופה שמגיע ל-{0} לייקים מפעיל בעצמו, ושוב כל {1}.', count, count),
    once: translate('צופה שמגיע ל-{0} לייקים מפעיל פעם אחת בשידור, בלי לחזור על זה ב-{1}.', count, double),
  };
  return (
    <div className="fields">
      <AmountField
        label={translate('כל כמה לייקים')}
        min={1}
        max={1_000_000}
        unit={translate('לייקים¦unit')}
        value={likes}
        onChange={typed => edit({ value: String(Math.round(typed)) })}
      />
      <ChoiceField
        label={translate('איך סופרים')}
        name={translate('איך סופרים לייקים')}
        hint={hints[counting]}
        value={counting}
        options={[
          ['together', translate('מכל הצופים יחד')],
          ['perViewer', translate('לכל צופה, בכל כפולה')],
          ['once', translate('לכל צופה, פעם אחת')],
        ]}
        onChange={next => edit({ perViewer: next === 'perViewer', once: next === 'once' })}
      />
    </div>
  );
}
