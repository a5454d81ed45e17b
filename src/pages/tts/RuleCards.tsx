/*
 * Holds the cards that set which messages are read aloud, whose they may be, and how mentions,
 * emojis and numbers are treated. The cards keep no state of their own: they show `settings` and
 * hand changed fields to `edit`, and the change comes back to them as new props. Fields that
 * belong to one choice, such as the command or the team levels, appear only while that choice is
 * made. Hiding them doesn't touch their values, so they are there again when the choice returns.
 */
import type { ReactNode } from 'react';
import { AmountField } from '@/core/forms/AmountField';
import { InputField } from '@/core/forms/InputField';
import { RoleChips } from '@/core/forms/RoleChips';
import { TextField } from '@/core/forms/TextField';
import { UsersField } from '@/core/forms/UsersField';
import { WordsInput } from '@/core/forms/WordsInput';
import { Card } from '@/core/kit/Card';
import { Segmented } from '@/core/kit/controls/Segmented';
import { SwitchRow } from '@/core/kit/controls/SwitchRow';
import { audiencesWithTop } from '@/core/model/automations/automations';
import type { TtsSettings } from '@/core/model/data/appData';
import { splitWordList } from '@/core/model/text/splitWordList';
import { translate } from '@/core/model/text/translate';

/**
 * The pair that the form cards share, so that one owner can hold the settings for all of them.
 */
export interface TtsForm {
  settings: TtsSettings;
  /**
   * Takes only the fields that change. The cards mostly send a single field, so the owner has to
   * keep the others as they were.
   */
  edit: (fields: Partial<TtsSettings>) => void;
}

/** Which messages are read. */
export function WhatCard({ settings, edit }: TtsForm) {
  // A blank command gets an error under its field but is still passed to `edit`; it is the page's
  // `save` that refuses it. The blocked words are stored as one string: `splitWordList` makes the
  // list for the input, and each change joins it again, so the words `a` and `b` are stored as `a,
  // b`. The maximum length and the queue size are rounded, as both count whole things.
  const { mode, command } = settings;
  // Shown only in the `dot` and `slash` modes. In the other two it also comes out as `/`, but the
  // example that uses it is not drawn.
  const sign = mode === 'dot' ? '.' : '/';
  // The word after the sign or command in the examples. With the command `!say` the example shows
  // `!say` and this word; while the command is blank, `!tts` stands in, as it does in the trial
  // card.
  const hello = translate('שלום');
  return (
    <Card title={translate('מה מקריאים')} description={translate('איזה הודעות מהצ׳אט נכנסות להקראה.')}>
      <Segmented
        label={translate('מה מקריאים')}
        value={mode}
        options={[
          ['all', translate('כל תגובה')],
          ['dot', translate('מתחילות ב-.')],
          ['slash', translate('מתחילות ב-/')],
          ['command', translate('פקודה משלי')],
        ]}
        onChange={next => edit({ mode: next })}
      />
      {mode === 'command' && (
        <TextField
          label={translate('הפקודה')}
          value={command}
          maxLength={20}
          placeholder="!tts"
          spellCheck={false}
          error={!command.trim() && translate('כתוב פקודה, למשל !tts')}
          hint={
            <Example said={`${command.trim() || '!tts'} ${hello}`}>
              {translate('ורק "שלום" מוקרא. לא משנה באיזה צד של המילה נמצא ה-!.')}
            </Example>
          }
          onChange={next => edit({ command: next })}
        />
      )}
      {(mode === 'dot' || mode === 'slash') && (
        <p className="muted small">
          <Example said={`${sign}${hello}`}>
            {translate('ורק "שלום" מוקרא. תגובות אחרות נשארות שקטות.')}
          </Example>
        </p>
      )}
      {mode === 'all' && (
        <SwitchRow
          title={translate('לא להקריא פקודות')}
          description={translate('הודעות שמתחילות ב-! או / (כמו !spin) נשארות שקטות.')}
          checked={settings.skipCommands}
          onChange={skipCommands => edit({ skipCommands })}
        />
      )}
      <hr />
      <AmountField
        label={translate('אורך מקסימלי')}
        hint={translate('הודעה ארוכה יותר נחתכת, כדי שאף אחד לא יתפוס את הקול לדקה שלמה.')}
        min={10}
        max={300}
        step={10}
        unit={translate('תווים')}
        value={settings.maxLength}
        onChange={next => edit({ maxLength: Math.round(next) })}
      />
      <div className="fields">
        <AmountField
          label={translate('מרווח לכל צופה')}
          hint={translate('צופה אחד לא יוקרא שוב לפני שעבר הזמן הזה. 0 = בלי הגבלה.')}
          min={0}
          max={3600}
          step={5}
          unit={translate('שניות')}
          value={settings.userCooldown}
          onChange={userCooldown => edit({ userCooldown })}
        />
        <AmountField
          label={translate('כמה הודעות מחכות בתור')}
          hint={translate("כשהצ'אט עמוס, הודעות מעבר למספר הזה מדולגות כדי שההקראה לא תפגר בדקות.")}
          min={1}
          max={50}
          unit={translate('הודעות¦unit')}
          value={settings.maxQueue}
          onChange={next => edit({ maxQueue: Math.round(next) })}
        />
      </div>
      <InputField
        label={translate('מילים חסומות')}
        hint={translate('הודעה שמכילה אחת מהמילים לא מוקראת בכלל. Enter או פסיק מוסיפים מילה.')}
      >
        <WordsInput
          words={splitWordList(settings.blocked)}
          onChange={words => edit({ blocked: words.join(', ') })}
        />
      </InputField>
    </Card>
  );
}

