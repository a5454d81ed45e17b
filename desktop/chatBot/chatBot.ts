import type { Clock } from '@/host/contract';
import {
  afterFailure,
  afterWriting,
  type ChatMessage,
  chatLine,
  emptyQueue,
  withMessage,
  withoutOld,
} from './queue';
import type { PageAnswer } from './tiktokPage';

/** What the dashboard is told; it translates the message. */
export interface BotStatus {
  loggedIn: boolean;
  sending: boolean;
  queued: number;
  message: string;
}

export type WriteAnswer = PageAnswer | 'unreachable';

const problems: Readonly<Record<WriteAnswer, string>> = {
  written: '',
  asked:
    'TikTok מבקש לוודא שאתה לא רובוט. פתור את הבדיקה בחלון של TikTok והבוט ימשיך. אם סגרת אותו, שלח הודעת בדיקה והוא ייפתח שוב.',
  noField: 'הבוט לא מצא איפה לכתוב בצ׳אט של השידור. בדוק שהשידור פעיל ושהחשבון של הבוט יכול לכתוב בו.',
  refused: 'TikTok לא קיבל את ההודעה של הבוט. הבוט ינסה שוב בעוד רגע.',
  unreachable: 'הבוט לא הצליח לפתוח את TikTok. בדוק את החיבור לאינטרנט.',
};
const signedOutByTikTok = 'TikTok ניתק את החשבון של הבוט. התחבר שוב כדי שהבוט ימשיך לכתוב.';

interface BotParts {
  clock: Clock;
  /** Writes into a live room's chat. */
  write: (message: ChatMessage) => Promise<WriteAnswer>;
  onStatus: (status: BotStatus) => void;
}

export interface ChatBot {
  readonly status: BotStatus;
  /** Puts a message on its way; false when there is nothing to write, or nobody to write it. */
  say(text: string, room: string, byHand?: boolean): boolean;
  signedIn(): void;
  /** Nothing that still waits is ever written. */
  signedOut(by: 'streamer' | 'tiktok'): void;
  /** The streamer has solved TikTok's puzzle. */
  solved(): void;
  /** TikTok's page for signing in could not be opened. */
  unreachable(): void;
}

/** Writes one message after the other, and never in a hurry. */
export function runChatBot({ clock, write, onStatus }: BotParts): ChatBot {
  let queue = emptyQueue;
  let loggedIn = false;
  let message = '';
  let writing = false;
  let stopWaiting: (() => void) | undefined;
  let status: BotStatus = { loggedIn: false, sending: false, queued: 0, message: '' };

  function tell(): void {
    const queued = queue.waiting.length;
    const next = { loggedIn, sending: queued > 0 && !message, queued, message };
    if (JSON.stringify(next) === JSON.stringify(status)) return;
    status = next;
    onStatus(status);
  }

  function goOn(): void {
    stopWaiting?.();
    stopWaiting = undefined;
    if (!writing) {
      const now = clock.now();
      queue = withoutOld(queue, now);
      const [next] = queue.waiting;
      if (next && queue.notBefore > now) stopWaiting = clock.after(queue.notBefore - now, goOn);
      else if (next) void attempt(next);
    }
    tell();
  }

  async function attempt(next: ChatMessage): Promise<void> {
    writing = true;
    const answer = await write(next).catch(() => 'unreachable' as const);
    writing = false;
    // What went wrong for an account that has left is nobody's concern.
    if (loggedIn) {
      const now = clock.now();
      queue = answer === 'written' ? afterWriting(queue, next, now) : afterFailure(queue, now);
      message = problems[answer];
    }
    goOn();
  }

  return {
    get status() {
      return status;
    },
    say(text, room, byHand = false) {
      const line = chatLine(text);
      if (!line || !loggedIn) return false;
      queue = withMessage(queue, { text: line, room, at: clock.now(), byHand });
      goOn();
      return true;
    },
    signedIn() {
      if (loggedIn) return;
      loggedIn = true;
      message = '';
      tell();
    },
    signedOut(by) {
      if (!loggedIn) return;
      loggedIn = false;
      queue = emptyQueue;
      message = by === 'tiktok' ? signedOutByTikTok : '';
      goOn();
    },
    solved() {
      queue = { ...queue, notBefore: clock.now(), failures: 0 };
      message = '';
      goOn();
    },
    unreachable() {
      message = problems.unreachable;
      tell();
    },
  };
}
