/**
 * What so many widgets share comes with all of them, and so does what two have in common if it is no longer than `light`
 * with all that it needs itself. Overlays have to be light; the dashboard loads all its pages sooner or later.
 */
const limits = {
  widgets: { often: 25, light: 500 },
  forms: { often: 5, light: 4000 },
};
/** Where pages begin: the phone's deck, then the others, which load their second part once they know their language. */
export const starts = [
  'deck/main',
  'dashboard/main',
  'overlay/main',
  'dashboard/startDashboard',
  'overlay/page/startOverlay',
];
/** How long a style sheet is isn't known yet. */
const styleSheet = 1500;

/**
 * For Vite: puts into one file what pages load together. By itself it makes one for each set of pages that share a few
 * lines, a hundred for the dashboard alone, and each costs browser and host more than all its lines.
 */
export function pageParts() {
  let parts = new Map();
  return {
    name: 'tavro:page-parts',
    apply: 'build',
    buildEnd() {
      parts = findParts([...this.getModuleIds()], id => this.getModuleInfo(id));
    },
    config: () => ({
      build: {
        rolldownOptions: {
          preserveEntrySignatures: false,
          output: {
            codeSplitting: {
              groups: [
                {
                  debugName: 'parts',
                  includeDependenciesRecursively: false,
                  name: id => parts.get(id) ?? null,
                },
              ],
            },
          },
        },
      },
    }),
  };
}

/** The file of each module; the bundler finds one for those that are missing. */
export function findParts(ids, infoOf) {
  const withImports = id => {
    const found = new Set([id]);
    for (const each of found) for (const imported of infoOf(each)?.importedIds ?? []) found.add(imported);
    return found;
  };
  const startIds = starts.map(start => ids.find(id => id.endsWith(`/src/${start}.tsx`)));
  const [deck, dashboardMain, overlayMain, dashboard, overlay] = startIds.map(withImports);

  const uses = { widgets: new Map(), forms: new Map() };
  for (const id of new Set(ids.flatMap(id => infoOf(id).dynamicallyImportedIds))) {
    if (startIds.includes(id)) continue;
    const modules = withImports(id);
    // Nothing that an audience sees is made with the dashboard's kit.
    const counts = uses[[...modules].some(each => each.includes('/src/core/kit/')) ? 'forms' : 'widgets'];
    for (const each of modules) counts.set(each, (counts.get(each) ?? 0) + 1);
  }
  const isShared = (kind, id) => {
    const { often, light } = limits[kind];
    const all = (uses.widgets.get(id) ?? 0) + (uses.forms.get(id) ?? 0);
    return uses[kind].get(id) >= often || (uses[kind].has(id) && all > 1 && weight(id) <= light);
  };
  const weight = id =>
    [...withImports(id)]
      .filter(each => !dashboard.has(each) && !overlay.has(each))
      .reduce((sum, each) => sum + (/\.css$/.test(each) ? styleSheet : (infoOf(each)?.code?.length ?? 0)), 0);

  // The first that fits. What a module imports stands in the same part or in one above, so that no two need each other.
  const partOf = id => {
    if (deck.has(id)) return dashboard.has(id) ? 'common' : null;
    // Apart from all others, which come after the page's language.
    if (dashboardMain.has(id) || overlayMain.has(id)) return startIds.includes(id) ? null : 'begin';
    if (dashboard.has(id)) return overlay.has(id) || uses.widgets.has(id) ? 'live' : 'dashboard';
    if (overlay.has(id) || (isShared('widgets', id) && isShared('forms', id))) return 'overlay';
    if (isShared('widgets', id)) return 'widgets';
    if (isShared('forms', id) && !uses.widgets.has(id)) return 'forms';
    return null;
  };
  return new Map(ids.map(id => [id, partOf(id)]));
}
