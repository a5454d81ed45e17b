/*
 * Connects the auction to the host: saved data, requests, gifts and the clock each lead to a new
 * game record. The bidding itself is reckoned in play/bidding, and this decides when it is called.
 * An auction opens with start, grows with gifts, and is closed by end or by a tick at its endsAt.
 * After that it stays to be shown until a reset, a new start or the next stream.
 */
import { z } from 'zod';
import { type GameEngine, refuse, refuseSaying, withBody } from '@/core/model/games/gameEngine';
import { gameViewer } from '@/core/model/games/gameViewer';
import { giftGrowth } from '@/core/model/games/giftGrowth';
import { translate } from '@/core/model/text/translate';
import {
  type Bidding,
  bid,
  biddingWithoutTests,
  closed,
  noAuction,
  openBidding,
  shownAuction,
  timeOut,
} from './play/bidding';
import { auctionExtrasSchema } from './play/extrasSchema';
import { type AuctionExtras, auctionExtrasDefaults } from './rules';

/** The auction as the host runs it: whoever has given most when the time is up wins. */
interface AuctionGame {
  /**
   * What the next auction opens with. A running one goes by its own bidding.rules, so saving new
   * rules doesn't change it midway.
   */
  extras: AuctionExtras;
  /** The present auction or the last one; null when there is nothing to show. */
  bidding: Bidding | null;
}

/** As version 1 kept it. */
interface Older {
  extras: AuctionExtras;
  /**
   * The sums were kept as pairs, such as ['noa', 10], where the present version has a Map.
   */
  running?: (Omit<Bidding, 'sums'> & { sums: [string, number][] }) | null;
}

/**
 * An endsAt of 0 marks an auction that is closed but still shown. As a type guard it also rules
 * out null for the callers.
 */
const runs = (bidding: Bidding | null): bidding is Bidding => bidding !== null && bidding.endsAt > 0;

export default {
  // What was kept is spread last and wins over the defaults; with nothing kept, the game begins
  // with the usual rules and no auction.
  load: kept => ({ extras: auctionExtrasDefaults, bidding: null, ...kept }),
  keeps: { always: ['extras'], stream: ['bidding'] },
  // Null is not over: there is nothing to clear away.
  isOver: ({ bidding }) => bidding !== null && !runs(bidding),
  isPaid: () => true,
  version: 2,
  upgrades: {
    // Renames `running` to `bidding` and makes the pairs a Map again.
    1: ({ extras, running }: Older) => ({
      extras,
      bidding: running ? { ...running, sums: new Map(running.sums) } : null,
      playedAt: running?.endsAt,
    }),
  },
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
    // Closing early goes through `closed` at once, so a tie at this moment gets no overtime,
    // unlike when the time runs out.
    end: (game, { now }) =>
      runs(game.bidding) ? { ...game, bidding: closed(game.bidding, now) } : refuse('not-open'),
    reset: game => ({ ...game, bidding: null }),
    '/api/games/arena/auction': withBody(auctionExtrasSchema, (game, extras) => ({ ...game, extras })),
  },

  onEvent(game, event, turn) {
    const { bidding } = game;
    if (event.type !== 'gift' || !runs(bidding)) return game;
    // Gives the coins that are new in this event, or none while the gift is below the least bid; a
    // growing streak is thus not counted twice.
    const coins = giftGrowth(event, { least: bidding.rules.minBid }, turn);
    return coins > 0 ? { ...game, bidding: bid(bidding, gameViewer(event.user), coins, turn.now) } : game;
  },

  withoutTests(game) {
    const bidding = game.bidding && biddingWithoutTests(game.bidding);
    // The same object back means that no test has bid, and the game is then returned unchanged.
    // That holds for null too.
    return bidding === game.bidding ? game : { ...game, bidding };
  },

  // `||` and not `??`, because the 0 of a closed auction must also become null, or a tick would be
  // due for it.
  due: ({ bidding }) => bidding?.endsAt || null,
  // May close the auction or move its end on for a tie; `due` then gives the new time.
  tick: (game, { now }) => (game.bidding ? { ...game, bidding: timeOut(game.bidding, now) } : game),
} satisfies GameEngine<AuctionGame>;
