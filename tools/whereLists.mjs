/**
 * For Vite: `:where(h1, h2)` becomes `:where(h1), :where(h2)`. A browser files its rules by class, kind or attribute, but
 * not by a list: those rules it tries on every element that it draws, which cost a third of the time for a page's styles.
 */
export const whereLists = {
  postcssPlugin: 'where-lists',
  Rule(rule) {
    const selectors = rule.selectors.flatMap(writeOut);
    if (selectors.length > rule.selectors.length) rule.selectors = selectors;
  },
};

/** Only a list of plain parts at the beginning of a selector; any other stays as it is. */
function writeOut(selector) {
  const [, list, rest] = /^:where\(([^(),]+(?:,[^(),]+)+)\)(.*)$/s.exec(selector) ?? [];
  return list ? list.split(',').map(part => `:where(${part.trim()})${rest}`) : [selector];
}
