/*
 * Makes random module graphs from fixed seeds, lets `findParts` spread them over files, and
 * follows the imports between those files. A graph depends on its seed alone, so a failure comes
 * back with the same number.
 */
import { expect, test } from 'vitest';
import { findParts, starts } from './pageParts.mjs';

const laterOnes = ['widgets/w', 'pages/p'].flatMap(name =>
  Array.from({ length: 40 }, (_, one) => name + one),
);

/** Modules that import one another at random, though never in a circle: `core/kit/` for pages alone. */
function someModules(seed: number) {
  let state = seed;
  const chance = (below: number) => {
    // The product stays below 2 ** 53, so it is exact. A seed of 0 would stay 0 for good.
    state = (state * 48271) % 2147483647;
    return state % below;
  };
  const kit = Array.from({ length: 60 }, (_, one) => `core/kit/k${one}`);
  const shared = Array.from({ length: 200 }, (_, one) => `core/s${one}`);
  const some = (list: string[], most: number) =>
    Array.from({ length: chance(most) }, () => list[chance(list.length)]!);
  const imports = new Map<string, string[]>();
  // Taking only from what stands earlier in the list rules out circles. The first has nothing
  // before it, and a pick from an empty list would be undefined.
  const before = (list: string[], id: string) =>
    id === list[0] ? [] : some(list.slice(0, list.indexOf(id)), 3);
  for (const id of shared) imports.set(id, before(shared, id));
  for (const id of kit) imports.set(id, [...some(shared, 3), ...before(kit, id)]);
  // Each page gets `k0` for certain, because `findParts` counts a module among the forms only if
  // it reaches the kit; the random picks may be none at all.
  for (const id of [...starts, ...laterOnes])
    imports.set(id, [
      ...some(shared, 6),
      ...(/^(pages|dashboard\/start)/.test(id) ? ['core/kit/k0', ...some(kit, 6)] : []),
    ]);
  const path = (id: string) => `/tavro/src/${id}.tsx`;
  const modules = new Map(
    [...imports].map(([id, needed]) => [
      path(id),
      {
        importedIds: needed.map(path),
        dynamicallyImportedIds: id === 'overlay/main' ? [...starts.slice(3), ...laterOnes].map(path) : [],
        code: ' '.repeat(chance(2000)),
      },
    ]),
  );
  return modules;
}

test.each([1, 2, 3, 4, 5])(
  'no two files need each other, and no widget needs one of the dashboard (%i)',
  seed => {
    const modules = someModules(seed);
    const reach = (first: string) => {
      const found = new Set([first]);
      // A Set also visits what is added during the loop, so this follows imports to their end.
      for (const id of found) for (const next of modules.get(id)!.importedIds) found.add(next);
      return found;
    };
    const parts = findParts([...modules.keys()], id => modules.get(id)!);
    const users = (id: string) =>
      [...starts, ...laterOnes].filter(one => reach(`/tavro/src/${one}.tsx`).has(id)).join();
    // Where no part is named, the bundler makes a file for what the same pages load.
    const fileOf = new Map([...modules.keys()].map(id => [id, parts.get(id) ?? users(id)]));
    const needs = new Map<string, Set<string>>();
    for (const [id, { importedIds }] of modules)
      for (const next of importedIds) {
        const [file, other] = [fileOf.get(id)!, fileOf.get(next)!];
        // Imports within one file don't count, since only files can end up waiting for each other.
        if (file !== other) needs.set(file, (needs.get(file) ?? new Set()).add(other));
      }
    // Begins with what the file needs, not with the file itself, so it finds the file only where a
    // circle leads back: if a needs b and b needs a, the answer for a holds a.
    const allNeeds = (file: string) => {
      const found = new Set(needs.get(file));
      for (const each of found) for (const next of needs.get(each) ?? []) found.add(next);
      return found;
    };
    for (const file of needs.keys()) expect(allNeeds(file), file).not.toContain(file);
    for (const id of laterOnes.filter(one => one.startsWith('widgets'))) {
      const file = fileOf.get(`/tavro/src/${id}.tsx`)!;
      expect([...allNeeds(file)].filter(each => ['dashboard', 'forms'].includes(each))).toEqual([]);
    }
    // Without a part for forms in the graph, the check above would pass without having tested
    // much.
    expect(new Set(parts.values())).toContain('forms');
  },
);
