/*
 * Lets the streamer set up a chat, try it with test messages and pin something while live. Most
 * fields hand their change to `setSetting` or to the table fields built from `panel`, and the
 * widget reads the result through `chatLook` and `chatFilterOptions`. The chosen design comes
 * first, since it decides which fields exist and how the unset ones begin. Test messages and the
 * pin for the running stream go out as requests instead and change no setting.
 */
import { Fragment, type ReactNode, useState } from 'react';
import { TextInput } from '@/core/forms/TextInput';
import { Button } from '@/core/kit/controls/Button';
import { longestPin } from '@/core/model/chat/chatPin';
import type { LiveUser } from '@/core/model/events/events';
import { translate, translatedOnce } from '@/core/model/text/translate';
import { testViewer } from '@/core/model/viewers/testViewer';
import { ButtonRow } from '@/overlay/editing/ButtonRow';
import { feedFields } from '@/overlay/editing/feedFields';
import { SettingsSection } from '@/overlay/editing/SettingsSection';
import { TestButton } from '@/overlay/editing/TestButton';
import { ThemePicker } from '@/overlay/editing/ThemePicker';
import { tableFields } from '@/overlay/editing/tableFields';
import { sendFeedAction, simulateEvent } from '@/overlay/editing/testRequests';
import type { SettingsPanelProps } from '@/overlay/widgetContract';
import { filterSettings, lineSettings, usualBadges, usualRandomColors } from './settings';
import { chatTheme, chatThemes, isRichChat } from './themes';

/**
 * Each key is the setting that its toggle writes, and the order is that on screen. A key has to be
 * one that `chatTierKeys` ties to a tier, or `chatFilterOptions` would not read it and its toggle
 * would change nothing.
 */
const tierLabels = translatedOnce((): [key: string, label: string][] => [
  ['showViewer', translate('צופים')],
  ['showFollower', translate('עוקבים')],
  ['showSub', translate('מנויים')],
  ['showFan', translate('חברי מועדון')],
  ['showMod', translate('מנהלים')],
  ['showTop', translate('טופ 3 תומכים')],
]);

/** Sets up a chat: its look, who and what is shown, and what is pinned above. */
export default function ChatPanel(panel: SettingsPanelProps) {
  const { widget, setSetting } = panel;
  const { settings } = widget;
  // These fields know nothing of the setting tables, so a default has to be given with each where
  // it is needed. The one of `nameColor` repeats `usualNameColor` in `ChatLineView`: change both,
  // or the panel shows another colour than the chat.
  const { toggle, color, text, area } = feedFields(widget, setSetting);
  // Sliders and toggles from a table take key and label only, as the table holds the rest.
  // `lineSettings` serves how lines look and `filterSettings` which ones are let through.
  const lines = tableFields(lineSettings, panel);
  const filter = tableFields(filterSettings, panel);
  // The design as it is really drawn, not as it is stored: nothing stored gives `card`, and a name
  // that is gone gives `neon`. The defaults of the toggles follow it, so with `messenger` the
  // badges begin switched on and the viewers' colours off, and with `neon` both begin on.
  const design = chatTheme(settings).id;
  // Colours by viewer and great gifts belong to rich designs. In others `chatNameColor` returns
  // the streamer's colour whatever the toggle says, so the fields for them are left out.
  const rich = isRichChat(design);
  // Fields that depend on a toggle compare its raw setting with `false`: one that was never set
  // counts as on, so the names of the bots and the least price of a great gift are there from the
  // beginning. A plain truth test would hide them until the toggle had been touched.
  return (
    <>
      <ThemePicker
        widget={widget}
        themes={chatThemes()}
        settingKey="design"
        fallback="card"
        setSetting={setSetting}
      />
      <ButtonRow>
        <TestButton label={translate('נסה הודעה')} onClick={() => say(translate('הודעת בדיקה מ-TAVRO'))} />
        <TestButton
          label={translate('נסה מנהל')}
          onClick={() => say(translate('ברוכים הבאים לכולם 👋'), { moderator: true })}
        />
        <TestButton
          label={translate('נסה מנוי')}
          onClick={() => say(translate('אני פה מההתחלה!'), { subscriber: true, teamLevel: 12 })}
        />
      </ButtonRow>

      <SettingsSection open title={translate('תצוגה')}>
        {lines.slider('lines', translate('מספר הודעות'), {
          hint: translate('רואים כמה שנכנסות בגובה של הרכיב'),
        })}
        {lines.slider('size', translate('גודל הטקסט'))}
        {lines.toggle('showAvatars', translate('תמונות פרופיל'))}
        {toggle('badges', translate('תגים לפי דרגה'), {
          description: translate('מנהל, טופ 3, מנוי ורמת מועדון'),
          fallback: usualBadges(design),
        })}
        {rich &&
          toggle('randomColors', translate('צבע קבוע לכל צופה'), {
            description: translate('כל צופה מקבל צבע משלו לכל השידור'),
            fallback: usualRandomColors(design),
          })}
        {color('nameColor', translate('צבע השמות'), { fallback: '#7ff0dc' })}
        {color('textColor', translate('צבע ההודעות'), { fallback: '#ffffff' })}
      </SettingsSection>

      <SettingsSection title={translate('סינון')}>
        {filter.toggle(
          'hideCommands',
          translate('הסתר פקודות'),
          translate('הודעות שמתחילות ב-! / או . לא יוצגו'),
        )}
        {filter.toggle('hideBots', translate('הסתר בוטים'))}
        {settings.hideBots !== false &&
          text('bots', translate('שמות הבוטים'), {
            placeholder: 'nightbot, streamlabs',
            hint: translate('מופרדים בפסיק'),
            max: 300,
            ltr: true,
          })}
        {filter.toggle('hideStreamer', translate('הסתר את ההודעות שלי'))}
        {area('words', translate('מילים חסומות'), {
          placeholder: translate('מילה, עוד מילה'),
          hint: translate('מופרדות בפסיק. לא משנה אם באותיות גדולות או עם ניקוד'),
        })}
        {filter.seg('wordMode', translate('הודעה עם מילה חסומה'), [
          ['mask', translate('כוכביות במקום המילה')],
          ['hide', translate('לא מוצגת')],
        ])}
        <ShownTiers toggle={toggle} />
      </SettingsSection>

      <SettingsSection title={translate('הודעה נעוצה')}>
        {text('pinned', translate('הודעה קבועה למעלה'), {
          placeholder: translate('למשל: חוקי הצ׳אט בתיאור'),
          hint: translate('אפשר [b]מודגש[/b] ו-{followers}'),
          max: 200,
        })}
        <p className="small muted">
          {translate('מנהל בצ׳אט יכול לנעוץ הודעה עם !pin ולהסיר עם !unpin. היא נשארת עד 10 דקות.')}
        </p>
        <PinNow />
      </SettingsSection>

      {rich && (
        <SettingsSection title={translate('מתנות גדולות בצ׳אט')}>
          {lines.toggle(
            'bigGifts',
            translate('מתנה גדולה מופיעה בין ההודעות'),
            translate('בשורה זהובה, בזמן שהגיעה'),
          )}
          {settings.bigGifts !== false && lines.coins('bigCoins', translate('מתנה גדולה מ-'))}
        </SettingsSection>
      )}
    </>
  );
}

