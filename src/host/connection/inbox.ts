/** What becomes of a message that has to wait: `sum` names those that are added up to one. */
export type Place = 'first' | 'commands' | 'chats' | 'joins' | { sum: string; count: number };

export interface Inbox<Message> {
  /** Opens the message at once, or as soon as there is time for it. */
  take(message: Message, place: Place): void;
  /** Lets nothing wait any longer: the room is left, or its stream is over. All gifts and likes still count. */
  finish(): void;
}

interface Waiting<Message> {
  message: Message;
  count: number;
  since: number;
}

/** So long at a time the messages that wait may hold up pages, requests and newer messages. */
const turnMs = 15;
/** What goes first is seen on the stream: pages can wait for that a little longer. */
const firstMs = 150;
/** Whoever ends the program doesn't wait longer than that for what was said in the chat. */
const finishMs = 2000;
/** Nobody is greeted who came in longer ago, and no older talk is shown as if it were of now. */
const joinMs = 2000;
const chatMs = 30_000;
/** Beyond that the oldest are let go. */
const mostMessages = 20_000;

/**
 * Where a storm waits that is more than the computer can carry. Worked through in order, it would bring each gift minutes
 * late and go on long after it was over. So gifts, followers and the like, which are few, go first; a viewer's likes become
 * one, and those who come in are let go. Messages keep their order, but commands don't wait for all the chatter.
 *
 * `open` gets the latest of the messages that were added up, and their sum.
 */
export function openInbox<Message>(
  open: (message: Message, count: number) => void,
  {
    now = () => performance.now(),
    later = setImmediate,
  }: { now?: () => number; later?: (run: () => void) => unknown } = {},
): Inbox<Message> {
  type Line = Map<number | string, Waiting<Message>>;
  const lines: Record<'first' | 'commands' | 'chats' | 'joins' | 'sums', Line> = {
    first: new Map(),
    commands: new Map(),
    chats: new Map(),
    joins: new Map(),
    sums: new Map(),
  };
  const { first, commands, chats, joins, sums } = lines;
  const isLate = (line: Line, since: number) =>
    now() - since > (line === joins ? joinMs : line === chats ? chatMs : Number.POSITIVE_INFINITY);
  /** They take turns, so that none of them has to wait for the end of another. */
  let others = [commands, chats, sums, joins];
  let latest = 0;
  let isDue = false;
  let endsAt = 0;

  const isEmpty = () => Object.values(lines).every(line => line.size === 0);

  function work(): void {
    const until = now() + firstMs;
    while (openNext([first]) && now() < until);
    openNext([commands]);
    // While gifts are behind, the others come on by one a turn.
    endsAt = first.size > 0 ? 0 : now() + turnMs;
    while (openNext(others) && now() < endsAt);
    if (isDue) return;
    isDue = true;
    later(() => {
      isDue = false;
      if (!isEmpty()) work();
    });
  }

  function wait(message: Message, place: Place): void {
    const since = now();
    if (typeof place === 'object') {
      const count = place.count + (sums.get(place.sum)?.count ?? 0);
      sums.set(place.sum, { message, count, since });
      return;
    }
    const line = lines[place];
    line.set(++latest, { message, count: 0, since });
    if (line === first) return;
    for (const [key, oldest] of line) {
      if (line.size <= mostMessages && !isLate(line, oldest.since)) return;
      line.delete(key);
    }
  }

  function openNext(among: readonly Line[]): boolean {
    for (const line of among) {
      for (const [key, { message, count, since }] of line) {
        line.delete(key);
        if (isLate(line, since)) continue;
        if (line !== first) others = [...others.filter(other => other !== line), line];
        open(message, count);
        return true;
      }
    }
    return false;
  }

  return {
    take(message, place) {
      if (!isDue) work();
      if (isEmpty() && now() < endsAt) open(message, typeof place === 'object' ? place.count : 0);
      else wait(message, place);
    },
    finish() {
      while (openNext([first, sums]));
      const until = now() + finishMs;
      while (now() < until && openNext(others));
      for (const line of others) line.clear();
    },
  };
}
