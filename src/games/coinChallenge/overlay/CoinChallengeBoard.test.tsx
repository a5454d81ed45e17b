// @vitest-environment happy-dom
import { expect, test } from 'vitest';
import { initialLiveState } from '@/core/live/liveState';
import { hostView } from '@/overlay/testing/hostView';
import type { CoinChallengeState } from '../rules';
import { sampleCoinChallenge } from '../samples';
import CoinChallengeBoard from './CoinChallengeBoard';

const plain = sampleCoinChallenge();
// With pictures, no initial stands among the texts.
const top = plain.top.map(player => ({ ...player, user: { ...player.user, avatar: '/face.png' } }));
const sample = { ...plain, top };
/**
 * Builds the games state around the sample, so a test names just the fields it is about.
 */
const challenge = (change: Partial<CoinChallengeState> = {}) => ({
  games: { ...initialLiveState.games, coinChallenge: { ...sample, ...change } },
});

test('the board lists who plays, invites to what is free, and tells what was just sent', () => {
  const { page, show } = hostView(
    CoinChallengeBoard,
    'coinChallenge',
    challenge({ last: { id: 1, userId: 's1', coins: 5 } }),
  );
  const rows = () => Array.from(page.querySelectorAll('.cc-row'), ({ textContent }) => textContent);
  // A row's text is its badge, name and coins run together: 1, the name, 1,480. The gift was
  // already there when the board mounted, so no +5 floats.
  expect(rows()).toEqual(['1נועה1,480', '2איתי920', '3דנה640', '4עומר210', '5מאיה95']);
  show(challenge({ slots: 3, last: { id: 2, userId: 's5', coins: 1000 } }));
  // Five leaders on three places still get five rows, as the list isn't cut here.
  expect(rows()).toHaveLength(5);
  expect(rows()[4]).toBe('5מאיה95+1,000');
  show(challenge({ top: sample.top.slice(0, 1), slots: 3 }));
  // One leader on three places leaves two free rows, which hold nothing but their numbers.
  expect(rows().slice(1)).toEqual(['2', '3']);
  show(challenge({ top: [], slots: 3, coins: 900, target: 600 }));
  expect(rows()).toEqual(['1שלחו מתנה כדי להיכנס ללוח', '2', '3']);
  // 900 of 600 would be 1.5, but the bar stops at full while the text tells the true sum.
  expect(page.querySelector<HTMLElement>('.cc-goal > i')!.style.transform).toBe('scaleX(1)');
  expect(page.querySelector('.cc-goal')!.textContent).toBe('900 / 600');
});

test('in the end the best three stand on the podium, the winner in the middle', () => {
  const { page, show } = hostView(CoinChallengeBoard, 'coinChallenge', challenge({ status: 'ended' }));
  const steps = () => Array.from(page.querySelectorAll('.cc-step'), ({ textContent }) => textContent);
  // The second place comes first in the page. Each text ends with the place, so 920 and 2 read as
  // 9202.
  expect(steps()).toEqual(['איתי9202', 'נועה1,4801', 'דנה6403']);
  expect(page.querySelector('.cc-winner')!.textContent).toBe('הזוכה: נועה');
  expect(page.querySelector('[role=timer]')!.textContent).toBe('המובילים');
  show(challenge({ status: 'ended', top: sample.top.slice(0, 1) }));
  // Places without a player keep their numbered block.
  expect(steps()).toEqual(['2', 'נועה1,4801', '3']);
  show(challenge({ status: 'ended', top: [], title: ' הערב ' }));
  expect(page.textContent).toContain('הפעם אף אחד לא השתתף');
  // Without a challenge in the games state, the board draws nothing.
  show({ games: initialLiveState.games });
  expect(page.textContent).toBe('');
});
