/*
 * Keeps the viewers' queue for a game host: the streamer's ops and the chat and gift events each
 * turn one line into the next, mostly through the functions of ./play/line. The full line stays
 * here, and the pages get a projection of it with the head of the waiting list and a total.
 * Nothing is changed in place, and an event without effect gives back the very same line object,
 * so new handlers should do so too.
 */
import { z } from 'zod';
import { matchCommand } from '@/core/model/chat/chatRules';
import { type GameEngine, refuse, refuseSaying, withBody } from '@/core/model/games/gameEngine';
import { type GameGift, giftReaches } from '@/core/model/games/gameEvent';
import { gameViewer } from '@/core/model/games/gameViewer';
import { normalizeGiftName } from '@/core/model/gifts/giftGoals';
import { translate } from '@/core/model/text/translate';
import { isTestViewer } from '@/core/model/viewers/testViewer';
import { join, type Line, leave, lift, move, type Player, skip, tellPlace, withoutNotes } from './play/line';
import { placeCommands, type QueueEntry, type QueueSetup, queueDefaults } from './rules';
import { queueSetupSchema } from './setupSchema';

/** The pages get the head of a long queue: all of it would be too much to send at every change. */
const mostSent = 40;

/**
 * Serves both the save request and the backup, so the two accept the same setup.
 */
const withSetup = z.object({ setup: queueSetupSchema });
const withViewer = z.object({ id: z.string() });

export default {
  // Whoever was promised a game still has it after a restart.
  load: (kept, turn) => ({
    id: turn.nextId(),
    open: false,
    waiting: [],
    current: null,
    calledAt: 0,
    ping: null,
    setup: queueDefaults,
    ...kept,
  }),
  keeps: { always: ['id', 'open', 'waiting', 'current', 'calledAt', 'setup'] },
  backup: withSetup,

  // Waiting is taken out of the spread so that the full list never goes to the pages. The total is
  // counted before the cut: with 2000 waiting, 40 entries go out and the total says 2000.
  state: ({ waiting, current, ...line }) => ({
    play: {
      queue: {
        ...line,
        current: current && shown(current),
        entries: waiting.slice(0, mostSent).map(shown),
        total: waiting.length,
      },
    },
  }),

  ops: {
    save: withBody(withSetup, (line: Line, { setup }) =>
      matchCommand(setup.join, setup.leave) || matchCommand(setup.leave, setup.join)
        ? refuse('invalid')
        : { ...line, setup },
    ),
    open: line => ({ ...line, open: true }),
    close: line => ({ ...line, open: false }),
    // Takes the first in line and puts them in place of whoever was playing. An empty line is
    // refused, so the current player stays.
    next: (line, { now }) => {
      const [current, ...waiting] = line.waiting;
      return current ? { ...line, waiting, current, calledAt: now } : refuse('empty');
    },
    done: line => ({ ...line, current: null }),
    move: withBody(
      withViewer.extend({ by: z.union([z.literal(-1), z.literal(1)]) }),
      (line: Line, { id, by }) => move(line, id, by),
    ),
    boost: withBody(
      withViewer,
      (line: Line, { id }, { now }) => lift(line, id, now) ?? refuseSaying(translate('הצופה כבר לא בתור.')),
    ),
    remove: withBody(withViewer, (line: Line, { id }) => leave(line, id)),
    // Whether the queue is open and its setup carry over; the new id tells the emptied queue from
    // the one before.
    clear: (line, turn) => ({ ...line, id: turn.nextId(), waiting: [], current: null, ping: null }),
  },

  onEvent(line, event, { now }) {
    if (event.type === 'gift') {
      return leadsToFront(event, line.setup)
        ? skip(line, gameViewer(event.user), event.user.follower === true, now)
        : line;
    }
    if (event.type !== 'chat') return line;
    const { user, text } = event;
    // The join command is tried first, then leave, then the fixed place commands. One text can't
    // mean both of the first two, as save refuses a pair that match each other.
    const entry = matchCommand(text, line.setup.join);
    if (entry) {
      // The comment is kept with the note so that withoutNotes can later find the note by the
      // comment it came from.
      const said = { note: entry.params, comment: { user: { uid: user.uid }, text } };
      return join(line, gameViewer(user), user.follower === true, said, now);
    }
    if (matchCommand(text, line.setup.leave)) return leave(line, user.id);
    if (placeCommands.some(command => matchCommand(text, command)))
      return tellPlace(line, gameViewer(user), now);
    return line;
  },
  onRemoved: withoutNotes,
  // Clears test viewers from the line and from the current place. The lengths and the current
  // player tell whether anything went; if not, the same line is returned.
  withoutTests(line) {
    const waiting = line.waiting.filter(({ user }) => !isTestViewer(user));
    const current = line.current && isTestViewer(line.current.user) ? null : line.current;
    return waiting.length < line.waiting.length || current !== line.current
      ? { ...line, waiting, current }
      : line;
  },
  // A closed queue still lists its commands while somebody waits, since leaving and asking for the
  // place work until the line is empty.
  commands: ({ open, waiting, setup }) =>
    open || waiting.length > 0 ? [setup.join, setup.leave, ...placeCommands] : [],
} satisfies GameEngine<Line>;

/**
 * Drops the comment, which only serves removal, from what the pages get.
 */
const shown = ({ comment: _, ...entry }: Player): QueueEntry => entry;

/** Once for each streak: one that goes on after the viewer has been called leads nowhere. */
function leadsToFront(gift: GameGift, { skipGift, skipCoins }: QueueSetup): boolean {
  // An empty skipGift means that no gift is chosen, so it is ruled out before names are compared.
  const isChosen = skipGift !== '' && normalizeGiftName(gift.gift) === normalizeGiftName(skipGift);
  // For the chosen gift, total equals count only at a streak's first event: 2 of 2 leads to the
  // front, 2 of 4 doesn't. Coins may be reached later in the streak.
  return (isChosen && gift.total === gift.count) || giftReaches(gift, skipCoins);
}
