/*
 * Sends simulated gifts to the host and looks for them on an overlay that stays open while the
 * host is killed and started again. The total is read back from the host each time, so the card
 * and the count are checked apart.
 */
import { expect, test } from 'vitest';
import { startTavro } from './tavro.mjs';

const roses = (id, name) => ({ type: 'gift', user: { id, name }, gift: 'Rose', coins: 1, count: 5 });
const coins = async tavro => (await tavro.told('stats')).stats.coins;

test('a gift shows as one card on the overlay, counts, and survives a crash of the host', async () => {
  const tavro = await startTavro();
  const overlay = await tavro.open('/live/portrait/overlay.html', { width: 360, height: 640 });
  // The stage stands: from now on nothing that happens may be missed.
  await overlay.locator('#root > *').first().waitFor({ state: 'attached' });

  const answer = await tavro.post('/api/simulate', roses('u1', 'Noa'));
  expect(answer).toMatchObject({ ok: true, result: { alert: true } });
  await overlay.getByText(/Noa.*Rose ×5/).waitFor();
  expect(await coins(tavro)).toBe(5);

  await tavro.kill();
  await tavro.startAgain();
  // Still 5 after the kill: the count was kept without an orderly end.
  expect(await coins(tavro)).toBe(5);
  // The overlay has to be back before the next gift, or its card could be missed.
  await expect
    .poll(async () => (await tavro.told('presence')).presence.portrait, { timeout: 20_000 })
    .toBe(1);
  await tavro.post('/api/simulate', roses('u2', 'Dana'));
  await overlay.getByText(/Dana.*Rose ×5/).waitFor();
  expect(await coins(tavro)).toBe(10);
});
