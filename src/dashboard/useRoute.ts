import { startTransition, useEffect, useEffectEvent, useState } from 'react';
import { flushSync } from 'react-dom';
import { isAway } from '@/core/desktop/desktop';
import { isRoute, type Route } from '@/core/routes';
import type { NavItem } from './navigation/navModel';

/** The switch doesn't wait longer than this for the browser to begin its animation. */
const longestWaitMs = 250;

export function readRoute(hash = location.hash): Route {
  const name = hash.startsWith('#/') ? hash.slice(2) : '';
  return isRoute(name) ? name : 'home';
}

export const openRoute = (route: Route): void => {
  location.hash = `#/${route}`;
};

/** The route that the address names. A change moves the page up or down, as the two stand in the sidebar. */
export function useRoute(order: readonly NavItem[]): Route {
  const [route, setRoute] = useState(() => readRoute());

  const follow = useEffectEvent(() => {
    const next = readRoute();
    const calm = matchMedia('(prefers-reduced-motion: reduce)').matches;
    if (!document.startViewTransition || isAway() || calm) {
      // Also back to the page still shown: another one may be on its way.
      startTransition(() => setRoute(next));
      return;
    }
    if (next === route) return;

    const placeOf = (wanted: Route) => order.findIndex(item => item.route === wanted);
    const root = document.documentElement;
    root.dataset.navDir = placeOf(next) < placeOf(route) ? 'up' : 'down';
    root.style.setProperty(
      '--page-scrolled',
      `${-(document.querySelector('.shell-main')?.scrollTop ?? 0)}px`,
    );
    let committed = false;
    const commit = () => {
      clearTimeout(late);
      if (committed) return;
      committed = true;
      // The address may have changed again since.
      flushSync(() => setRoute(readRoute()));
    };
    const late = setTimeout(() => {
      commit();
      // Until it has ended, the page hears no click: on a busy computer for many seconds.
      transition.skipTransition();
    }, longestWaitMs);
    const transition = document.startViewTransition(commit);
    // A transition that is skipped is no failure of ours: the page has changed all the same.
    for (const promise of [transition.ready, transition.finished, transition.updateCallbackDone])
      promise.catch(() => {});
  });

  useEffect(() => {
    window.addEventListener('hashchange', follow);
    return () => window.removeEventListener('hashchange', follow);
  }, []);

  return route;
}
