import { isWidgetKind, type WidgetKind } from '@/core/model/widgets/widget';
import type { WidgetFeature } from '@/overlay/widgetContract';

// Each is two lines that tell where its view and its panel are: those are fetched when they are first shown.
const files = import.meta.glob<WidgetFeature>(['/src/widgets/*/kind.ts', '/src/games/*/kind.ts'], {
  import: 'default',
  eager: true,
});

const features = new Map<string, WidgetFeature>(
  Object.entries(files).map(([path, feature]) => [path.split('/').at(-2)!, feature]),
);

if (import.meta.env.DEV) {
  for (const kind of features.keys()) {
    // Its widgets could never be made, and nothing else would say why.
    if (!isWidgetKind(kind))
      console.error(`src/core/model/widgets/kinds/ has no row for the widget kind "${kind}"`);
  }
}

/** What a kind's folder says of itself; null for a kind without one. */
export async function loadWidgetFeature(kind: WidgetKind): Promise<WidgetFeature | null> {
  return features.get(kind) ?? null;
}
