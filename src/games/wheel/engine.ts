import { z } from 'zod';
import { matchCommand, plainGuessOf } from '@/core/model/chat/chatRules';
import { withoutGroups } from '@/core/model/chat/typedText';
import { defaultAppData } from '@/core/model/data/defaultAppData';
import { type GameEngine, refuseSaying, withBody } from '@/core/model/games/gameEngine';
import { type GameEvent, giftReaches } from '@/core/model/games/gameEvent';
import { gameViewer } from '@/core/model/games/gameViewer';
import { viewerSchema } from '@/core/model/games/viewerSchema';
import { translate } from '@/core/model/text/translate';
import { carrySlices } from './play/carrySlices';
import { wheelExtrasSchema } from './play/extrasSchema';
import {
  goOn,
  hasRoom,
  isSpinning,
  isUnderWay,
  nextMoment,
  type Spinning,
  takeOrder,
  takeUp,
  withoutBets,
  withoutOwn,
} from './play/spinning';
import { type WheelExtras, wheelExtrasDefaults } from './rules';

/**
 * The wheel as the host plays it: whatever reaches the game comes in here. How a spin goes is told in `play/spinning.ts`.
 */

interface WheelGame extends Spinning {
  /** The options that the slices of `extras` belong to. */
  segments: readonly string[];
}

const spinNow = withBody(
  // A page sends nothing and spins for the streamer; an automation spins in the name of a viewer.
  z.object({
    viewer: viewerSchema.nullish(),
  }),
  (game: WheelGame, { viewer = null }, turn) =>
    hasRoom(game, turn)
      ? takeOrder(game, { id: turn.nextId(), viewer, bet: 0 }, turn)
      : refuseSaying(translate('הגלגל מסתובב והתור אליו מלא. נסה שוב כשהוא ייעצר.')),
);

export default {
  load(kept, turn) {
    const game = { extras: wheelExtrasDefaults, segments: [], spin: null, waiting: [], ...kept };
    return takeUp(withOptions(game, turn.data.wheel.segments), turn);
  },
  keeps: { always: ['extras', 'segments'], stream: ['spin', 'waiting'] },
  isOver: game => !isUnderWay(game),
  isPaid: isUnderWay,
  withoutStakes: withoutBets,
  texts: () => defaultAppData().wheel,
  backup: z.object({ extras: wheelExtrasSchema, segments: z.array(z.string()) }),

  state: ({ extras, spin, waiting }) => ({
    wheel: spin && { ...spin.shown, queued: waiting.length },
    arena: { config: { wheel: extras } },
  }),

  ops: {
    spin: spinNow,
    '/api/wheel/spin': spinNow,
    '/api/games/arena/wheel': withBody(wheelExtrasSchema, (game, extras) => ({ ...game, extras })),
  },

  unseen: {
    ops: ['spin', '/api/wheel/spin'],
    text: () => translate('אף אוברליי פתוח לא מציג את הגלגל, אז זה לא נראה בשידור.'),
  },

  onEvent(game, event, turn) {
    const bet = betWith(event, turn.data.wheel, game.extras);
    if (bet === null || !hasRoom(game, turn)) return game;
    // Whoever writes the command again and again would leave nobody else a place. Gifts and bets are paid for.
    if (event.type === 'chat' && bet === 0 && isSpinning(game, event.user.id)) return game;
    const order = { id: turn.nextId(), viewer: gameViewer(event.user), bet };
    // The stake leaves the account now, also for a spin that has to wait: nobody bets the same points twice.
    if (bet > 0 && !turn.points.take(order.viewer, bet, order.id)) return game;
    return takeOrder(game, order, turn);
  },
  commands: (_game, { wheel }) => [wheel.command],

  due: nextMoment,
  tick: goOn,
  onStop: withoutOwn,

  onData: (game, changed, { data }) => (changed.has('wheel') ? withOptions(game, data.wheel.segments) : game),
} satisfies GameEngine<WheelGame>;

/** What an event stakes on a spin: 0 when it spins for nothing, null when it doesn't spin at all. */
function betWith(
  event: GameEvent,
  { command, minCoins }: { command: string; minCoins: number },
  { betOn, betMin, betMax }: WheelExtras,
): number | null {
  if (event.type === 'gift') return giftReaches(event, minCoins) ? 0 : null;
  const order = event.type === 'chat' ? matchCommand(event.text, command) : null;
  if (!order) return null;
  const [word = ''] = withoutGroups(plainGuessOf(order.params)).split(' ');
  const points = Number(word);
  if (!betOn || !word || Number.isNaN(points)) return 0;
  return Number.isInteger(points) && points >= betMin && points <= betMax ? points : null;
}

/** The same game with other options, whose slices move along. */
const withOptions = (game: WheelGame, segments: readonly string[]): WheelGame => {
  const slices = carrySlices(game.extras.slices, game.segments, segments);
  return { ...game, segments, extras: { ...game.extras, slices } };
};
