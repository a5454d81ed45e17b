import { type ComponentType, useEffect, useReducer } from 'react';
import { untilLoaded } from '@/core/browser/untilLoaded';
import type { WidgetKind } from '@/core/model/widgets/widget';
import type { WidgetViewProps } from '@/overlay/widgetContract';
import { loadWidgetFeature } from './widgetFeatures';

type View = ComponentType<WidgetViewProps>;

/** The views whose code has arrived; null for kinds of a newer version. */
const views = new Map<WidgetKind, View | null>();
const loading = new Map<WidgetKind, Promise<void>>();

async function load(kind: WidgetKind): Promise<void> {
  const view = await untilLoaded(async () => (await loadWidgetFeature(kind))?.view());
  views.set(kind, view?.default ?? null);
}

/** Has the view of a kind come, for whoever wants to draw it only then. */
export function fetchWidgetView(kind: WidgetKind): Promise<void> {
  const known = loading.get(kind) ?? load(kind);
  loading.set(kind, known);
  return known;
}

/** The view of a kind: undefined until its code is there, and at once for every later widget of the kind. */
export function useWidgetComponent(kind: WidgetKind): View | null | undefined {
  const [, redraw] = useReducer((count: number) => count + 1, 0);
  const view = views.get(kind);
  const missing = view === undefined;
  useEffect(() => {
    if (!missing) return;
    let gone = false;
    void fetchWidgetView(kind).then(() => {
      if (!gone) redraw();
    });
    return () => {
      gone = true;
    };
  }, [kind, missing]);
  return view;
}
