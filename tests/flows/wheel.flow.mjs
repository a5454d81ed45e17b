/*
 * Checks the wheel of options from both ends, each test on a host of its own. The first works the
 * card in the dashboard and compares what it shows with the state the host tells. The second bets
 * through simulated chat, watches overlay pages come to rest, and follows one viewer's points from
 * stake to payout, then through a crash. Its steps build on each other: every balance is compared
 * with the one read just before.
 */
import { expect, test } from 'vitest';
import { startTavro } from './tavro.mjs';

const noa = { id: 'noa', name: 'Noa' };
const says = text => ({ type: 'chat', user: noa, text });
/** Long enough to open another overlay in the middle, also on a busy computer. */
const rules = { spinSeconds: 8, betOn: true, slices: Array(6).fill({ payout: 1.5 }) };

const openCard = async tavro => {
  const page = await tavro.open('/#/games');
  const card = page.locator('#game-wheel');
  await card.waitFor();
  return {
    card,
    // Without `exact`, the name שמור would also match the button שמור וסובב, and Playwright
    // refuses to click when two elements fit.
    press: name => card.getByRole('button', { name, exact: true }).click(),
    turnOn: name => card.getByRole('switch', { name }).click(),
    saved: () => card.getByText('אין שינויים').waitFor(),
    toast: text => page.getByText(text, { exact: true }).first().waitFor(),
  };
};

test('the card tells what bets bring back, saves at once, and takes a pasted list', async () => {
  const tavro = await startTavro();
  const { card, press, turnOn, saved, toast } = await openCard(tavro);
  await turnOn('הימור בנקודות');
  await turnOn('סיכויים, צבעים ופעולות');
  // The six payouts add up to 6, so a slice brings back 1 on average: 100 points for every 100
  // bet, as the line below expects.
  for (const [index, payout] of [0, 0, 1, 2, 0, 3].entries())
    await card.getByLabel(`החזר הימור של אפשרות ${index + 1}`).fill(String(payout));
  await card.getByText('בממוצע כל 100 נקודות שמהמרים מחזירות 100. כמעט הוגן.').waitFor();
  await press('שמור');
  await saved();

  await press('הוסף אפשרות');
  await card.getByLabel('אפשרות 7', { exact: true }).fill('  סיבוב נוסף ');
  await press('שמור');
  await saved();
  const { games } = await tavro.told('games');
  expect(games.arena.config.wheel.slices.map(({ payout }) => payout)).toEqual([0, 0, 1, 2, 0, 3, 0]);

  // Five presses leave two options. The first is always the one deleted, so the label stays the
  // same while the rest move up.
  for (let options = 7; options > 2; options--) await press('מחק את אפשרות 1');
  await card.getByLabel('אפשרות 1', { exact: true }).evaluate(
    (input, text) => {
      const clipboardData = new DataTransfer();
      clipboardData.setData('text', text);
      input.dispatchEvent(new ClipboardEvent('paste', { clipboardData, bubbles: true, cancelable: true }));
    },
    Array.from({ length: 20 }, (_, index) => `אתגר ${index + 1}`).join('\n'),
  );
  await toast('נכנסו רק 16 אפשרויות, זה המקסימום בגלגל');
  expect(await card.getByPlaceholder('כתוב אפשרות…').count()).toBe(16);
  await press('שמור וסובב');
  // Nobody has opened an overlay.
  await toast('אף אוברליי פתוח לא מציג את הגלגל, אז זה לא נראה בשידור.');
  expect((await tavro.told('games')).games.wheel.segments).toHaveLength(16);
});

/** The wheel alone on a page, which notes when and where it stops. */
async function openWheel(tavro) {
  const page = await tavro.open('/w/wheel/overlay.html', { width: 360, height: 360 });
  // The observer has to be in place before the wheel stops. `??=` keeps the first stop, so later
  // changes to the page can't move its time, and `stop` may be called long after it.
  await page.evaluate(() => {
    new MutationObserver(() => {
      const wheel = document.querySelector('.wh[data-phase="result"]');
      if (wheel) window.wheelStop ??= { at: Date.now(), result: wheel.querySelector('strong')?.textContent };
    }).observe(document.body, { subtree: true, childList: true, attributes: true });
  });
  return {
    turning: () => page.locator('.wh[data-phase="spinning"]').waitFor(),
    async stop() {
      const stop = await (await page.waitForFunction(() => window.wheelStop)).jsonValue();
      // The last frame comes a moment after the result.
      await page.waitForTimeout(100);
      return { ...stop, angle: await page.locator('.wh-disc').evaluate(disc => disc.style.transform) };
    },
  };
}

test('a bet in the chat spins the same wheel everywhere, and is paid when it stops', async () => {
  const tavro = await startTavro();
  const points = async () => {
    const answer = await fetch(new URL('/api/viewers?q=noa', tavro.address));
    return (await answer.json()).viewers[0].points;
  };
  await tavro.post('/api/games/arena/wheel', rules);
  await tavro.post('/api/simulate', says('hi'));
  await tavro.post('/api/viewers/noa/points', { delta: 100 });
  // Read after the gift of 100, which makes sure that the stake of 50 can be paid.
  const before = await points();
  const early = await Promise.all([openWheel(tavro), openWheel(tavro)]);

  const wheelNow = async () => (await tavro.told('games')).games.wheel;
  const spin = async () => {
    const { result } = await tavro.post('/api/simulate', says('!spin 50'));
    expect(result.games).toContain('גלגל מזל');
    return wheelNow();
  };
  const wheel = await spin();
  const staked = await points();
  // What the message itself brings is no more than a point or two.
  expect(staked).toBeLessThan(before - 40);
  await Promise.all(early.map(({ turning }) => turning()));
  expect(await points()).toBe(staked);
  // This page opens in the middle of the turn and must still end at the same angle as the two that
  // saw it begin.
  const late = await openWheel(tavro);

  const stops = await Promise.all([...early, late].map(({ stop }) => stop()));
  const end = wheel.startedAt + wheel.durationMs;
  for (const { at, result, angle } of stops) {
    expect(result).toBe(wheel.segments[wheel.resultIndex]);
    expect(angle).toBe(stops[0].angle);
    // Busy machines draw the last turn late.
    expect(Math.abs(at - end)).toBeLessThan(4000);
  }
  // All six slices pay 1.5, so wherever the wheel stops, a stake of 50 brings 75.
  await expect.poll(points).toBe(staked + 75);

  // The next one is cut off by a crash.
  const balance = await points();
  await spin();
  const atStake = await points();
  expect(atStake).toBeLessThan(balance - 40);
  // Only an id above the first wheel's shows that the second spin is the current one; a kill
  // before that would not interrupt it.
  await expect.poll(async () => (await wheelNow()).id, { timeout: 15_000 }).toBeGreaterThan(wheel.id);
  await tavro.kill();
  await tavro.startAgain();
  // The stake of 50 comes back, not the 75 of a finished spin.
  await expect.poll(points).toBe(atStake + 50);
});
