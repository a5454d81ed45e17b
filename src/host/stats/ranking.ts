import type { Guest, RankingName, Score } from './guests';
import { topList } from './topList';

/** What has to be kept of a ranking besides the viewers' own scores. */
export interface RankingMark {
  generation: number;
  /** What a score of 1 is worth now. */
  scale: number;
  /** Of the latest change. */
  turn: number;
}

export interface Ranking {
  rows(): { guest: Guest; value: number }[];
  add(guest: Guest, amount: number): void;
  /** Takes up viewers whose scores were stored. */
  enter(guests: Iterable<Guest>): void;
  /** For viewers who are gone; `everyone` else may move up. */
  leaveOut(gone: readonly Guest[], everyone: Iterable<Guest>): void;
  /** Everyone starts from zero. */
  clear(): void;
  /**
   * Takes a share off every viewer's value. All fall by the same factor, so the order stays and nobody has
   * to be visited: instead, later points weigh more. False when there is nobody left in it.
   */
  decay(percent: number): boolean;
  /** Whether `rebase` is due, which visits every viewer. */
  readonly worn: boolean;
  /** Brings the measure back to 1; answers the viewers whose score was rewritten. */
  rebase(guests: Iterable<Guest>): Guest[];
}

export const newRankingMark = (): RankingMark => ({ generation: 0, scale: 1, turn: 0 });

/** Far above what arithmetic can hold, and reached only after an hour at the strongest decay offered. */
const smallestScale = 1e-30;

export function keepRanking(name: RankingName, mark: RankingMark, length: number): Ranking {
  const top = topList<Guest>(length);
  const scoreOf = (guest: Guest): Score | null => {
    const score = guest.scores[name];
    return score?.generation === mark.generation ? score : null;
  };

  return {
    rows: () =>
      top.rows
        .map(({ item, value }) => ({ guest: item, value: Math.round(value * mark.scale) }))
        .filter(row => row.value > 0),

    add(guest, amount) {
      // A gift of unknown value changes nobody's place.
      if (amount === 0) return;
      let score = scoreOf(guest);
      if (!score) {
        score = { value: 0, generation: mark.generation, turn: 0 };
        guest.scores[name] = score;
      }
      score.value += amount / mark.scale;
      score.turn = ++mark.turn;
      top.raise(guest, score.value, score.turn);
    },

    enter(guests) {
      for (const guest of guests) {
        const score = scoreOf(guest);
        if (score) top.raise(guest, score.value, score.turn);
      }
    },

    leaveOut(gone, everyone) {
      if (!top.rows.some(({ item }) => gone.includes(item))) return;
      top.clear();
      this.enter(everyone);
    },

    clear() {
      mark.generation++;
      mark.scale = 1;
      top.clear();
    },

    decay(percent) {
      const highest = top.rows[0];
      if (!highest || !(percent > 0)) return false;
      mark.scale *= Math.max(0, 1 - percent / 100);
      if (highest.value * mark.scale < 0.5) this.clear();
      return true;
    },

    get worn() {
      return mark.scale < smallestScale;
    },

    rebase(guests) {
      const kept: [Guest, number][] = [];
      for (const guest of guests) {
        const value = (scoreOf(guest)?.value ?? 0) * mark.scale;
        if (value >= 0.5) kept.push([guest, value]);
      }
      this.clear();
      for (const [guest, value] of kept) this.add(guest, value);
      return kept.map(([guest]) => guest);
    },
  };
}
