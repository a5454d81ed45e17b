// @vitest-environment happy-dom
import { expect, test } from 'vitest';
import { initialLiveState } from '@/core/live/liveState';
import type { ChallengeState } from '@/core/model/challenges/teamChallenge';
import { hostView } from '@/overlay/testing/hostView';
import { sampleGiftBattle } from '../samples';
import GiftBattleBoard from './GiftBattleBoard';

// Answers requests with an empty object, so that the board can be drawn without a host.
Object.assign(globalThis, { fetch: async () => Response.json({}) });

/**
 * Swaps just the battle in the live games, with the given fields laid over the sample.
 */
const battle = (change: Partial<ChallengeState> = {}) => ({
  games: { ...initialLiveState.games, giftBattle: { ...sampleGiftBattle(), ...change } },
});
/**
 * The sample has two teams, so a third score borrows the first team again. Names and colors then
 * repeat, but the scores are what counts here.
 */
const scored = (...scores: number[]) =>
  scores.map((score, team) => ({ ...sampleGiftBattle().teams[team % 2]!, score }));

test('only a team that is ahead of all others leads', () => {
  const { page, show } = hostView(GiftBattleBoard, 'giftBattle', battle());
  // The position of the first card marked as leading, or -1 if there is none.
  const leads = () =>
    Array.from(page.querySelectorAll('.gb-card'), card => card.hasAttribute('data-lead')).indexOf(true);
  expect([leads(), page.querySelector('.gb-versus')?.textContent]).toEqual([0, 'VS']);
  // Ahead of two others, level at the top, and ahead of a negative score with nothing gained.
  for (const [scores, leader] of [
    [[5, 9, 5], 1],
    [[9, 9, 5], -1],
    [[0, -5], -1],
  ] as [number[], number][]) {
    show(battle({ teams: scored(...scores) }));
    expect(leads()).toBe(leader);
  }
  // A battle without teams draws nothing at all, as there is no preview to fall back on.
  show(battle({ teams: [] }));
  expect(page.textContent).toBe('');
});

test('the result names the winners with all others, or every team of a draw', () => {
  const { page, show } = hostView(GiftBattleBoard, 'giftBattle', battle({ status: 'ended', winner: 0 }));
  // Strips the invisible characters that isolate text direction, so that the expected strings can
  // be written plainly.
  const result = () => page.querySelector('[role=status]')!.textContent!.replace(/[\u2068\u2069]/g, '');
  expect(result()).toBe('המנצחיםורדים1,340אצבעות 980');
  show(battle({ status: 'ended', winner: null, teams: scored(7, 7) }));
  expect(result()).toBe('תיקו!אף קבוצה לא ניצחה הפעםורדים7אצבעות7');
});
