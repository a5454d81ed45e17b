import { mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { app, type BrowserWindow, dialog, globalShortcut } from 'electron';
import { currentLanguage, translate } from '@/core/model/text/translate';
import { speak } from '@/host/language/speak';
import { systemClock } from '@/host/server/clock';
import type { RunningHost } from '@/host/server/host';
import { terminalLog } from '@/host/server/log';
import { readSettings, run } from '@/host/server/run';
import { isDashboard } from './addresses';
import { answerPages, notify, tellVisibility } from './bridge';
import { hostService } from './chatBot/hostService';
import { startChatBot } from './chatBot/startChatBot';
import { createWindow } from './createWindow';
import { followKeys } from './globalKeys';
import { load } from './load';
import { showLoadingCard } from './loadingCard';
import { offerSizes } from './menu';
import { systemSecretBox } from './secretBox';
import { startProblem } from './startProblem';
import { installAfterwards, installUpdate } from './updates/installUpdate';
import { updateSource } from './updates/source';
import { keepUpdated } from './updates/updates';
import { readWindowState, smallestWindow, type WindowState } from './windowState';

const firstLookMs = 30_000;
const lookEveryMs = 4 * 3_600_000;

async function start(): Promise<void> {
  const folder = join(readSettings().folder, 'window');
  mkdirSync(folder, { recursive: true });
  // The window's own things lie with the data that it shows, and so does the mark that it is open.
  app.setPath('userData', folder);
  if (!app.requestSingleInstanceLock()) return app.quit();
  // On Linux desktops with Wayland no other key works while another window is in front.
  app.commandLine.appendSwitch('enable-features', 'GlobalShortcutsPortal');
  await app.whenReady();

  const stateFile = join(folder, 'state.json');
  const state = readWindowState(textOf(stateFile));
  await speak(state.language);
  offerSizes();
  // The build puts the pages beside the application.
  const pages = join(app.getAppPath(), '..', 'pages');
  let address = '';
  const window = createWindow(state, join(pages, 'icon.png'), () => address);
  app.on('second-instance', () => bringForward(window));

  const card = showLoadingCard(window, join(pages, 'loading.html'));
  const host = await run({
    pages,
    secretBox: systemSecretBox(),
    onProgress: card.progress,
    open: where => {
      address = where;
    },
  });

  const updates = keepUpdated({
    source: updateSource(),
    version: app.getVersion(),
    folder: join(folder, 'updates'),
    onStatus: status => notify(window, 'update:status', status),
  });
  setTimeout(updates.checkQuietly, firstLookMs);
  setInterval(updates.checkQuietly, lookEveryMs);

  let installing = false;
  const remember = () => writeFileSync(stateFile, JSON.stringify(stateOf(window)));
  window.on('close', event => {
    if (installing) return;
    if (host && isOnAir(host) && !confirmsClosing(window)) event.preventDefault();
    else remember();
  });
  // Whoever shuts Windows down waits for nobody.
  window.on('session-end', () => host?.save());
  app.on('will-quit', event => {
    event.preventDefault();
    // The last things may take a while, and games want their keys back.
    globalShortcut.unregisterAll();
    void end(async () => {
      await host?.stop();
      if (!installing) await installAfterwards(updates);
    });
  });

  const bot = startChatBot({
    window,
    clock: host?.context.clock ?? systemClock(terminalLog()),
    onWrite: text => host?.context.road.expectOwn(text),
    onStatus: status => notify(window, 'bot:status', status),
  });
  host?.context.services.offer('chatBot', hostService(host.context, bot.bot));

  const holdKeys = followKeys(host, address);
  // A page that is loaded anew in the middle of the choice never says that it is over.
  window.webContents.on('did-finish-load', () => holdKeys(false));

  tellVisibility(window);
  answerPages({
    window,
    isDashboard: page => isDashboard(page, address),
    updates,
    bot,
    holdKeys,
    async installUpdate() {
      if (installing || !['downloading', 'ready'].includes(updates.status().state)) return;
      remember();
      installing = true;
      installing = await installUpdate({ window, updates, pages }).catch(() => false);
      if (installing) return app.quit();
      window.setMinimumSize(smallestWindow.width, smallestWindow.height);
      window.setBounds(readWindowState(textOf(stateFile)).bounds ?? smallestWindow);
      await load(window, address);
    },
  });

  await card.filled();
  // It may have been closed in the meantime.
  if (!window.isDestroyed()) await load(window, address);
}

function bringForward(window: BrowserWindow): void {
  if (window.isMinimized()) window.restore();
  window.show();
  window.focus();
}

/** Also while the connection to the live room is broken: the overlays are still on the stream. */
const isOnAir = ({ context }: RunningHost): boolean => context.services.find('room')?.onAir === true;

/** One slip of the mouse must not take everything off a running stream. */
function confirmsClosing(window: BrowserWindow): boolean {
  const [stay, close] = [0, 1];
  const choice = dialog.showMessageBoxSync(window, {
    type: 'warning',
    title: 'TAVRO',
    message: translate('לסגור את TAVRO באמצע השידור?'),
    detail: translate('ההתראות, הצלילים וכל מה ש-TAVRO מציג בשידור ייעלמו עד שתפתח אותו שוב.'),
    buttons: [translate('להישאר'), translate('לסגור')],
    defaultId: stay,
    cancelId: stay,
    noLink: true,
  });
  return choice === close;
}

const stateOf = (window: BrowserWindow): WindowState => ({
  bounds: window.getNormalBounds(),
  maximized: window.isMaximized(),
  language: currentLanguage().code,
});

function textOf(file: string): string {
  try {
    return readFileSync(file, 'utf8');
  } catch {
    return '';
  }
}

async function end(lastThings: () => Promise<void>): Promise<void> {
  await lastThings().catch(error => console.error(error));
  app.exit();
}

app.on('window-all-closed', () => app.quit());
start().catch(error => {
  dialog.showErrorBox('TAVRO', startProblem(error));
  app.exit(1);
});
