import { type BrowserWindow, clipboard, dialog, ipcMain } from 'electron';
import type { BotRequests } from './chatBot/startChatBot';
import type { Updates } from './updates/updates';

type Request =
  | 'desktop:copy'
  | 'desktop:pickFolder'
  | 'desktop:protect'
  | 'desktop:holdKeys'
  | 'update:status'
  | 'update:check'
  | 'update:install'
  | 'bot:status'
  | 'bot:login'
  | 'bot:logout'
  | 'bot:test';

export type Notice = 'desktop:visible' | 'update:status' | 'bot:status';

interface BridgeParts {
  window: BrowserWindow;
  /** Whether a page is the dashboard: nobody else in the window is answered. */
  isDashboard: (address: string) => boolean;
  updates: Updates;
  installUpdate: () => Promise<void>;
  bot: BotRequests;
  holdKeys: (hold: boolean) => void;
}

/** The window's side of the bridge that `preload.cjs` puts on its pages. Answers how to tell them of updates. */
export function answerPages({
  window,
  isDashboard,
  updates,
  installUpdate,
  bot,
  holdKeys,
}: BridgeParts): void {
  const answer = (channel: Request, handler: (...values: unknown[]) => unknown) => {
    ipcMain.handle(channel, ({ sender, senderFrame }, ...values) => {
      const ours = sender === window.webContents && senderFrame?.parent === null;
      if (!ours || !isDashboard(senderFrame.url)) throw new Error('Only the dashboard is answered');
      return handler(...values);
    });
  };

  answer('desktop:copy', text => {
    if (typeof text !== 'string') return false;
    clipboard.writeText(text);
    return true;
  });
  answer('desktop:pickFolder', async () => {
    const { canceled, filePaths } = await dialog.showOpenDialog(window, { properties: ['openDirectory'] });
    return canceled ? null : (filePaths[0] ?? null);
  });
  answer('desktop:protect', on => window.setContentProtection(on === true));
  answer('desktop:holdKeys', hold => holdKeys(hold === true));
  answer('update:status', updates.status);
  answer('update:check', updates.check);
  answer('update:install', installUpdate);
  answer('bot:status', bot.status);
  answer('bot:login', bot.login);
  answer('bot:logout', bot.logout);
  answer('bot:test', bot.test);
}

/** Tells the page whether anybody can see it: it can't know, as the window lets it run on while hidden. */
export function tellVisibility(window: BrowserWindow): void {
  const tell = () => notify(window, 'desktop:visible', window.isVisible() && !window.isMinimized());
  window.on('show', tell);
  window.on('hide', tell);
  window.on('minimize', tell);
  window.on('restore', tell);
  window.webContents.on('did-finish-load', tell);
}

export function notify(window: BrowserWindow, notice: Notice, value: unknown): void {
  if (!window.isDestroyed()) window.webContents.send(notice, value);
}
