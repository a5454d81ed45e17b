import type { GameViewer } from '@/core/model/games/gameViewer';
import { Ledger } from '@/core/model/games/Ledger';
import { isTestViewer, mostTestViewers } from '@/core/model/viewers/testViewer';
import type { ThroneState, ThroneViewer } from './rules';

/**
 * The running record of a throne, and how gifts change it. Whoever plays it holds one: the host for the stream, and the
 * previews of the overlay for themselves. Every step gives a new record and leaves the old one alone.
 */
export interface ThroneBook extends Pick<ThroneState, 'king' | 'handover' | 'dethroned' | 'longest'> {
  /** What everybody has given, by id, and no more of them: all of it is written again and again. */
  totals: Ledger<Pick<ThroneTotal, 'coins'>>;
  /** The first ones of them, in their order. */
  court: readonly ThroneTotal[];
  /** When the king took the throne. */
  crownedAt: number;
}

interface ThroneTotal extends ThroneViewer {
  /** When the viewer last gave. */
  at: number;
}

const courtSize = 4;
/** Those who only tried it out take nobody's seat. */
const courtKept = courtSize + mostTestViewers;

/** Overlays pass the crown when the number of handovers rises, so a cleared throne goes on with it. */
export const emptyThrone = (handover = 0): ThroneBook => ({
  totals: new Ledger(),
  court: [],
  king: null,
  crownedAt: 0,
  handover,
  dethroned: null,
  longest: null,
});

/** A gift that does nothing gives the very same book. */
export function applyThroneGift(
  book: ThroneBook,
  { id, name, avatar }: GameViewer,
  coins: number,
  now: number,
): ThroneBook {
  if (coins <= 0 || !id) return book;
  const known = book.court.find(other => other.id === id);
  const giver: ThroneTotal = {
    id,
    name: name || known?.name || id,
    avatar: avatar || known?.avatar || '',
    coins: (book.totals.get(id)?.coins ?? 0) + coins,
    at: now,
  };
  const next = {
    ...book,
    totals: book.totals.with(id, { coins: giver.coins }),
    // Totals only grow: whoever isn't at court yet can only get there by giving.
    court: [...book.court.filter(other => other.id !== id), giver].sort(byCoins).slice(0, courtKept),
  };
  const { king } = book;
  if (king?.id === id) return { ...next, king: { ...king, coins: giver.coins } };
  // A tie keeps the king.
  if (king && king.coins >= giver.coins) return next;
  return {
    ...next,
    king: viewerOf(giver),
    crownedAt: now,
    handover: book.handover + 1,
    dethroned: king,
    longest: longestReign(book, now),
  };
}

/** Whoever has given most besides the test viewer is king again, without a ceremony. */
export function throneWithoutTests(book: ThroneBook, now: number): ThroneBook {
  const { king, dethroned } = book;
  if (!book.court.some(isTestViewer) && !(dethroned && isTestViewer(dethroned))) return book;
  const totals = book.totals.without(id => isTestViewer({ id }));
  const court = book.court.filter(giver => !isTestViewer(giver));
  const next = { ...book, totals, court, dethroned: null };
  if (!king || !isTestViewer(king)) return next;
  const [heir] = court;
  return { ...next, king: heir ? viewerOf(heir) : null, crownedAt: heir ? now : 0 };
}

const byCoins = (one: ThroneTotal, other: ThroneTotal): number =>
  other.coins - one.coins || one.at - other.at;

const viewerOf = ({ id, name, avatar, coins }: ThroneTotal): ThroneViewer => ({ id, name, avatar, coins });

/** With the present reign, as long as it is at this moment. */
export function longestReign(
  { king, crownedAt, longest }: Pick<ThroneBook, 'king' | 'crownedAt' | 'longest'>,
  now: number,
): ThroneState['longest'] {
  if (!king || !crownedAt || isTestViewer(king)) return longest;
  const ms = Math.max(0, now - crownedAt);
  return longest && longest.ms >= ms ? longest : { name: king.name, ms };
}

/** The throne as overlays draw it. */
export const thronePublicView = (
  book: ThroneBook,
  round: Pick<ThroneState, 'mode' | 'phase' | 'endsAt' | 'winner' | 'minGift'>,
  now: number,
): ThroneState => ({
  ...round,
  king: book.king,
  court: book.court.slice(0, courtSize).map(viewerOf),
  since: book.crownedAt,
  // A reign ends with its round.
  longest: round.phase === 'ended' ? book.longest : longestReign(book, now),
  dethroned: book.dethroned,
  handover: book.handover,
});
