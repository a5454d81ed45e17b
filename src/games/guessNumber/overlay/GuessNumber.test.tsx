// @vitest-environment happy-dom
import { expect, onTestFinished, test, vi } from 'vitest';
import { initialLiveState } from '@/core/live/liveState';
import { tryGame } from '@/core/model/games/tryGame';
import { hostView } from '@/overlay/testing/hostView';
import engine from '../engine';
import { guessDefaults } from '../rules';
import GuessNumber from './GuessNumber';

test('who leads the race for gifts as time runs out wins it, but has not reached the number', () => {
  const table = tryGame(engine);
  // Only Date is faked, and set to the table's time, so that the view and the engine agree on the
  // moment while real timers keep working.
  vi.useFakeTimers({ now: table.now(), toFake: ['Date'] });
  onTestFinished(() => void vi.useRealTimers());
  const setup = { ...guessDefaults, mode: 'gift', giftTarget: 10, win: 'atLeast' };
  // Built anew at each call, because the table's state moves on between them.
  const live = () => ({ games: { ...initialLiveState.games, play: table.state().play } });
  table.ask('start', { setup });
  const { page, show } = hostView(GuessNumber, 'guessNumber', live());
  expect(page.textContent).toContain('יעד: 10 מתנות');
  table.gift('noa', 1, { count: 6 });
  // The stop comes at 6 of 10, so noa wins as leader only.
  table.ask('stop');
  show(live());
  // Without a space between them, the news line and the gift count run together in the text
  // content.
  expect(page.textContent).toContain('הזוכה: noa6 מתנות');
  table.ask('start', { setup });
  table.gift('noa', 1, { count: 10 });
  show(live());
  // The full 10 gifts end the round at once, and now the sentence does say that the number was
  // found.
  expect(page.textContent).toContain('noa מצא את המספר!10 מתנות');
});
