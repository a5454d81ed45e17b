/*
 * Lays the sidebar, the bar and the windows around the page of the current route. The layout in
 * the live configuration becomes the navigation model, the route is found among its entries, and
 * the route then chooses the page and the document's title. Whether the palette and the support
 * panel are open is held here, because the parts that open them are not the parts that draw them.
 */
import { lazy, Suspense, useEffect, useLayoutEffect, useMemo, useRef, useState } from 'react';
import { untilLoaded } from '@/core/browser/untilLoaded';
import { ConfirmHost } from '@/core/kit/windows/ConfirmHost';
import { Toaster } from '@/core/kit/windows/Toaster';
import { isDesktopWindow } from '@/core/live/dashboardHello';
import { type LiveClient, useLive } from '@/core/live/liveClient';
import { useSupportInbox } from '@/core/support/supportInbox';
import './AppShell.css';
import { buildNavModel } from './navigation/navModel';
import { Sidebar } from './navigation/Sidebar';
import { NoticeCenter } from './notices/NoticeCenter';
import { PageOutlet } from './pages/PageOutlet';
import { loadSupport } from './pages/pageCode';
import { HiddenYouTubePlayer } from './pagewide/HiddenYouTubePlayer';
import { CommandPalette } from './palette/CommandPalette';
import { buildCommands } from './palette/commands';
import { TopBar } from './topbar/TopBar';
import { useFrameKeys } from './useFrameKeys';
import { useFrameMessages } from './useFrameMessages';
import { usePagePrefetch } from './usePagePrefetch';
import { useRoute } from './useRoute';

/**
 * React keeps the outcome of a lazy load, a failure too, and would throw it at every later render.
 * `untilLoaded` answers only with success, so a host that is away merely delays the panel. The
 * load begins when the panel is first drawn.
 */
const SupportPanel = lazy(() => untilLoaded(loadSupport));

/** The dashboard's frame: sidebar and bar around the page that the address names. */
export function AppShell({ client }: { client: LiveClient }) {
  // Every new configuration is another record, but the navigation changes only with what it says.
  const layout = JSON.stringify(useLive(client, state => state.cloud?.config.layout) ?? null);
  // Compared as text, so an equal layout in a new record keeps the same `nav`, and with it the
  // memo and the effect that depend on it. Without a layout the text is `null`, which parses to
  // null and gives the usual navigation.
  const nav = useMemo(() => buildNavModel(JSON.parse(layout)), [layout]);
  // Built once, at the first render, and needed only for titles: a layout may hide a screen whose
  // address still opens.
  const [usualNav] = useState(() => buildNavModel(null));
  const route = useRoute(nav.all);
  const data = useLive(client, state => state.data);
  const ready = data !== null;
  const [paletteOpen, setPaletteOpen] = useState(false);
  const [supportOpen, setSupportOpen] = useState(false);
  const supportEmail = useLive(client, state => state.cloud?.config.texts.supportEmail ?? '');
  const { unseen } = useSupportInbox();
  // The list is empty while the palette is closed, so new data costs nothing then; opening it
  // builds the commands from the current data.
  const commands = useMemo(() => (paletteOpen ? buildCommands(nav, data) : []), [paletteOpen, nav, data]);

  useFrameMessages(client);
  usePagePrefetch(ready);

  useEffect(() => {
    // The layout's entries come first, so a label it has renamed wins over the usual one. A route
    // that is in neither list gets the plain title.
    const entry = [...nav.all, ...usualNav.all].find(item => item.route === route);
    document.title = entry ? `${entry.label} · TAVRO` : 'TAVRO';
  }, [route, nav, usualNav]);

  useFrameKeys(paletteOpen, setPaletteOpen);

  const main = useRef<HTMLElement>(null);
  // Every page begins at its top, and has the keyboard: Page Down scrolls it, and Tab goes to what is on it. A window
  // over the page keeps the keyboard.
  // biome-ignore lint/correctness/useExhaustiveDependencies: with every page
  useLayoutEffect(() => {
    main.current!.scrollTop = 0;
    // `tabIndex={-1}` on `main` is what lets it take the focus, and `preventScroll` keeps the
    // browser from scrolling to it.
    if (!document.activeElement?.closest('[aria-modal="true"]')) main.current!.focus({ preventScroll: true });
  }, [route]);

  return (
    <>
      <div className="shell">
        <Sidebar
          groups={nav.groups}
          route={route}
          automations={data?.automations.length ?? 0}
          vips={data?.vips.length ?? 0}
          ready={ready}
          supportOpen={supportOpen}
          onSupport={() => setSupportOpen(open => !open)}
        />
        <TopBar client={client} onSearch={() => setPaletteOpen(true)} />
        <main ref={main} className="shell-main" tabIndex={-1}>
          <NoticeCenter client={client} route={route} />
          <PageOutlet route={route} client={client} />
        </main>
      </div>
      {supportOpen && (
        <Suspense>
          <SupportPanel
            onClose={() => setSupportOpen(false)}
            supportEmail={supportEmail}
            screen={route}
            tab={unseen ? 'mine' : 'chat'}
          />
        </Suspense>
      )}
      {paletteOpen && <CommandPalette commands={commands} onClose={() => setPaletteOpen(false)} />}
      {ready && isDesktopWindow() && <HiddenYouTubePlayer client={client} />}
      <Toaster />
      <ConfirmHost />
    </>
  );
}
