import { isWidgetKind, type WidgetKind } from '@/core/model/widgets/widget';
import type { WidgetFeature } from '@/overlay/widgetContract';

type Loader = () => Promise<WidgetFeature>;

// Only the folders' names are known at first. A kind's code is fetched when a widget of that kind appears.
const files = import.meta.glob<WidgetFeature>(['/src/widgets/*/kind.ts', '/src/games/*/kind.ts'], {
  import: 'default',
});

const loaders = new Map<string, Loader>(
  Object.entries(files).map(([path, load]) => [path.split('/').at(-2)!, load]),
);

if (import.meta.env.DEV) {
  for (const kind of loaders.keys()) {
    // Its widgets could never be made, and nothing else would say why.
    if (!isWidgetKind(kind)) console.error(`src/core/model/widgets/widget.ts names no widget kind "${kind}"`);
  }
}

/** What a kind's folder says of itself; null for a kind without one. */
export async function loadWidgetFeature(kind: WidgetKind): Promise<WidgetFeature | null> {
  return (await loaders.get(kind)?.()) ?? null;
}
