import type { LiveClient } from '@/core/live/liveClient';
import type { AppData } from '@/core/model/data/appData';
import type { CloudRecord, LiveState } from '@/core/model/live/live';
import type { pageInputs, Route } from '@/core/routes';

/**
 * A page of the dashboard is a folder: `src/pages/<route>/page.tsx` exports the page as its default, and that alone
 * puts it behind its address `#/<route>`.
 *
 *     export default function Settings({ data, client, onAir }: PageProps<'settings'>) {
 *       return <div className="page">…</div>;
 *     }
 *
 * The root element has the class `page`: it is what moves when the streamer changes pages.
 */
export interface DashboardPageProps {
  /** The whole live state, a new record with every change: a page that takes it is drawn several times a second. */
  live: LiveState;
  /** The same record as `live.data`, never null here. */
  data: AppData;
  /** For listening to messages and for `patchData`; pages open no connection of their own. */
  client: LiveClient;
  cloud: CloudRecord | null;
  /** How many full-screen overlays are open, portrait and landscape together. */
  presence: number;
  /** Connected to a live room, or about to be. */
  onAir: boolean;
  doc: 'terms' | 'privacy';
}

export type PageProps<R extends Route> = Pick<DashboardPageProps, (typeof pageInputs)[R][number]>;

/** Both legal documents are one page, `src/pages/legal/`. */
export const pageFolder = (route: Route): string =>
  route === 'terms' || route === 'privacy' ? 'legal' : route;

/** The support panel isn't a page: `src/pages/support/panel.tsx` exports it, and it opens over any page. */
export interface SupportPanelProps {
  onClose: () => void;
  /** From the maker's configuration; empty when there is none. */
  supportEmail: string;
  /** The page that the streamer comes from. */
  screen: Route;
  tab: 'chat' | 'mine';
}
