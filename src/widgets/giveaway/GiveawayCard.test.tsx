// @vitest-environment happy-dom
import { expect, test } from 'vitest';
import { initialLiveState } from '@/core/live/liveState';
import type { GiveawayState } from '@/core/model/live/live';
import { hostView } from '@/overlay/testing/hostView';
import GiveawayCard from './GiveawayCard';

/**
 * Lays the given fields over a closed, empty giveaway and leaves the other games at their initial
 * state.
 */
const round = (giveaway: Partial<GiveawayState>) => ({
  games: {
    ...initialLiveState.games,
    giveaway: { open: false, keyword: '', entries: 0, recent: [], winners: [], ...giveaway },
  },
});
/**
 * The id equals the name, so another name also counts as another winner.
 */
const viewer = (name: string) => ({ id: name, name, avatar: '' });

// One mounted card goes through the whole course: nothing, entry, two winners, one winner, and
// past winners, who leave the page empty again. The wording changes between plural and singular
// with their number.
test('tells how to take part, then who has won, and leaves when there is nothing to tell', () => {
  const { page, show } = hostView(GiveawayCard, 'giveaway', round({}));
  expect(page.textContent).toBe('');
  show(round({ open: true, entries: 1280 }));
  expect(page.textContent).toBe('הגרלהכתבו !join בצ׳אט כדי להשתתף1,280 משתתפים');
  show(round({ winners: [viewer('Dana'), viewer('נועה')] }));
  expect(page.textContent).toBe('הגרלההזוכים: Dana, נועה');
  show(round({ winners: [viewer('נועה')] }));
  expect(page.textContent).toBe('הגרלההזוכה: נועה');
  show(round({ winners: [viewer('Dana')], past: true }));
  expect(page.textContent).toBe('');
});

// Dana is there at the first render and gets no confetti; the change to another winner brings it.
test('celebrates new winners, and none that had won before the overlay was opened', () => {
  const { page, show } = hostView(GiveawayCard, 'giveaway', round({ winners: [viewer('Dana')] }));
  expect(page.querySelector('.pk-confetti')).toBeNull();
  show(round({ winners: [viewer('נועה')] }));
  expect(page.querySelector('.pk-confetti')).not.toBeNull();
});
