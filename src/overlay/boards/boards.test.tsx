// @vitest-environment happy-dom
import { act } from 'react';
import { afterEach, expect, test, vi } from 'vitest';
import { type ChallengeState, emptyTeamChallenge } from '@/core/model/challenges/teamChallenge';
import { hostView } from '@/overlay/testing/hostView';
import { hostPanel } from '../editing/testing/hostPanel';
import ChallengeBoardPanel from './ChallengeBoardPanel';
import { ChallengeClock } from './ChallengeClock';
import { burstPieces, challengeClockLabel, isBoardVisible, segmentWidths, signedPoints } from './rules';
import { useResultWindow } from './useResultWindow';

const state = (change: Partial<ChallengeState>): ChallengeState => ({ ...emptyTeamChallenge, ...change });
const second = 1000;

// Runs after a failed test too, so a stopped clock can't leak into the next one.
afterEach(() => {
  vi.useRealTimers();
});

test('a bar is shared out by the scores, and every team keeps a part of it', () => {
  const widths = (least: number, ...scores: number[]) =>
    segmentWidths(
      scores.map(score => ({ score })),
      least,
    );
  expect(widths(12, 0, 0)).toEqual([50, 50]);
  // Each team first gets the least, 10, and the other 80 are shared 3 to 1: 60 and 20 more.
  expect(widths(10, 300, 100)).toEqual([70, 30]);
  // A negative score counts as none: 8 for each leaves 76, which the two others halve, 38 and 8
  // making 46.
  expect(widths(8, -50, 100, 100)).toEqual([8, 46, 46]);
  expect([5, 0, -1234].map(signedPoints)).toEqual(['+5', '0', '-1,234']);
});

// Label and digits are read as one text with no gap, so `הארכה 300:05` is the label `הארכה 3` and
// the time 00:05. A pause hides the overtime in the label, and a first overtime has no number.
test.each<[shown: string, label: string | null, change: Partial<ChallengeState>]>([
  ['02:00', null, { status: 'idle', remainingMs: 120 * second }],
  ['01:30', null, { status: 'running', remainingMs: 90 * second }],
  ['הארכה00:20', 'הארכה', { status: 'running', overtime: 1, remainingMs: 20 * second }],
  ['הארכה 300:05', 'הארכה 3', { status: 'running', overtime: 3, remainingMs: 5 * second }],
  ['מושהה00:30', 'מושהה', { status: 'paused', overtime: 1, remainingMs: 30 * second }],
  ['מוות פתאומי', 'מוות פתאומי', { status: 'sudden', remainingMs: 0 }],
  ['', null, { status: 'ended' }],
  ['', null, { status: 'running', durationMs: 0 }],
])('the clock shows %s', (shown, label, change) => {
  // The row's change is spread last, so the one with a duration of 0 really has no clock and,
  // without a label, draws nothing.
  const round = state({ durationMs: 120 * second, ...change });
  expect(challengeClockLabel(round)).toBe(label);
  const { page } = hostView(() => <ChallengeClock state={round} label={label} />, 'teams');
  expect(page.textContent).toBe(shown);
});

test('the last seconds count down on time, and look it', () => {
  vi.useFakeTimers({ now: 1_700_000_000_000 });
  // The duration only has to be above zero for the round to count as timed; what is left comes
  // from `endsAt`. The clock must be faked before this line, or the end would be set by the real
  // time.
  const round = state({ status: 'running', durationMs: 1, endsAt: Date.now() + 20_500 });
  const { page } = hostView(() => <ChallengeClock state={round} />, 'teams');
  const looks = () => [page.textContent, page.querySelector('[role=timer]')!.getAttribute('data-state')];
  // Part seconds round up: 20,500 ms read 00:21 and are still above the 20,000 where the look
  // changes. After 600 ms, 19,900 are left, and 10,000 later 9,900, under the limit for danger.
  expect(looks()).toEqual(['00:21', 'running']);
  act(() => vi.advanceTimersByTime(600));
  expect(looks()).toEqual(['00:20', 'low']);
  act(() => vi.advanceTimersByTime(10_000));
  expect(looks()).toEqual(['00:10', 'danger']);
});

test('a result leaves by itself when its time is over, and in an editor the board always stays', () => {
  vi.useFakeTimers({ now: 1_700_000_000_000 });
  const board = (resultMs: number) => {
    // Made once, outside the component. Built inside it, `endedAt` would move on with each drawing
    // and the result might never leave.
    const ended = state({ status: 'ended', endedAt: Date.now(), resultMs });
    return () => (isBoardVisible(ended, { settings: {} }, false, useResultWindow(ended)) ? 'here' : 'gone');
  };
  const views = [5000, 0].map(resultMs => hostView(board(resultMs), 'teams').page);
  // Stops 100 ms before the end of the 5000 and then goes 100 ms past it. A `resultMs` of 0 sets
  // no end, so that board stays.
  act(() => vi.advanceTimersByTime(4900));
  expect(views.map(({ textContent }) => textContent)).toEqual(['here', 'here']);
  act(() => vi.advanceTimersByTime(200));
  expect(views.map(({ textContent }) => textContent)).toEqual(['gone', 'here']);

  const hidden = { settings: { idle: 'hide' } };
  const seen = (status: ChallengeState['status'], preview: boolean) =>
    isBoardVisible(state({ status }), hidden, preview, false);
  // Hiding when idle holds back only a board that hasn't started, and only on the stream: the same
  // state shows in a preview, and a paused round shows in both.
  expect([seen('idle', false), seen('idle', true), seen('paused', false), seen('ended', true)]).toEqual([
    ...[false, true, true, true],
  ]);
});

test('confetti flies inwards from both sides, the same for the same colours', () => {
  const pieces = burstPieces(['#111111', '#222222']);
  // Two calls must agree, so the flights can't come from plain chance.
  expect(pieces).toEqual(burstPieces(['#111111', '#222222']));
  expect(pieces).toHaveLength(36);
  for (const { start, aside, up, lasts } of pieces) {
    // Positive only when a piece flies towards the middle: from 10 with 30 aside it is 30 × 40,
    // from 90 with -30 it is -30 × -40.
    expect(aside * (50 - start)).toBeGreaterThan(0);
    expect(Math.abs(aside) >= 30 && up >= 90 && up <= 240 && lasts >= 1.3).toBe(true);
  }
  // Without colours a piece still needs one to be seen, and gets white.
  expect(burstPieces([])[0]!.color).toBe('#ffffff');
});

test('the panel offers what the board of each kind has', async () => {
  const battle = await hostPanel(panel => <ChallengeBoardPanel {...panel} />, 'giftBattle');
  expect(battle.find('זירה')!.getAttribute('aria-pressed')).toBe('true');
  expect(battle.find('צבע')).toBe(null);
  // The second press writes `show`, so the panel has got its first write back as a setting.
  await battle.press('להציג לפני שהאתגר מתחיל');
  await battle.press('להציג לפני שהאתגר מתחיל');
  await battle.press('ספורט אלקטרוני');
  expect(battle.writes).toEqual(['idle=hide', 'idle=show', 'theme=esports']);

  const coins = await hostPanel(panel => <ChallengeBoardPanel {...panel} />, 'coinChallenge');
  await coins.fill('כותרת (ריק: הכותרת מהאתגר)', 'הערב');
  await coins.fill('צבע', '#00ff00');
  // The star stands on the typed title and the colour, not on the switch or the theme above. The
  // colour is the one that the panel writes with a third argument of `true`.
  expect(coins.writes).toEqual(['title=הערב*', 'color=#00ff00*']);
});
