/*
 * Turns the live state of four games into the short lines of the games strip. One function for
 * each game picks a kind, a state and a detail, and `gamesStripItems` adds the fixed id, icon and
 * name. Nothing here reads a clock or keeps state: the time and whether the wheel turns come in as
 * arguments, so the same input gives the same lines.
 */
import type { IconName } from '@/core/kit/drawings/iconNames';
import { type ChallengeState, isChallengeLive } from '@/core/model/challenges/teamChallenge';
import type { TimerState } from '@/core/model/live/live';
import { formatDuration } from '@/core/model/text/format';
import { formatHe } from '@/core/model/text/numbers';
import { isolateText } from '@/core/model/text/textDirection';
import { translate } from '@/core/model/text/translate';

export interface GamesStripItem {
  /** Of the game's card. */
  id: string;
  icon: IconName;
  name: string;
  /**
   * Goes to the strip's buttons as `data-kind`, so a new kind has to be known there too.
   */
  kind: 'idle' | 'live' | 'ok' | 'err';
  state: string;
  detail: string;
}

type Standing = Pick<GamesStripItem, 'kind' | 'state' | 'detail'>;

/** What the strip reads of the live state. */
export interface StripGames {
  wheel: { id: number; durationMs: number; segments: readonly string[]; resultIndex: number } | null;
  timer: TimerState;
  auction: {
    running: boolean;
    endsAt: number;
    /** Highest first. */
    bids: readonly { user: { name: string }; value: number }[];
    winner: { user: { name: string } } | null;
  };
  teams: ChallengeState;
}

/** While the wheel is `spinning`, its result is known already, and not told before the audience sees it. */
export const gamesStripItems = (games: StripGames, now: number, spinning: boolean): GamesStripItem[] => [
  { id: 'game-wheel', icon: 'wheel', name: translate('גלגל מזל'), ...wheelStanding(games.wheel, spinning) },
  { id: 'game-timer', icon: 'clock', name: translate('טיימר סאבאתון'), ...timerStanding(games.timer, now) },
  {
    id: 'game-auction',
    icon: 'coin',
    name: translate('מכירה פומבית'),
    ...auctionStanding(games.auction, now),
  },
  { id: 'game-teams', icon: 'users', name: translate('ניקוד קבוצות'), ...teamsStanding(games.teams) },
];

function wheelStanding(spin: StripGames['wheel'], spinning: boolean): Standing {
  // Asked before the spin itself is looked at, because the spin holds its result from the start.
  if (spinning) return { kind: 'live', state: translate('מסתובב'), detail: '—' };
  // The result is an index into the segments. If that place is empty, the text ends after the
  // colon instead of showing "undefined".
  const detail = spin
    ? translate('יצא: {0}', isolateText(spin.segments[spin.resultIndex] ?? ''))
    : translate('עוד לא סובב');
  return { kind: 'idle', state: translate('מוכן'), detail };
}

function timerStanding({ running, endsAt, remainingMs }: TimerState, now: number): Standing {
  // A running timer is measured by its end and a stopped one by what was left. With `now` at
  // 1,000,000 and an end at 1,005,000, 5,000 ms are left; past the end it stays at 0.
  const left = running ? Math.max(0, endsAt - now) : remainingMs;
  const detail = formatDuration(left);
  // Comes before the question of running, so a timer that has reached its end shows as over even
  // while it is still marked as running.
  if (left <= 0) return { kind: 'err', state: translate('נגמר'), detail };
  if (running) return { kind: 'live', state: translate('רץ'), detail };
  // Only the word before `¦` is shown.
  return { kind: 'idle', state: translate('עצור¦stopped'), detail };
}

function auctionStanding({ running, endsAt, bids, winner }: StripGames['auction'], now: number): Standing {
  // Bids come highest first, so the first one leads; with no bids it is undefined.
  const [leader] = bids;
  if (running) {
    return {
      kind: 'live',
      state: translate('רצה · {0}', formatDuration(endsAt - now)),
      detail: leader
        ? translate('מוביל: {0} ({1})', isolateText(leader.user.name), formatHe(leader.value))
        : translate('אין הצעות עדיין'),
    };
  }
  // Asked only once the auction has stopped, so a winner is not named while bids still come in.
  // Stopped without a winner, it reads as not active, even if bids are left.
  if (winner)
    return {
      kind: 'ok',
      state: translate('הסתיימה'),
      detail: translate('זכה: {0}', isolateText(winner.user.name)),
    };
  return { kind: 'idle', state: translate('לא פעילה'), detail: '—' };
}

function teamsStanding(challenge: ChallengeState): Standing {
  const { status, teams, winner, draw } = challenge;
  if (status === 'ended') {
    // The draw goes first because `winner` may be set along with it: a draw with winner 0 still
    // reads as a draw. Otherwise `winner` is an index into `teams`, so 2 names the third team.
    const detail = draw
      ? translate('תיקו')
      : translate('ניצחו: {0}', isolateText(teams[winner ?? 0]?.name ?? ''));
    return { kind: 'ok', state: translate('הסתיים'), detail };
  }
  // The end has been dealt with above, so what is left here is a pause or a challenge that is not
  // on.
  if (!isChallengeLive(challenge)) {
    return {
      kind: 'idle',
      state: status === 'paused' ? translate('מושהה') : translate('לא פעיל'),
      detail: '—',
    };
  }
  // Sorted as a copy, to leave the live state's own order alone. The sort is stable, so with
  // scores 5, 9, 9 the second team leads, not the third.
  const [leader] = [...teams].sort((one, other) => other.score - one.score);
  // While nobody has scored there is no leader to name, though the first team would come out on
  // top of the sort.
  const detail = leader && leader.score > 0 ? translate('מובילים: {0}', isolateText(leader.name)) : '—';
  return { kind: 'live', state: translate('הקרב רץ'), detail };
}