/** `said` runs as the chat shows it: the sign of a Hebrew command stands on its right. */
const Example = ({ said, children }: { said: string; children: ReactNode }) => (
  <>
    {translate('צופה כותב')}{' '}
    <strong>
      <bdi>{said}</bdi>
    </strong>{' '}
    {children}
  </>
);

/** Who is read. */
export function WhoCard({ settings, edit }: TtsForm) {
  // Three of the roles open fields of their own: `team` the lowest and highest level, `top` the
  // number of places, `users` the list of viewers. Taking a role away changes only `roles`, so a
  // `topCount` of 5 is still 5 when `top` is chosen again. Levels and places are rounded to whole
  // numbers, so 4.6 becomes 5.
  const { roles } = settings;
  return (
    <Card
      title={translate('מי מוקרא')}
      description={translate('אפשר לבחור כמה תפקידים: מספיק שהצופה מתאים לאחד מהם.')}
    >
      <RoleChips
        label={translate('מי מוקרא')}
        roles={audiencesWithTop}
        value={roles}
        onChange={next => edit({ roles: next })}
      />
      {roles.includes('team') && (
        <div className="fields">
          <AmountField
            label={translate('רמה מינימלית')}
            min={0}
            max={50}
            value={settings.teamMin}
            onChange={next => edit({ teamMin: Math.round(next) })}
          />
          <AmountField
            label={translate('רמה מקסימלית')}
            min={0}
            max={50}
            value={settings.teamMax}
            onChange={next => edit({ teamMax: Math.round(next) })}
          />
        </div>
      )}
      {roles.includes('top') && (
        <AmountField
          label={translate('כמה מובילים')}
          hint={translate('מי שנמצא במקומות האלה בטבלת המתנות של השידור, ברגע ההודעה')}
          min={1}
          max={10}
          value={settings.topCount}
          onChange={next => edit({ topCount: Math.round(next) })}
        />
      )}
      {roles.includes('users') && <UsersField value={settings.users} onChange={users => edit({ users })} />}
    </Card>
  );
}

/**
 * Each switch stands for one boolean of the settings, and its description tells what happens when
 * it is off. On the page these cards and the trial card share one draft, so the effect of a switch
 * can be tried before it is saved.
 */
export const AdvancedCard = ({ settings, edit }: TtsForm) => (
  <Card title={translate('הגדרות מתקדמות')}>
    <SwitchRow
      title={translate('להקריא תגובות שמתחילות ב-@')}
      description={translate('כבוי: תגובות שפונות לצופה אחר נשארות שקטות')}
      checked={settings.allowMentions}
      onChange={allowMentions => edit({ allowMentions })}
    />
    <SwitchRow
      title={translate('להקריא אימוג׳י')}
      description={translate('כבוי: האימוג׳י נמחקים לפני ההקראה')}
      checked={settings.readEmojis}
      onChange={readEmojis => edit({ readEmojis })}
    />
    <SwitchRow
      title={translate('להקריא מספרים')}
      description={translate('כבוי: מספרים (כמו 99999) לא מוקראים')}
      checked={settings.readNumbers}
      onChange={readNumbers => edit({ readNumbers })}
    />
  </Card>
);
