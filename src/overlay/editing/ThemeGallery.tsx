import { type ReactNode, useDeferredValue, useId, useMemo } from 'react';
import { IconButton } from '@/core/kit/IconButton';
import { translate } from '@/core/model/translate';
import type { WidgetRecord, WidgetSettings } from '@/core/model/widget';
import { Stage } from '@/overlay/stage/Stage';
import { cycleOption } from './cycleOption';
import { sampleStage } from './sampleLive';
import './ThemeGallery.css';
import { ThemeTile } from './ThemeTile';

/** Both texts already translated. */
export interface ThemeEntry {
  id: string;
  name: string;
  description?: string;
}

export interface ThemeGalleryProps {
  themes: readonly ThemeEntry[];
  value: string;
  onPick: (id: string) => void;
  /** Drawn in every tile, each time in another design. */
  widget?: WidgetRecord;
  /** The setting that holds the design. */
  settingKey?: string;
  /** All settings of a tile's widget, where a design is more than one setting. */
  tileSettings?: (id: string) => WidgetSettings;
  /** A drawing in place of the widget; it moves only while `live`. */
  renderTile?: (id: string, live: boolean) => ReactNode;
  label?: string;
}

/** The designs of a widget side by side. The one that is pointed at moves, the others stand still. */
export function ThemeGallery({
  themes,
  value,
  onPick,
  widget,
  settingKey = 'theme',
  tileSettings,
  renderTile,
  label = translate('עיצוב'),
}: ThemeGalleryProps) {
  const group = useId();
  const ids = themes.map(({ id }) => id);
  const chosen = themes.find(({ id }) => id === value) ?? themes[0];

  // A dozen stages are not drawn at every step of a slider, but once the hand leaves them the time.
  const shown = useDeferredValue(widget);
  const widgets = useMemo(
    () =>
      new Map(
        shown &&
          themes.map(({ id }) => {
            const settings = tileSettings?.(id) ?? { ...shown.settings, [settingKey]: id };
            return [id, { ...shown, id: `tg-${shown.id}-${id}`, visible: true, scale: 1, settings }];
          }),
      ),
    [themes, shown, settingKey, tileSettings],
  );

  const draw = (id: string, live: boolean): ReactNode => {
    if (renderTile) return renderTile(id, live);
    const tile = widgets.get(id);
    return tile && <Stage {...sampleStage()} widgets={[tile]} orientation="portrait" fill freeze={!live} />;
  };

  return (
    <div className="themes">
      <div className="themes-step">
        <IconButton
          icon="left"
          size="sm"
          label={translate('העיצוב הקודם')}
          onClick={() => onPick(cycleOption(ids, value, -1))}
        />
        <b aria-live="polite">{chosen?.name}</b>
        <IconButton
          icon="right"
          size="sm"
          label={translate('העיצוב הבא')}
          onClick={() => onPick(cycleOption(ids, value, 1))}
        />
      </div>
      <div className="themes-grid" role="radiogroup" aria-label={label}>
        {themes.map(theme => (
          <ThemeTile
            key={theme.id}
            group={group}
            theme={theme}
            checked={theme.id === value}
            onPick={() => onPick(theme.id)}
            draw={draw}
          />
        ))}
      </div>
    </div>
  );
}
