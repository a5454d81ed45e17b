/**
 * YouTube's player in a frame of its own address, spoken to by messages in the form of its player interface. None of
 * YouTube's code runs in the dashboard, so none of it can reach the bridge to the desktop.
 */

const origin = 'https://www.youtube.com';

/** How often the frame is greeted until it answers: it starts to listen some time after it has loaded. */
const greetMs = 250;
/** Where YouTube couldn't be reached, the frame would stay empty for good: half a minute without an answer loads it again. */
const greetingsUntilReload = 120;

/** A song that is silent for longer won't come any more; an advertisement before it counts as playing. */
const beginWithinMs = 25_000;

const stateUnstarted = -1;
const stateEnded = 0;
const statePlaying = 1;

export interface YouTubeItem {
  uid: string;
  videoId: string;
}

interface YouTubeFrameEvents {
  /** The player takes commands, or has started anew and forgotten them. */
  onReady: () => void;
  /** An item is over, or can't be played. */
  onEnded: (uid: string) => void;
  /** One item after the other doesn't begin: the next one would fare no better. */
  onSilent: () => void;
}

export const youTubeFrameUrl = (videoId: string): string =>
  `${origin}/embed/${encodeURIComponent(videoId)}?${new URLSearchParams({
    enablejsapi: '1',
    origin: location.origin,
    controls: '0',
    disablekb: '1',
    playsinline: '1',
  })}`;

export class YouTubeFrame {
  private item: YouTubeItem | null = null;
  /** Whether the item has begun: the end of the one before it may still be on its way here. */
  private begun = false;
  private late: ReturnType<typeof setTimeout> | undefined;
  /** How often an item didn't begin since one last played. */
  private silences = 0;
  private greeting: ReturnType<typeof setInterval> | undefined;

  constructor(
    private readonly frame: HTMLIFrameElement,
    private readonly on: YouTubeFrameEvents,
  ) {
    window.addEventListener('message', this.receive);
    let greetings = 0;
    this.greeting = setInterval(() => {
      this.post({ event: 'listening' });
      // Put in its place again, it loads without a step in the browser's history; a new address would add one each time.
      if (++greetings % greetingsUntilReload === 0) frame.replaceWith(frame);
    }, greetMs);
  }

  close(): void {
    clearInterval(this.greeting);
    this.expectNothing();
    window.removeEventListener('message', this.receive);
  }

  /** `from` is where the item begins, in seconds, when it isn't playing here yet. */
  play(item: YouTubeItem, paused: boolean, from = 0): void {
    if (item.uid !== this.item?.uid) {
      this.item = item;
      this.begun = false;
      this.expectNothing();
      this.command('loadVideoById', item.videoId, ...(from ? [from] : []));
    }
    this.command(paused ? 'pauseVideo' : 'playVideo');
    if (paused) this.expectNothing();
    // One that is loaded anew gets longer: on a slow line it would otherwise never come to its first note.
    else this.late ??= setTimeout(this.giveUp, this.silences > 1 ? 2 * beginWithinMs : beginWithinMs);
  }

  stop(): void {
    if (this.item) this.command('stopVideo');
    this.item = null;
    this.expectNothing();
  }

  setVolume(volume: number): void {
    this.command('setVolume', volume);
  }

  private command(func: string, ...args: unknown[]): void {
    this.post({ event: 'command', func, args });
  }

  private post(message: Record<string, unknown>): void {
    this.frame.contentWindow?.postMessage(JSON.stringify({ ...message, id: 1, channel: 'widget' }), origin);
  }

  private receive = ({ source, origin: from, data }: MessageEvent): void => {
    if (source !== this.frame.contentWindow || from !== origin) return;
    const message = parseMessage(data);
    if (!message) return;
    if (this.greeting !== undefined) {
      clearInterval(this.greeting);
      this.greeting = undefined;
      this.command('addEventListener', 'onStateChange');
      this.command('addEventListener', 'onError');
      this.begin();
    } else if (message.event === 'onReady') {
      this.begin();
    }
    if (message.event === 'onError') this.end();
    else this.follow(message.event === 'onStateChange' ? message.info : message.info?.playerState);
  };

  private begin(): void {
    this.item = null;
    this.on.onReady();
  }

  private follow(state: unknown): void {
    // What was heard until here was the item before it.
    if (state === stateUnstarted) this.begun = false;
    else if (state === statePlaying) {
      this.begun = true;
      this.silences = 0;
    } else if (state === stateEnded && this.begun) this.end();
  }

  private expectNothing(): void {
    clearTimeout(this.late);
    this.late = undefined;
  }

  private giveUp = (): void => {
    if (this.begun) return;
    this.expectNothing();
    this.silences++;
    if (this.silences === 2) this.on.onSilent();
    // One may be at fault itself. After that it is the network, which comes back without a word: the item is loaded anew.
    if (this.silences === 1) this.end();
    else this.begin();
  };

  /** Told once: the item stays, so that it isn't loaded again before the host has moved on. */
  private end(): void {
    this.begun = false;
    this.expectNothing();
    if (this.item) this.on.onEnded(this.item.uid);
  }
}

// biome-ignore lint/suspicious/noExplicitAny: whatever another site sends
function parseMessage(data: unknown): { event?: unknown; info?: any } | null {
  try {
    const message = JSON.parse(String(data));
    return typeof message === 'object' ? message : null;
  } catch {
    return null;
  }
}
