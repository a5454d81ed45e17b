/*
 * Draws the chosen figures of the stream inside a box scaled to the widget's size. The settings
 * say which metrics are asked for, `useFigures` supplies the numbers, and `metricValue` joins the
 * two into readings that go to one `MetricCell` each. Tiles and bar show all the readings at once,
 * while the carousel cuts them down to the one whose turn it is.
 */
import { type CSSProperties, useMemo } from 'react';
import { statsTileColumns } from '@/core/model/live/statsMetrics';
import { designSizeOf } from '@/core/model/widgets/designBox';
import { catalogFontStack, useFontLoad } from '@/overlay/art/catalogFonts';
import { FitBox } from '@/overlay/fitting/FitBox';
import { useInTurn } from '@/overlay/time/useInTurn';
import type { WidgetViewProps } from '@/overlay/widgetContract';
import { MetricCell } from './MetricCell';
import { metricValue, numberFormat } from './rules';
import { statsSettings } from './settings';
import { statsTheme } from './themes';
import { useFigures } from './useFigures';
import './stats.css';

/** The numbers of the stream: in a bar, as tiles or one after another. */
export default function Stats(view: WidgetViewProps) {
  const { widget } = view;
  const settings = useMemo(() => statsSettings(widget.settings), [widget.settings]);
  const { layout, metrics, window, carry, turnMs } = settings;
  const look = statsTheme(widget.settings);
  useFontLoad(look.font);
  const figures = useFigures(view, carry);
  const isCarousel = layout === 'carousel';
  // Hooks have to run on every render, so the other layouts call it too, with a count of 1; they
  // never use `turn`.
  const turn = useInTurn(isCarousel ? metrics.length : 1, turnMs);
  /** One at a time, the figures come in on a pane that stays. */
  const hasPanes = look.id === 'glass' && !isCarousel;
  const size = useMemo(() => designSizeOf(widget), [widget]);
  // The figures may come and go between renders, so this return has to stay below the last hook.
  if (!figures) return null;
  // A slice keeps `shown` a list in both cases: with `turn` at 2, the carousel gets a list of just
  // the third metric.
  const shown = (isCarousel ? metrics.slice(turn, turn + 1) : metrics).map(metric => ({
    metric,
    ...metricValue(metric, figures.stats, figures.sample, window, carry),
  }));
  // One series of two points or more is enough to set this for all cells alike. A bar never has
  // curves.
  const hasCurves = settings.spark && layout !== 'bar' && shown.some(({ series }) => series.length > 1);
  const format = numberFormat(settings.compact);
  // `--letters` is the length of the longest number as written, so "48,210" counts as 6, comma
  // included. `--columns` is 1 in a carousel, as only one reading is shown.
  const style = {
    '--font': catalogFontStack(look.font),
    '--letters': Math.max(...shown.map(({ value }) => format(value).length)),
    '--columns': layout === 'tiles' ? statsTileColumns(metrics.length) : shown.length,
  } as CSSProperties;
  // With panes, the outer box gives up `data-panel` and `data-glow-part`: React leaves out
  // attributes that are undefined.
  return (
    <FitBox size={size}>
      <div
        className="st"
        data-theme={look.id}
        data-layout={layout}
        data-panel={hasPanes ? undefined : 'own'}
        data-glow-part={hasPanes ? undefined : 'card'}
        style={style}
      >
        {(look.id === 'neon' || look.id === 'aurora') && <i className="st-light" />}
        <div className="st-cells">
          {shown.map(reading => (
            <MetricCell
              key={reading.metric}
              {...reading}
              settings={settings}
              look={look.id}
              isPane={hasPanes}
              hasCurve={hasCurves}
            />
          ))}
        </div>
        {isCarousel && metrics.length > 1 && (
          <div className="st-dots" data-noglow="" aria-hidden="true">
            {metrics.map((metric, index) => (
              <i key={metric} data-shown={index === turn ? '' : undefined} />
            ))}
          </div>
        )}
      </div>
    </FitBox>
  );
}
