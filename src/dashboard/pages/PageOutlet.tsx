import { Component, type ReactNode, Suspense, useEffect, useState } from 'react';
import { isHostThere } from '@/core/browser/untilLoaded';
import { useJumpTarget } from '@/core/links/jumpTarget';
import type { LiveClient } from '@/core/live/liveClient';
import { useCalmLive } from '@/core/live/useCalmLive';
import type { AppData } from '@/core/model/data/appData';
import type { LiveState } from '@/core/model/live/live';
import { pageInputs, type Route } from '@/core/routes';
import { forgetAllUnsaved } from '@/core/saving/unsaved';
import type { DashboardPageProps } from '../pageContract';
import { PageFailure } from './PageFailure';
import { PageSkeleton } from './PageSkeleton';
import { loadedPage, loadPage } from './pageCode';

interface PageOutletProps {
  route: Route;
  client: LiveClient;
}

/** The page of the route, given what it asks for. */
export function PageOutlet({ route, client }: PageOutletProps) {
  const live = useCalmLive(client, state => state);
  if (!live.data) return <PageSkeleton />;
  return (
    <PageBoundary key={route}>
      <Suspense fallback={<PageSkeleton />}>
        <LoadedPage route={route} inputs={chooseInputs(route, client, live, live.data)} />
      </Suspense>
    </PageBoundary>
  );
}

function chooseInputs(
  route: Route,
  client: LiveClient,
  live: LiveState,
  data: AppData,
): Partial<DashboardPageProps> {
  const all: DashboardPageProps = {
    live,
    data,
    client,
    cloud: live.cloud,
    presence: live.presence.portrait + live.presence.landscape,
    onAir: live.conn.status === 'connected' || live.conn.status === 'connecting',
    doc: route === 'terms' ? 'terms' : 'privacy',
  };
  return Object.fromEntries(pageInputs[route].map(name => [name, all[name]]));
}

function LoadedPage({ route, inputs }: { route: Route; inputs: Partial<DashboardPageProps> }) {
  const [, setLoad] = useState<'done' | undefined>();
  const [failure, setFailure] = useState<{ error: unknown }>();
  const Page = loadedPage(route);

  useEffect(() => {
    if (Page) return;
    let left = false;
    loadPage(route).then(
      () => left || setLoad('done'),
      error => left || setFailure({ error }),
    );
    return () => {
      left = true;
    };
  }, [Page, route]);

  if (failure) throw new NotLoaded('', { cause: failure.error });
  if (!Page) return <PageSkeleton />;
  return (
    <>
      <Page {...inputs} />
      <JumpTarget />
    </>
  );
}

/** Drawn with the page, so that it looks for the target on what is there. */
function JumpTarget() {
  useJumpTarget();
  return null;
}

/** The code of a page didn't come. */
class NotLoaded extends Error {}

/** A page that can't be loaded or drawn leaves everything around it in working order. */
class PageBoundary extends Component<{ children: ReactNode }, { failed: boolean }> {
  override state = { failed: false };

  private failures = 0;
  private missed = 0;

  static getDerivedStateFromError = () => ({ failed: true });

  override componentDidCatch(error: unknown) {
    // Older browsers, such as that of docks in OBS, never ask again for a file that has failed once.
    if (error instanceof NotLoaded) {
      if (++this.missed > 1) void isHostThere().then(there => there && location.reload());
    }
    // What the page may stumble over again and again is what was kept of its forms.
    else if (++this.failures > 1) forgetAllUnsaved();
  }

  override render() {
    if (!this.state.failed) return this.props.children;
    return <PageFailure onRetry={() => this.setState({ failed: false })} />;
  }
}
