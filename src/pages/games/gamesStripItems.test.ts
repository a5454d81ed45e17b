/*
 * Checks the words and the kind that the strip shows for each state of the four games. Each case
 * changes one game on top of the initial live state and reads one item by its position, with a
 * fixed `now` so that the countdowns come out the same each time.
 */
import { expect, test } from 'vitest';
import { initialLiveState } from '@/core/live/liveState';
import { type ChallengeState, emptyTeamChallenge } from '@/core/model/challenges/teamChallenge';
import { withoutDirectionMarks } from '@/core/model/text/textDirection';
import { gamesStripItems, type StripGames } from './gamesStripItems';

const now = 1_000_000;
const before = initialLiveState.games as unknown as StripGames;
/**
 * `index` follows the order of `gamesStripItems`: 0 wheel, 1 timer, 2 auction, 3 teams. Another
 * order there breaks these cases.
 */
const read = (games: Partial<StripGames>, index: number, spinning = false) => {
  const { kind, state, detail } = gamesStripItems({ ...before, ...games }, now, spinning)[index]!;
  // The direction marks around names are taken out, so the expected texts can be written plainly.
  return [kind, state, withoutDirectionMarks(detail)];
};
const team = (name: string, score: number) => ({ name, score, color: '', gifts: [], members: 0, mvp: null });
/**
 * The second and third teams are tied at 9, which lets the cases tell who is named as leader when
 * scores are equal.
 */
const teams = (change: Partial<ChallengeState>) => ({
  teams: { ...emptyTeamChallenge, teams: [team('א', 5), team('ב', 9), team('ג', 9)], ...change },
});
const spin = { id: 1, durationMs: 2000, segments: ['שיר'], resultIndex: 0 };
const noa = { user: { name: 'Noa' }, value: 1200 };

// The running timer has 3,600,500 ms left and shows 1:00:01, so a started second counts as a whole
// one. The wheel whose segments are gone must still give a line, with nothing after the colon.
test.each<[string, Partial<StripGames>, number, string[]]>([
  ['no spin yet', {}, 0, ['idle', 'מוכן', 'עוד לא סובב']],
  ['a spin', { wheel: spin }, 0, ['idle', 'מוכן', 'יצא: שיר']],
  ['a result that is gone', { wheel: { ...spin, segments: [] } }, 0, ['idle', 'מוכן', 'יצא: ']],
  ['no time left', {}, 1, ['err', 'נגמר', '00:00']],
  [
    'a running timer',
    { timer: { running: true, endsAt: now + 3_600_500, remainingMs: 0 } },
    1,
    ['live', 'רץ', '1:00:01'],
  ],
  [
    'a stopped timer',
    { timer: { running: false, endsAt: 0, remainingMs: 90_000 } },
    1,
    ['idle', 'עצור', '01:30'],
  ],
  ['no auction', {}, 2, ['idle', 'לא פעילה', '—']],
  [
    'an auction',
    { auction: { running: true, endsAt: now + 5000, bids: [noa], winner: null } },
    2,
    ['live', 'רצה · 00:05', 'מוביל: Noa (1,200)'],
  ],
  [
    'an auction that is over',
    { auction: { running: false, endsAt: now, bids: [noa], winner: noa } },
    2,
    ['ok', 'הסתיימה', 'זכה: Noa'],
  ],
  ['the earlier of two leaders', teams({ status: 'sudden' }), 3, ['live', 'הקרב רץ', 'מובילים: ב']],
  ['a pause', teams({ status: 'paused' }), 3, ['idle', 'מושהה', '—']],
  ['a winning team', teams({ status: 'ended', winner: 2 }), 3, ['ok', 'הסתיים', 'ניצחו: ג']],
  ['an end without a winner', teams({ status: 'ended' }), 3, ['ok', 'הסתיים', 'ניצחו: א']],
  ['a draw', teams({ status: 'ended', draw: true, winner: 0 }), 3, ['ok', 'הסתיים', 'תיקו']],
])('the strip tells of %s', (_case, games, index, shown) => {
  expect(read(games, index)).toEqual(shown);
});

// The spin already carries its `resultIndex` here, yet the detail must stay a dash while
// `spinning` is true.
test('the strip keeps the result to itself until the wheel stands', () => {
  expect(read({ wheel: spin }, 0, true)).toEqual(['live', 'מסתובב', '—']);
});
