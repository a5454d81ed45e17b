// @vitest-environment happy-dom
import { act } from 'react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { initialLiveState } from '@/core/live/liveState';
import { tellPageAway } from '@/core/time/pageHidden';
import { hostPanel } from '@/overlay/editing/testing/hostPanel';
import { fakeCanvas } from '@/overlay/physics/testing/fakeCanvas';
import { hostView } from '@/overlay/testing/hostView';
import LootDropPanel from './LootDropPanel';
import LootDropWidget from './LootDropWidget';
import { grabLootCoin, idleLootRound, type LootRound, startLootRound } from './rules';

let page: ReturnType<typeof fakeCanvas>;
beforeEach(() => {
  page = fakeCanvas();
});
// A test that fails while the page is away would otherwise leave it away for the next one.
afterEach(() => {
  tellPageAway(false);
  page.remove();
});

/** In steps, since React draws what timers have set off only after each. */
async function pass(ms: number) {
  // pass(1300) makes steps of 500, 500 and 300 ms.
  for (let left = ms; left > 0; left -= 500) await act(() => page.pass(Math.min(500, left)));
}
const games = (lootDrop?: LootRound) => ({ ...initialLiveState.games, reactions: { lootDrop } });
/**
 * A new round is built on an earlier one, the idle one unless told otherwise. With 20 seconds and
 * a fixed seed, each run of the tests sees the same fall.
 */
const begin = (coins: number, from = idleLootRound) =>
  startLootRound(from, { now: Date.now(), coins, durationMs: 20_000, seed: 3, command: '!go' });
const noa = { id: 'noa', name: 'נועה', avatar: '/noa.png' };
/**
 * The last argument takes the place of a random number, so it is always the same coin that goes
 * for the same round.
 */
const grab = (round: LootRound, limit = 9) => grabLootCoin(round, noa, Date.now(), limit, 0);

test('tells the command while coins are left and then who was quickest, also when the host is late', async () => {
  const view = hostView(LootDropWidget, 'lootDrop', { games: games() });
  const text = () => view.page.textContent;
  await pass(100);
  // Without a round neither card is there and the canvas stays untouched.
  expect([text(), page.copied.mock.calls.length]).toEqual(['', 0]);

  let round = begin(3);
  view.show({ games: games(round) });
  await pass(3000);
  expect(text()).toBe('כתבו !go כדי לתפוס מטבע!נשארו 3 מתוך 3');
  expect(page.copied).toHaveBeenCalled();
  // The floor, three coins and their shadows are drawn as often as a coin has another picture.
  page.copied.mockClear();
  await pass(1000);
  // One picture of the scene takes 7 copies: the floor, and a coin and a shadow for each of three.
  // Coins turn 0.9 × 24 = 21.6 pictures a second, so 20 to 23 drawings fit, far fewer than a
  // screen shows.
  expect(page.copied.mock.calls.length / 7).toBeGreaterThan(19);
  expect(page.copied.mock.calls.length / 7).toBeLessThan(24);
  round = grab(round);
  view.show({ games: games(round) });
  expect(text()).toContain('נשארו 2 מתוך 3');
  // The third grab takes the last coin, and that alone ends the round: the results come without a
  // word from the host.
  round = grab(grab(round));
  view.show({ games: games(round) });
  await pass(1000);
  expect(text()).toBe('הכי זריזים1נועה×3');
  // Ten seconds after the end the results have left, too.
  await pass(9000);
  expect(text()).toBe('');

  round = begin(2, round);
  view.show({ games: games(round) });
  // The round lasts 20 seconds and its phase is still 'drop' after 23, as if the host were late.
  // The banner goes by the clock, but the results wait for 'done'.
  await pass(23_000);
  expect(text()).toBe('');
  page.copied.mockClear();
  await pass(10_000);
  // Past endsAt the coins stand still, so nothing is drawn again even though the round was never
  // closed.
  expect(page.copied).not.toHaveBeenCalled();
  // doneAt is the moment of the late news, so the results get their full time from here.
  view.show({ games: games({ ...round, phase: 'done', doneAt: Date.now() }) });
  expect(text()).toBe('אף אחד לא תפס הפעם');
});

test('an overlay that was hidden meanwhile draws the round that is on', async () => {
  const view = hostView(LootDropWidget, 'lootDrop', { games: games() });
  await pass(3000);
  act(() => tellPageAway(true));
  const round = begin(1);
  view.show({ games: games(round) });
  await pass(5000);
  page.copied.mockClear();
  await pass(1000);
  // The round came while the page was away, and its coins would be falling by now, yet nothing is
  // drawn.
  expect(page.copied).not.toHaveBeenCalled();
  act(() => tellPageAway(false));
  await pass(100);
  // No new round is handed over after the return: the engine finds the current one by itself.
  expect(page.copied).toHaveBeenCalled();
  expect(view.page.textContent).toContain('נשארו 1 מתוך 1');
});

test('a preview plays rounds by itself, and the real one as soon as there is one', async () => {
  const settings = { command: ' !take ', coinCount: 6 };
  const view = hostView(LootDropWidget, 'lootDrop', { preview: true, settings, games: games(idleLootRound) });
  const text = () => view.page.textContent;
  expect(text()).toContain('!take');
  // The sample starts with two of its six coins taken already, and the spaces around the command
  // are cut off.
  expect(text()).toContain('נשארו 4 מתוך 6');
  await pass(1300);
  expect(text()).toContain('נשארו 3 מתוך 6');
  await pass(5000);
  expect(text()).toContain('הכי זריזים');
  await pass(5000);
  expect(text()).toContain('!take');
  // A real round takes the place of the sample at once, whatever the sample was showing.
  view.show({ games: games(begin(50)) });
  expect(text()).toContain('נשארו 50 מתוך 50');
});

test('the panel drops coins and stops the round', async () => {
  const asked = vi.fn(async (..._request: Parameters<typeof fetch>) => Response.json({ ok: true }));
  const panel = await hostPanel(props => <LootDropPanel {...props} />, 'lootDrop', { coinCount: '20.4' });
  // Set only after the panel is there, so the list holds just the requests that the two buttons
  // make.
  vi.stubGlobal('fetch', asked);
  await panel.press('הפל מטבעות עכשיו');
  await panel.press('עצור סבב');
  const requests = asked.mock.calls.map(([path, request]) => [String(path), request?.body]);
  expect(requests).toEqual([
    ['/api/games/lootDrop/start', '{"coins":20}'],
    ['/api/games/lootDrop/stop', '{}'],
  ]);

  expect(panel.find('מתנה מינימלית')).not.toBeNull();
  await panel.press('רק הכפתור');
  // With the button as the only start, a smallest gift has no meaning: its field goes, and the
  // choice is the one setting written.
  expect([panel.find('מתנה מינימלית'), panel.writes]).toEqual([null, ['dropOn=manual']]);
});
