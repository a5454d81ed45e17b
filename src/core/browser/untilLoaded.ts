const retryMs = 2000;
/** A page that came back without what it lacked leaves the audience in peace for so long. */
const leastAgeMs = 60_000;

/**
 * For code that comes from the host, which may be restarting while pages stay open: tries until it succeeds. Many
 * browsers, OBS's among them, never ask again for a file that has failed once; there an overlay begins anew as soon as
 * the host answers.
 */
export async function untilLoaded<T>(load: () => Promise<T>): Promise<T> {
  for (let isFirst = true; ; isFirst = false) {
    try {
      return await load();
    } catch (error) {
      if (isFirst) console.warn('failed to load, trying again', error);
      else if (mayBeginAnew() && (await isHostThere())) location.reload();
      await new Promise(resolve => setTimeout(resolve, retryMs));
    }
  }
}

/** On the dashboard somebody may be typing. */
function mayBeginAnew(): boolean {
  if (!document.documentElement.classList.contains('tavro-overlay')) return false;
  const [opened] = performance.getEntriesByType('navigation') as PerformanceNavigationTiming[];
  return opened?.type !== 'reload' || performance.now() > leastAgeMs;
}

export const isHostThere = (): Promise<boolean> =>
  fetch('/api/language').then(
    ({ ok }) => ok,
    () => false,
  );
