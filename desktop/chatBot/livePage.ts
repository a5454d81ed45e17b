import type { BrowserWindow, Session } from 'electron';
import type { Clock } from '@/host/contract';
import { load } from '../load';
import type { WriteAnswer } from './chatBot';
import type { ChatMessage } from './queue';
import { commentScript, livePath, pageAnswers, puzzleScript, stillScript } from './tiktokPage';
import { tiktokWindow } from './tiktokWindow';

/** A reminder every few minutes must not keep a live page running in between. */
const idleMs = 60_000;
const longestTryMs = 60_000;
const lookEveryMs = 1000;

interface LivePageParts {
  session: Session;
  clock: Clock;
  /** Where TikTok's pages are. */
  site: string;
  /** The streamer has solved the puzzle that stood in the way. */
  onSolved: () => void;
}

export interface LivePage {
  write(message: ChatMessage): Promise<WriteAnswer>;
  close(): void;
}

/**
 * The live room as a viewer's browser has it, in a window that nobody sees. Only when TikTok wants to know whether a
 * person sits there it comes up, until the puzzle is solved.
 */
export function openLivePage({ session, clock, site, onSolved }: LivePageParts): LivePage {
  let window: BrowserWindow | null = null;
  let room = '';
  /** The streamer has closed the puzzle: it comes back when asked for, not in the middle of the stream. */
  let declined = false;
  let stopTimer: (() => void) | undefined;
  /** Ends the try that is going on: what runs in a page that is closed never answers. */
  let giveUp = () => {};

  function close(): void {
    stopTimer?.();
    giveUp();
    const closing = window;
    window = null;
    if (closing && !closing.isDestroyed()) closing.destroy();
  }

  async function open(username: string): Promise<BrowserWindow> {
    if (window) return window;
    const opened = tiktokWindow(session, { show: false });
    window = opened;
    room = username;
    opened.webContents.setWindowOpenHandler(() => ({ action: 'deny' }));
    // Only somebody's hand sends this; `destroy` doesn't.
    opened.on('close', () => {
      declined = true;
    });
    opened.on('closed', () => {
      if (window === opened) close();
    });
    await load(opened, new URL(livePath(username), site).href);
    await opened.webContents.executeJavaScript(stillScript);
    return opened;
  }

  function closeLater(): void {
    stopTimer = clock.after(idleMs, close);
  }

  function showPuzzle(shown: BrowserWindow): void {
    // Without taking the keyboard away from the game that is being played.
    if (!shown.isVisible()) shown.showInactive();
    stopTimer = clock.every(lookEveryMs, async () => {
      const isThere = await shown.webContents.executeJavaScript(puzzleScript).catch(() => true);
      if (isThere || window !== shown || !shown.isVisible()) return;
      stopTimer?.();
      shown.hide();
      closeLater();
      onSolved();
    });
  }

  async function attempt({ text, room, byHand }: ChatMessage): Promise<WriteAnswer> {
    if (byHand) declined = false;
    const page = await open(room);
    const answer: unknown = await page.webContents.executeJavaScript(commentScript(text));
    return pageAnswers.find(known => known === answer) ?? 'noField';
  }

  return {
    close,
    async write(message) {
      stopTimer?.();
      if (room !== message.room) close();
      const givenUp = new Promise<WriteAnswer>(resolve => {
        giveUp = () => resolve('unreachable');
      });
      stopTimer = clock.after(longestTryMs, giveUp);
      const answer = await Promise.race([attempt(message).catch(() => 'unreachable' as const), givenUp]);
      stopTimer();
      if (window && answer === 'written') {
        window.hide();
        closeLater();
      } else if (window && answer === 'asked' && !declined) {
        showPuzzle(window);
      } else {
        // The next try begins with a fresh page.
        close();
      }
      return answer;
    },
  };
}
