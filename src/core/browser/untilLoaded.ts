const retryMs = 2000;
/** A page that came back without what it lacked leaves the audience in peace for so long. */
const leastAgeMs = 60_000;

/**
 * For code that comes from the host, which may be restarting while pages stay open: tries until it succeeds. Older
 * browsers, OBS's among them, never ask again for a file that has failed once; there a page begins anew as soon as the
 * host answers.
 */
export async function untilLoaded<T>(load: () => Promise<T>): Promise<T> {
  let wasAway = false;
  let isBack = false;
  let hasCome = false;
  const lookForHost = async (isFirst: boolean) => {
    // By the time that the code was asked for: most browsers get it then.
    const wasBack = isBack;
    const isThere = await isHostThere();
    if (isThere && !isFirst && !hasCome && mayBeginAnew(wasBack)) location.reload();
    wasAway ||= !isThere;
    isBack = wasAway && isThere;
  };
  for (let isFirst = true; ; isFirst = false) {
    try {
      const code = await load();
      hasCome = true;
      return code;
    } catch (error) {
      if (isFirst) console.warn('failed to load, trying again', error);
      void lookForHost(isFirst);
      await new Promise(resolve => setTimeout(resolve, retryMs));
    }
  }
}

function mayBeginAnew(wasBack: boolean): boolean {
  // What the host lacks while it is there won't come with a new dashboard either.
  if (!document.documentElement.classList.contains('tavro-overlay')) return wasBack && !isSomebodyBusy();
  const [opened] = performance.getEntriesByType('navigation') as PerformanceNavigationTiming[];
  return opened?.type !== 'reload' || performance.now() > leastAgeMs;
}

/** Somebody is typing, or has a window open. */
const isSomebodyBusy = (): boolean =>
  document.querySelector(':is(input, textarea, select, [contenteditable]):focus, [aria-modal="true"]') !==
  null;

export const isHostThere = (): Promise<boolean> =>
  fetch('/api/language').then(
    ({ ok }) => ok,
    () => false,
  );
