import { Field } from '@/core/kit/controls/Field';
import { nonEmptyOr } from '@/core/model/text/format';
import { translate } from '@/core/model/text/translate';
import { momentTheme, type ThemeTable } from '@/overlay/looks/registerThemes';
import type { SettingsPanelProps } from '@/overlay/widgetContract';
import { ThemeGallery, type ThemeGalleryProps } from './ThemeGallery';

interface ThemePickerProps
  extends Pick<SettingsPanelProps, 'widget' | 'setSetting'>,
    Pick<ThemeGalleryProps, 'settingKey' | 'tileSettings' | 'renderTile'> {
  themes: ThemeTable;
  /** The design of a widget that has none stored, where it isn't the first. */
  fallback?: string;
  label?: string;
  /** What is read aloud, where the label says little by itself. */
  name?: string;
}

/** Chooses a widget's design, and says what it is like. */
export function ThemePicker({
  widget,
  setSetting,
  themes,
  settingKey = 'theme',
  fallback = '',
  label = translate('עיצוב'),
  name = label,
  ...tiles
}: ThemePickerProps) {
  const theme = momentTheme(themes, nonEmptyOr(widget.settings[settingKey], fallback));
  return (
    <Field label={label} hint={theme.description}>
      <ThemeGallery
        {...tiles}
        themes={themes}
        value={theme.id}
        onPick={id => setSetting(settingKey, id)}
        widget={widget}
        settingKey={settingKey}
        label={name}
      />
    </Field>
  );
}
