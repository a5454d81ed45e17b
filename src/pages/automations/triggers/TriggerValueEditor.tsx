/*
 * Renders the part of the rule form that sets what a trigger needs. A table keyed by trigger type
 * holds small form components; the exported editor looks one up by the rule's trigger and passes
 * all its props on. The inline forms keep no state: they read the value from the rule and hand
 * changes back through edit, as a string even where a number is shown. Some entries only display a
 * hint, and the one for join offers to switch to another trigger instead.
 */
import type { ComponentType } from 'react';
import { AmountField } from '@/core/forms/AmountField';
import { GiftPicker } from '@/core/forms/GiftPicker';
import { InputField } from '@/core/forms/InputField';
import { SelectField } from '@/core/forms/SelectField';
import { TextField } from '@/core/forms/TextField';
import { Button } from '@/core/kit/controls/Button';
import { Notice } from '@/core/kit/Notice';
import type { TriggerType } from '@/core/model/automations/triggers';
import { goalNames } from '@/core/model/automations/triggers/goal';
import { minutesOf } from '@/core/model/automations/triggers/interval';
import { isolateLtr } from '@/core/model/text/isolateLtr';
import { translate } from '@/core/model/text/translate';
import { GiftMinTrigger } from './GiftMinTrigger';
import { LikeTrigger } from './LikeTrigger';
import { ShareTrigger } from './ShareTrigger';
import type { TriggerFormProps } from './triggerForm';

/**
 * Character cap shared by the command field and the chat filter.
 */
const longestText = 120;

/** Most triggers have something to set; of some there is only something to know. */
const forms: Readonly<Partial<Record<TriggerType, ComponentType<TriggerFormProps>>>> = {
  gift_min: GiftMinTrigger,
  // InputField supplies the id and the picker takes it, which ties the label to the control. The
  // error goes to the picker, not to the wrapping field.
  gift_named: ({ rule: { value }, edit, gifts, error }) => (
    <InputField label={translate('איזו מתנה')}>
      {id => (
        <GiftPicker
          id={id}
          value={value}
          onChange={next => edit({ value: next })}
          gifts={gifts}
          error={error}
        />
      )}
    </InputField>
  ),
  // hint is a const declared below this table. That works because the arrow functions call it only
  // at render, after the module has been evaluated; calling it directly here would throw at load.
  gift_any: () => hint(translate('כל מתנה, מכל סוג ובכל שווי.')),
  like: LikeTrigger,
  share: ShareTrigger,
  treasure: () =>
    hint(translate('כשצופה מפיל תיבת אוצר (מעטפת מטבעות) בשידור. {מטבעות} בטקסט מציג כמה מטבעות יש בה.')),
  // Each example is isolated as left-to-right, because the Hebrew around it could move the
  // exclamation mark to the other side and make the two spellings look swapped.
  command: ({ rule: { value }, edit, error }) => (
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
      onChange={next => edit({ value: next })}
    />
  ),
  // Takes no error: the value is optional, and by its hint an empty one lets every message
  // through.
  chat: ({ rule: { value }, edit }) => (
    <TextField
      label={translate('רק הודעות שמכילות (לא חובה)')}
      hint={translate('ריק = כל הודעה. לא משנה אם באותיות גדולות או קטנות.')}
      maxLength={longestText}
      placeholder={translate('למשל: שלום')}
      value={value}
      onChange={next => edit({ value: next })}
    />
  ),
  // Sets no value. The button replaces the trigger itself, after which the rule arrives with
  // first_activity and the editor shows that entry instead.
  join: ({ onTrigger }) => (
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
  ),
  first_activity: () =>
    hint(translate('ההודעה, הלייק, המתנה או השיתוף הראשונים של כל צופה. פעם אחת לכל צופה בכל שידור.')),
  // The empty option stands for a goal not yet chosen. goalNames() gives pairs of id and name; the
  // id is what the rule stores.
  goal: ({ rule: { value }, edit, error }) => (
    <SelectField
      label={translate('איזה יעד')}
      error={error}
      hint={translate(
        'היעדים ומה שהם סופרים מוגדרים בעמוד היעדים. האקשן רץ פעם אחת בשידור, כשהיעד מגיע למטרה.',
      )}
      value={value}
      onChange={next => edit({ value: next })}
    >
      <option value="">{translate('בחר יעד…')}</option>
      {[...goalNames()].map(([goal, name]) => (
        <option key={goal} value={goal}>
          {name}
        </option>
      ))}
    </SelectField>
  ),
  // Takes the whole rule because minutesOf reads the number from it. Minutes are rounded before
  // they become text, so 2.6 is stored as "3".
  interval: ({ rule, edit }) => (
    <AmountField
      label={translate('כל כמה דקות')}
      hint={translate('רץ רק בזמן שהאפליקציה מחוברת לשידור. הפעם הראשונה אחרי הזמן הזה מתחילת החיבור.')}
      min={1}
      max={60}
      unit={translate('דקות')}
      value={minutesOf(rule)}
      onChange={minutes => edit({ value: String(Math.round(minutes)) })}
    />
  ),
};

const hint = (text: string) => <p className="field-hint">{text}</p>;

/** What a trigger needs to know: which gift, how many likes, what word. */
export function TriggerValueEditor(props: TriggerFormProps) {
  // The table is partial: for a trigger without an entry this is undefined and nothing is
  // rendered. As the component differs per trigger, a change of trigger mounts a fresh form and
  // drops any local state of the previous one.
  const Form = forms[props.rule.trigger];
  return Form && <Form {...props} />;
}
