/*
 * Builds the settings panel that the word games share, with room for each game's own switches and
 * sections. Fields come from `settingFields`, bound to the widget and `setSetting`, so each edit
 * goes straight to the host and no draft is kept here. The same key lists drive the switches'
 * reset and the reset of everything, which keeps those buttons in line with what the panel shows.
 * The button at the end leads to the games page for the rules and for starting a round.
 */
import { Fragment, type ReactNode } from 'react';
import { Button } from '@/core/kit/controls/Button';
import { jumpTo } from '@/core/links/jumpTarget';
import type { WordGameKind } from '@/core/model/games/words/wordRules';
import { translate } from '@/core/model/text/translate';
import { ButtonRow } from '@/overlay/editing/ButtonRow';
import { ResetAllButton } from '@/overlay/editing/ResetAllButton';
import { SettingsSection } from '@/overlay/editing/SettingsSection';
import { settingFields } from '@/overlay/editing/settingFields';
import { resetOf } from '@/overlay/editing/settingsReset';
import { TestButton } from '@/overlay/editing/TestButton';
import { ThemePicker } from '@/overlay/editing/ThemePicker';
import { sendDemo } from '@/overlay/editing/testRequests';
import type { SettingsPanelProps } from '@/overlay/widgetContract';
import { wordTheme, wordThemes } from './themes';

/**
 * Takes just the two members it needs from the host's props, so each change is written one setting
 * at a time.
 */
interface WordLookPanelProps extends Pick<SettingsPanelProps, 'widget' | 'setSetting'> {
  /**
   * Selects the themes offered, the game that the demo is sent to and the place jumped to on the
   * games page.
   */
  kind: WordGameKind;
  /** What the names on the card tell. */
  nameHint: string;
  /** The game's own switches. */
  toggles: readonly { key: string; title: string; hint?: string }[];
  /** Further settings that go back to the design with all others. */
  extraKeys?: readonly string[];
  /** The game's own sections. */
  children?: ReactNode;
}

/**
 * Keys of the fields that are written out in the first section. A field added there needs its key
 * here too, or neither reset will reach it.
 */
const commonKeys = ['showTitle', 'title', 'showHow', 'showNames', 'showBoard'];

/** The settings panel of every word game: how it looks on the stream. It is played on the games page. */
export function WordLookPanel({
  kind,
  widget,
  setSetting,
  nameHint,
  toggles,
  extraKeys = [],
  children,
}: WordLookPanelProps) {
  const panel = { widget, setSetting };
  const { toggle, text, color } = settingFields(widget, setSetting);
  // Both resets start from this list. The one for everything adds the accent and `extraKeys`;
  // `theme` is in neither list, so it has to come through `extraKeys` if it is to be included.
  const shownKeys = [...commonKeys, ...toggles.map(({ key }) => key)];
  // A setting that was never touched is undefined and counts as on, so the title's text is hidden
  // only for an explicit `false`. This agrees with the default of true that `WordCard` uses.
  const { showTitle } = widget.settings;
  return (
    <>
      <ThemePicker {...panel} themes={wordThemes()[kind]} />
      <ButtonRow>
        <TestButton label={translate('נסה סיבוב לדוגמה')} onClick={() => void tryOut(kind)} />
      </ButtonRow>

      <SettingsSection open title={translate('מה מופיע על הלוח')} reset={resetOf(panel, shownKeys)}>
        {toggle('showTitle', translate('כותרת'))}
        {showTitle !== false &&
          text('title', translate('טקסט הכותרת'), {
            hint: translate('ריק = שם המשחק בשפת המשחק'),
            max: 40,
          })}
        {toggle('showHow', translate('שורת הסבר'), { description: translate('מה לכתוב בצ׳אט כדי לשחק') })}
        {toggle('showNames', translate('שמות הצופים'), { description: nameHint })}
        {toggles.map(({ key, title, hint }) => (
          <Fragment key={key}>{toggle(key, title, { description: hint })}</Fragment>
        ))}
        {toggle('showBoard', translate('השחקנים המובילים'), {
          description: translate('שלושת המובילים בשידור הזה'),
        })}
      </SettingsSection>
      {children}
      <SettingsSection title={translate('צבע')} reset={resetOf(panel, ['accent'])}>
        {color('accent', translate('צבע הדגשה'), {
          fallback: wordTheme(kind, widget.settings.theme).accent,
          ofDesign: translate('כמו בעיצוב'),
        })}
      </SettingsSection>
      <ResetAllButton reset={resetOf(panel, [...shownKeys, 'accent', ...extraKeys])} />
      <Button variant="ghost" size="sm" onClick={() => jumpTo('games', 'game-words', kind)}>
        {translate('השפה, החוקים, הרמזים והפעלת סיבוב: במסך המשחקים ←')}
      </Button>
    </>
  );
}

/**
 * The demo is addressed by the kind of game and not by the widget's id. The message is translated
 * on each click, so it isn't fixed when the module loads.
 */
const tryOut = (kind: WordGameKind) => sendDemo(kind, translate('סיבוב לדוגמה רץ עכשיו על הלוח'));
