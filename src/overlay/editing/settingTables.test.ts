// @vitest-environment happy-dom
import { expect, test } from 'vitest';
import type { Setting } from '@/core/model/widgets/settingTable';
import { isWidgetKind } from '@/core/model/widgets/widget';
import { defaultWidgetSettings } from '@/core/model/widgets/widgetDefaults';

/**
 * The globs give loaders, not modules: each file is imported only when its entry is called below.
 * Keys look like `/src/widgets/timer/settings.ts`, which splits into an empty part, `src`,
 * `widgets` and `timer`, so index 3 is the folder.
 */
const files = import.meta.glob<Record<string, unknown>>('/src/{widgets,games}/*/{settings,rules}.ts');

const isSetting = (value: unknown): value is Setting<unknown> =>
  typeof value === 'object' && value !== null && 'usual' in value && 'read' in value;

test('a new widget begins with what its table of settings has as usual, so that a reset changes nothing in it', async () => {
  const differing: string[] = [];
  let compared = 0;
  for (const [path, load] of Object.entries(files)) {
    const kind = path.split('/')[3]!;
    if (!isWidgetKind(kind)) continue;
    const first = defaultWidgetSettings(kind);
    for (const [key, setting] of Object.values(await load()).flatMap(table => Object.entries(table ?? {}))) {
      // Tables export more than settings, and some keys are not among the defaults; neither can be
      // compared.
      if (!isSetting(setting) || !(key in first)) continue;
      compared++;
      if (setting.read(first[key]) !== setting.usual) differing.push(`${kind}.${key}`);
    }
  }
  expect(differing).toEqual([]);
  // Without this, a glob that matches nothing would leave `differing` empty and the test would
  // pass.
  expect(compared).toBeGreaterThan(100);
});
