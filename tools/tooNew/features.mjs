import { createRequire } from 'node:module';

/** What each browser knows since when, as MDN notes it. */
export const { api, css, javascript } = createRequire(import.meta.url)('@mdn/browser-compat-data');

const isKnown = (support, oldest) =>
  [support].flat().some(({ version_added: since, version_removed: until, flags }) => {
    if (!since || flags) return false;
    // "≤37" is how old versions are told that nobody has tried.
    return (
      Number.parseFloat(String(since).replace('≤', '')) <= Number(oldest) &&
      !(Number(until) <= Number(oldest))
    );
  });

/** Whether one of the browsers, such as `{ chrome: '103', safari: '15.4' }`, doesn't know a feature. */
export function isMissing(feature, oldest) {
  const support = feature?.__compat?.support;
  return (
    !!support &&
    Object.entries(oldest).some(
      ([browser, version]) => support[browser] && !isKnown(support[browser], version),
    )
  );
}
