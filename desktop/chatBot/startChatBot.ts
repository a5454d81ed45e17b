/*
 * Puts the chat bot together: the queue decides when to write, the live page does the writing, and
 * the account tells whether anybody is signed in. Page and account share one browser session, so
 * signing in through one opens the chat to the other. Changes of the sign-in cookie reach the bot
 * through look, while the dashboard's requests come in through the returned functions.
 */
import { type BrowserWindow, session as sessions } from 'electron';
import { isUsername, normalizeUsername } from '@/core/model/viewers/username';
import { standInFrom } from '@/host/connection/standIn';
import type { Clock } from '@/host/contract';
import { tiktokAccount } from './account';
import { type BotStatus, type ChatBot, runChatBot } from './chatBot';
import { openLivePage } from './livePage';

interface ChatBotParts {
  window: BrowserWindow;
  clock: Clock;
  /** Called before each try to write something into the chat. */
  onWrite: (text: string) => void;
  onStatus: (status: BotStatus) => void;
}

/** What the dashboard can ask for. */
export interface BotRequests {
  status: () => BotStatus;
  login: () => Promise<boolean>;
  logout: () => Promise<void>;
  test: (text: unknown, username: unknown) => boolean;
}

export function startChatBot({
  window,
  clock,
  onWrite,
  onStatus,
}: ChatBotParts): BotRequests & { bot: ChatBot } {
  const site = standInFrom(process.env) ?? 'https://www.tiktok.com';
  // The persist prefix makes Electron keep this session on disk, so a sign-in outlasts a restart,
  // apart from the dashboard's own session.
  const session = sessions.fromPartition('persist:chat-bot');
  session.setPermissionRequestHandler((_page, _right, answer) => answer(false));
  session.on('will-download', event => event.preventDefault());

  // The bot is declared only below; this works because the callback runs later, from a timer.
  const page = openLivePage({ session, clock, site, onSolved: () => bot.solved() });
  const bot = runChatBot({
    clock,
    write(message) {
      onWrite(message.text);
      return page.write(message);
    },
    onStatus,
  });
  const account = tiktokAccount(session, site);
  const look = async () => {
    if (await account.isSignedIn()) bot.signedIn();
    else bot.signedOut('tiktok');
  };
  account.onChange(look);
  // The listener hears only changes, so an account kept from last time has to be looked up once.
  void look();

  // The application ends with its last window, and these may be hidden.
  window.on('closed', () => {
    page.close();
    account.close();
  });

  return {
    bot,
    status: () => bot.status,
    async login() {
      try {
        const isSignedIn = await account.signIn(window);
        // The cookie listener may have said so already; a second call does nothing.
        if (isSignedIn) bot.signedIn();
        return isSignedIn;
      } catch {
        bot.unreachable();
        return false;
      }
    },
    async logout() {
      // Comes before the cookies go: the look they set off then finds the bot signed out, and
      // doesn't blame TikTok.
      bot.signedOut('streamer');
      page.close();
      // Should it fail, the status has to say that the account is still there.
      await account.signOut().finally(look);
    },
    // The values come from a page, so their types are checked here.
    test(text, username) {
      if (typeof text !== 'string' || typeof username !== 'string') return false;
      const room = normalizeUsername(username);
      return isUsername(room) && bot.say(text, room, true);
    },
  };
}
