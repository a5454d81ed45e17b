import { type ComponentType, memo } from 'react';
import { isRoute, pageInputs, type Route } from '@/core/routes';
import { type DashboardPageProps, pageFolder } from '../pageContract';

/** The code of the pages, fetched on first use. */

type Page = ComponentType<Partial<DashboardPageProps>>;

const files = import.meta.glob<{ default: Page }>('../../pages/*/page.tsx');

const loaded = new Map<string, Page>();

/** The page when its code is here, so that it can be drawn at once. */
export const loadedPage = (route: Route): Page | undefined => loaded.get(pageFolder(route));

const coming = new Map<string, Promise<void>>();

/** All who ask for a page get the same one: made twice, it would be built anew and lose what was typed meanwhile. */
export function loadPage(route: Route): Promise<void> {
  const folder = pageFolder(route);
  const known = coming.get(folder);
  if (known) return known;
  const page = fetchPage(folder);
  coming.set(folder, page);
  // One that didn't come is asked for again.
  page.catch(() => coming.delete(folder));
  return page;
}

async function fetchPage(folder: string): Promise<void> {
  const { default: page } = await files[`../../pages/${folder}/page.tsx`]!();
  // Drawn again only when something changes that it was given.
  loaded.set(folder, memo(page, folder === 'games' ? sameGames : undefined));
}

/** The panel for help, which opens over any page. */
export const loadSupport = () => import('@/pages/support/panel');

/** A page whose code isn't here yet; none once all are. */
export const pageToFetch = (): Route | undefined =>
  Object.keys(pageInputs).find(route => isRoute(route) && !loadedPage(route)) as Route | undefined;

/** The games page is large and shows nothing of the live state but the games. */
const sameGames = (old: Partial<DashboardPageProps>, next: Partial<DashboardPageProps>): boolean =>
  old.data === next.data && old.live?.games === next.live?.games;
