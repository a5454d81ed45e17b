import { act, type ComponentType } from 'react';
import { createRoot } from 'react-dom/client';
import { onTestFinished } from 'vitest';
import { initialLiveState } from '@/core/live/liveState';
import { emptyLiveStats, type StatsRecord } from '@/core/model/live/stats';
import { newWidget } from '@/core/model/widgets/newWidget';
import type { WidgetKind, WidgetSettings } from '@/core/model/widgets/widget';
import { resolveGlow } from '@/overlay/looks';
import type { WidgetViewProps } from '@/overlay/widgetContract';

// React then waits for what a test does.
Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: true });

interface Shown extends Partial<Omit<WidgetViewProps, 'widget' | 'stats'>> {
  /** In place of those of a new widget. */
  settings?: WidgetSettings;
  /** What differs from the figures of a stream on which nothing has happened. */
  stats?: Partial<StatsRecord>;
}

/**
 * Shows a widget's view until the test is over, on air unless `preview` is set.
 *
 *     const view = hostView(GiftersCard, 'gifters', { stats: { topGifters } });
 *     view.show({ settings: { count: 5 } });
 *     expect(view.page.textContent).toContain('נועה');
 */
export function hostView(View: ComponentType<WidgetViewProps>, kind: WidgetKind, first: Shown = {}) {
  const page = document.body.appendChild(document.createElement('main'));
  const root = createRoot(page);
  onTestFinished(() => {
    act(() => root.unmount());
    page.remove();
  });

  let shown: Shown = {};
  /** What isn't given stays as it was. */
  const show = (change: Shown) => {
    shown = { ...shown, ...change };
    const { settings, stats, ...live } = shown;
    const widget = { ...newWidget(kind), ...(settings && { settings }) };
    const props = {
      preview: false,
      sample: false,
      accent: '#ff2d55',
      glow: resolveGlow(widget),
      games: initialLiveState.games,
      music: initialLiveState.music,
      feed: [],
      alert: null,
      vip: null,
      action: null,
      onVipDone: () => {},
      onActionDone: () => {},
      wheelSegments: [],
      automations: [],
      ...live,
      widget,
      stats: { ...emptyLiveStats, ...stats },
    };
    act(() => root.render(<View {...props} />));
  };
  show(first);
  return { page, show };
}
