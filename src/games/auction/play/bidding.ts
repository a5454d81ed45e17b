import type { GameViewer } from '@/core/model/games/gameViewer';
import { secondsToAnswer } from '@/core/model/games/snipe';
import { isTestViewer } from '@/core/model/viewers/testViewer';
import { type AuctionBid, type AuctionExtras, type AuctionState, bidderKey } from '../rules';

/** One auction: how bids add up, when it gets longer, and who wins. */
export interface Bidding {
  /** Those under which it began. */
  rules: AuctionExtras;
  phase: NonNullable<AuctionState['phase']>;
  /** 0 once it is over. */
  endsAt: number;
  /** 0 before. */
  endedAt: number;
  totalMs: number;
  /** What everybody has bid, by viewer. */
  sums: Map<string, number>;
  /** The highest, in their order. */
  leading: readonly AuctionBid[];
  /** How often late changes of the lead have made it longer. */
  snipes: number;
  extendedBy: AuctionState['extendedBy'];
  winner: AuctionBid | null;
}

/** More than any page shows. Sums only grow, so nobody below these has to be known to find the next leader. */
const mostLeading = 10;

export const openBidding = (rules: AuctionExtras, lengthMs: number, now: number): Bidding => ({
  rules,
  phase: 'running',
  endsAt: now + lengthMs,
  endedAt: 0,
  totalMs: lengthMs,
  sums: new Map(),
  leading: [],
  snipes: 0,
  extendedBy: null,
  winner: null,
});

export function bid(bidding: Bidding, user: GameViewer, coins: number, now: number): Bidding {
  const { sums } = bidding;
  const key = bidderKey({ user });
  const value = (sums.get(key) ?? 0) + coins;
  // In place: a copy for every gift of a large audience would take too long.
  sums.set(key, value);
  const others = bidding.leading.filter(other => bidderKey(other) !== key);
  const above = others.filter(other => other.value >= value).length;
  const leading = others.toSpliced(above, 0, { user, value }).slice(0, mostLeading);
  const [leader] = bidding.leading;
  const overtakes = leader !== undefined && above === 0 && bidderKey(leader) !== key;
  const next = { ...bidding, leading };
  return overtakes ? answeredSnipe(next, user, now) : next;
}

/** Gives the one who was overtaken in the last seconds the time to answer. */
function answeredSnipe(bidding: Bidding, { name }: GameViewer, now: number): Bidding {
  const { rules, phase, endsAt, snipes } = bidding;
  const seconds = phase === 'overtime' ? 0 : secondsToAnswer(rules, endsAt - now, snipes);
  if (seconds === 0) return bidding;
  return {
    ...bidding,
    phase: 'snipe',
    endsAt: endsAt + seconds * 1000,
    totalMs: bidding.totalMs + seconds * 1000,
    snipes: snipes + 1,
    extendedBy: { name, seconds, at: now },
  };
}

/** For when the time is up: a tie goes into overtime, once. */
export function timeOut(bidding: Bidding, now: number): Bidding {
  const { rules, phase } = bidding;
  const [first, second] = realBids(bidding);
  const isTie = first !== undefined && first.value === second?.value;
  if (!isTie || phase === 'overtime' || rules.tieOvertimeSec === 0) return closed(bidding, now);
  const totalMs = rules.tieOvertimeSec * 1000;
  return { ...bidding, phase: 'overtime', endsAt: now + totalMs, totalMs };
}

export const closed = (bidding: Bidding, now: number): Bidding => ({
  ...bidding,
  endsAt: 0,
  endedAt: now,
  winner: realBids(bidding)[0] ?? null,
});

/** A bid that was only tried out wins nothing from those who have bid. */
function realBids({ leading }: Bidding): readonly AuctionBid[] {
  const real = leading.filter(({ user }) => !isTestViewer(user));
  return real.length > 0 ? real : leading;
}

export function biddingWithoutTests(bidding: Bidding): Bidding {
  const leading = bidding.leading.filter(({ user }) => !isTestViewer(user));
  if (leading.length === bidding.leading.length) return bidding;
  const { sums, winner, extendedBy } = bidding;
  const tests = bidding.leading.filter(({ user }) => isTestViewer(user));
  for (const test of tests) sums.delete(bidderKey(test));
  const isExtendedByTest = tests.some(({ user }) => user.name === extendedBy?.name);
  return {
    ...bidding,
    leading,
    winner: winner && (leading[0] ?? null),
    extendedBy: isExtendedByTest ? null : extendedBy,
  };
}

export const noAuction: AuctionState = { running: false, endsAt: 0, bids: [], winner: null };

export const shownAuction = (bidding: Bidding): AuctionState => ({
  running: bidding.endsAt > 0,
  phase: bidding.phase,
  endsAt: bidding.endsAt,
  endedAt: bidding.endedAt,
  totalMs: bidding.totalMs,
  bids: [...bidding.leading],
  bidders: bidding.sums.size,
  winner: bidding.winner,
  extendedBy: bidding.extendedBy,
});
