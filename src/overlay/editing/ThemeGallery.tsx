import {
  type ReactNode,
  useCallback,
  useDeferredValue,
  useId,
  useLayoutEffect,
  useMemo,
  useRef,
} from 'react';
import { translate } from '@/core/model/text/translate';
import { designSizeOf } from '@/core/model/widgets/designBox';
import type { WidgetRecord, WidgetSettings } from '@/core/model/widgets/widget';
import { Stage } from '@/overlay/stage/Stage';
import { useStable } from '@/overlay/stage/useStable';
import { Stepper } from './Stepper';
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
  /**
   * A drawing in place of the widget; it moves only while `live`. Another function draws all tiles anew, so it has to
   * stay the same one until it would draw something else.
   */
  renderTile?: (id: string, live: boolean) => ReactNode;
  label?: string;
}

/** The designs of a widget side by side. The one that is pointed at moves, the others stand still. */
export function ThemeGallery({
  themes,
  value,
  onPick,
  widget,
  settingKey,
  tileSettings,
  renderTile,
  label = translate('עיצוב'),
}: ThemeGalleryProps) {
  const group = useId();
  // Panels are drawn anew with every message from the stream, and make their lists and functions anew. Tiles compare
  // what comes of them.
  const entries = useStable(themes.map(({ id, name, description }) => ({ id, name, description })));
  const ids = entries.map(({ id }) => id);
  const chosen = entries.find(({ id }) => id === value) ?? entries[0];
  const widgets = useStable(
    Object.fromEntries(ids.map(id => [id, tileWidgets({ widget, settingKey, tileSettings }, id)])),
  );

  // At the steps of a slider the tiles stay as they are, and follow once the hand leaves them the time.
  const drawn = useDeferredValue(useMemo(() => ({ widgets, renderTile }), [widgets, renderTile]));
  const draw = useCallback(
    (id: string, live: boolean): ReactNode => {
      if (drawn.renderTile) return drawn.renderTile(id, live);
      const shown = drawn.widgets[id];
      if (!shown) return shown;
      const shape = tileShape(shown[0]!);
      return (
        <span className="theme-frame" data-shaped={shape && ''} style={{ aspectRatio: shape }}>
          <Stage {...sampleStage()} widgets={shown} orientation="portrait" fill freeze={!live} />
        </span>
      );
    },
    [drawn],
  );
  const latestPick = useRef(onPick);
  useLayoutEffect(() => {
    latestPick.current = onPick;
  });
  const pick = useCallback((id: string) => latestPick.current(id), []);

  return (
    <div className="themes">
      <Stepper
        options={ids}
        value={value}
        onPick={onPick}
        previous={translate('העיצוב הקודם')}
        next={translate('העיצוב הבא')}
      >
        <b>{chosen?.name}</b>
      </Stepper>
      <div className="themes-grid" role="radiogroup" aria-label={label}>
        {entries.map(theme => (
          <ThemeTile
            key={theme.id}
            group={group}
            theme={theme}
            checked={theme.id === value}
            onPick={pick}
            draw={draw}
          />
        ))}
      </div>
    </div>
  );
}

const frameHeight = 640;

/** Boards that fill whatever room they have would be drawn flat across the tile, and keep their own shape instead. */
function tileShape(widget: WidgetRecord): string | undefined {
  const { w, h, fit } = designSizeOf(widget);
  return fit || h > frameHeight / 2 ? undefined : `${w} / ${h}`;
}

/** The widget as it stands alone in a tile. */
function tileWidgets(
  {
    widget,
    settingKey = 'theme',
    tileSettings,
  }: Pick<ThemeGalleryProps, 'widget' | 'settingKey' | 'tileSettings'>,
  id: string,
): WidgetRecord[] | null {
  if (!widget) return null;
  const settings = tileSettings?.(id) ?? { ...widget.settings, [settingKey]: id };
  return [{ ...widget, id: `tg-${widget.id}-${id}`, visible: true, scale: 1, settings }];
}
