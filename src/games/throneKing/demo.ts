import type { GameViewer } from '@/core/model/games/gameViewer';
import { applyThroneGift, emptyThrone, type ThroneBook, thronePublicView } from './book';
import { type ThroneState, throneRulesDefaults } from './rules';

/** A throne that changes hands by itself, for previews: every step is a gift. */
export const throneDemo = (viewers: readonly GameViewer[]) => {
  const viewer = (number: number) => viewers[number % viewers.length]!;

  /** The throne as a preview opens: the first one has sat there for a while. */
  const start = (now: number): ThroneBook =>
    [
      { giver: 0, coins: 300, agoMs: 95_000 },
      { giver: 1, coins: 180, agoMs: 60_000 },
      { giver: 2, coins: 90, agoMs: 30_000 },
    ].reduce(
      (book, { giver, coins, agoMs }) => applyThroneGift(book, viewer(giver), coins, now - agoMs),
      emptyThrone(),
    );

  function step(book: ThroneBook, count: number, now: number): ThroneBook {
    const isRival = count % 3 === 0;
    const giver = viewer(isRival ? count : count % 2);
    const { king, totals } = book;
    const missing = (king?.coins ?? 0) - (totals.get(giver.id)?.coins ?? 0);
    const coins = isRival && giver.id !== king?.id ? Math.max(10, missing + 25) : 10 + 15 * (count % 5);
    return applyThroneGift(book, giver, coins, now);
  }

  return { everyMs: 2600, start, step };
};

export const demoThroneState = (book: ThroneBook, now: number): ThroneState =>
  thronePublicView(
    book,
    { mode: 'endless', phase: 'running', endsAt: 0, winner: null, minGift: throneRulesDefaults.minGift },
    now,
  );
