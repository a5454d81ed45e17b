import { z } from 'zod';
import { type GameEngine, refuse, refuseSaying, withBody } from '@/core/model/games/gameEngine';
import { gameViewer } from '@/core/model/games/gameViewer';
import { giftGrowth } from '@/core/model/games/giftGrowth';
import { translate } from '@/core/model/text/translate';
import { type Bidding, bid, closed, noAuction, openBidding, shownAuction, timeOut } from './play/bidding';
import { auctionExtrasSchema } from './play/extrasSchema';
import { type AuctionExtras, auctionExtrasDefaults } from './rules';

/** The auction as the host runs it: whoever has given most when the time is up wins. */
interface AuctionGame {
  extras: AuctionExtras;
  /** The present auction or the last one; null when there is nothing to show. */
  bidding: Bidding | null;
}

interface Kept {
  extras: AuctionExtras;
  /** Only one that runs: its bids are gifts that nobody gets back. A `Map` is no JSON. */
  running: (Omit<Bidding, 'sums'> & { sums: [string, number][] }) | null;
}

/** An auction whose time ran out while the host was away still gets its winner, but not hours later. */
const latestMs = 10 * 60 * 1000;

const runs = (bidding: Bidding | null): bidding is Bidding => bidding !== null && bidding.endsAt > 0;

export default {
  load(saved, { now }) {
    const { extras = auctionExtrasDefaults, running = null } = saved ?? {};
    const goesOn = running !== null && now < running.endsAt + latestMs;
    return { extras, bidding: goesOn ? { ...running, sums: new Map(running.sums) } : null };
  },
  save: ({ extras, bidding }) => ({
    extras,
    running: runs(bidding) ? { ...bidding, sums: [...bidding.sums] } : null,
  }),
  backup: z.object({ extras: auctionExtrasSchema }),

  state: ({ extras, bidding }) => ({
    auction: bidding ? shownAuction(bidding) : noAuction,
    arena: { config: { auction: extras } },
  }),

  ops: {
    start(game, { data, now }) {
      // A second press must not wipe out what viewers have given.
      if (runs(game.bidding)) return refuseSaying(translate('מכירה כבר רצה. סיים אותה לפני שמתחילים חדשה.'));
      return { ...game, bidding: openBidding(game.extras, data.auction.durationSec * 1000, now) };
    },
    end: (game, { now }) =>
      runs(game.bidding) ? { ...game, bidding: closed(game.bidding, now) } : refuse('not-open'),
    reset: game => ({ ...game, bidding: null }),
    '/api/games/arena/auction': withBody(auctionExtrasSchema, (game, extras) => ({ ...game, extras })),
  },

  onEvent(game, event, turn) {
    const { bidding } = game;
    if (event.type !== 'gift' || !runs(bidding)) return game;
    const coins = giftGrowth(event, { least: bidding.rules.minBid }, turn);
    return coins > 0 ? { ...game, bidding: bid(bidding, gameViewer(event.user), coins, turn.now) } : game;
  },

  onStream: game => (game.bidding && !runs(game.bidding) ? { ...game, bidding: null } : game),

  due: ({ bidding }) => bidding?.endsAt || null,
  tick: (game, { now }) => (game.bidding ? { ...game, bidding: timeOut(game.bidding, now) } : game),
} satisfies GameEngine<AuctionGame, Kept>;
