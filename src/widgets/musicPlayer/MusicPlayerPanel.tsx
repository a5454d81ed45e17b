/*
 * Draws the settings form of the music player: theme, accent color, queue switch and a link to the
 * music screen. Edits go out through setSetting, and the fallbacks are the ones the widget itself
 * uses while a setting is unset.
 */
import { translate } from '@/core/model/text/translate';
import { feedFields } from '@/overlay/editing/feedFields';
import { ThemePicker } from '@/overlay/editing/ThemePicker';
import type { SettingsPanelProps } from '@/overlay/widgetContract';
import { musicColor } from './MusicPlayerWidget';
import { musicPlayerThemes } from './themes';

export default function MusicPlayerPanel({ widget, setSetting }: SettingsPanelProps) {
  const { color, toggle } = feedFields(widget, setSetting);
  return (
    <>
      <ThemePicker widget={widget} setSetting={setSetting} themes={musicPlayerThemes()} fallback="classic" />
      {color('color', translate('צבע'), { fallback: musicColor })}
      {toggle('showQueue', translate('הצג את השירים הבאים בתור'), { fallback: true })}
      <a className="small" href="#/music">
        {translate('מה מתנגן ומי יכול לבקש שירים: מסך המוזיקה ←')}
      </a>
    </>
  );
}