/** No `Field`: a search for one of them has to find it. */
function ShownTiers({ toggle }: { toggle: (key: string, label: string) => ReactNode }) {
  // One text serves as the visible heading and as the group's name for screen readers, so the two
  // cannot drift apart.
  const label = translate('מי מוצג');
  return (
    <div role="group" aria-label={label}>
      <span className="field-label">{label}</span>
      {tierLabels().map(([key, name]) => (
        <Fragment key={key}>{toggle(key, name)}</Fragment>
      ))}
    </div>
  );
}

/**
 * `role` holds just what sets this viewer apart from the usual test viewer, such as `moderator`,
 * or `subscriber` with a `teamLevel` of 12. Without it an ordinary viewer speaks.
 */
const say = (text: string, role?: Partial<LiveUser>) =>
  simulateEvent({ type: 'chat', user: testViewer(role), text });

/** Pins a message for the running stream; it is no setting of the widget. */
function PinNow() {
  // Kept here and not in the settings, with its spaces as typed. Trimming waits until it is sent,
  // since doing it on each change would swallow the space between two words while they are
  // written.
  const [text, setText] = useState('');
  const placeholder = translate('לנעוץ עכשיו בשידור…');
  // The field is emptied only after the host has agreed; a refusal leaves the text for another
  // try.
  const pin = async () => {
    // The text at the moment of the press, to be compared with what stands in the field when the
    // answer comes. If "Rules" was sent and the field now says "Rules 2", it stays; if it still
    // says "Rules", it is cleared.
    const sent = text;
    // What was written meanwhile is the next message.
    if (await sendFeedAction('pin', { text: sent.trim() })) setText(now => (now === sent ? '' : now));
  };
  // Taking a pin down needs no text, so that button works with an empty field and sends an empty
  // request.
  return (
    <div className="stack stack-sm">
      <TextInput
        label={placeholder}
        placeholder={placeholder}
        maxLength={longestPin}
        value={text}
        onChange={setText}
      />
      <div className="row">
        <Button size="sm" disabled={!text.trim()} onClick={() => void pin()}>
          {translate('נעץ')}
        </Button>
        <Button size="sm" variant="ghost" onClick={() => void sendFeedAction('unpin', {})}>
          {translate('הסר')}
        </Button>
      </div>
    </div>
  );
}
