/*
 * Plays three games with simulated gifts and the dashboard's buttons, while overlays show them. In
 * each test the program is killed in the middle and started again, and what was given before must
 * still count. An overlay that is opened late has to show the same as the one from the start.
 */
import { expect, test } from 'vitest';
import { startTavro } from './tavro.mjs';

/** A game's card on the dashboard, an overlay that is there from the start, and more that come later. */
async function play(kind, anchor) {
  const tavro = await startTavro();
  const overlays = [];
  // `shows` waits for all overlays opened so far, so a late one counts from here on.
  const open = async () =>
    overlays.push(await tavro.open(`/w/${kind}/overlay.html`, { width: 600, height: 600 }));
  await open();
  const page = await tavro.open('/#/games');
  const card = page.locator(`#${anchor}`);
  await card.getByRole('button').first().waitFor();
  return {
    tavro,
    page,
    open,
    // Exact, because a longer label may contain a shorter one.
    press: name => card.getByRole('button', { name, exact: true }).first().click(),
    // The id is the name as well, so overlays can be searched for it.
    give: (id, coins) =>
      tavro.post('/api/simulate', { type: 'gift', user: { id, name: id }, gift: 'Rose', coins, count: 1 }),
    // At once: not all of it stays.
    shows: text => Promise.all(overlays.map(overlay => overlay.getByText(text).first().waitFor())),
  };
}

test('the highest bid wins the auction, which a crash does not end', async () => {
  const { tavro, page, open, press, give, shows } = await play('auction', 'game-auction');
  await press('התחל מכירה');
  await shows('שלחו מתנה כדי להשתתף');
  await give('noa', 300);
  await give('dan', 200);
  await tavro.kill();
  await tavro.startAgain();
  // With the 200 from before the crash this makes 350, more than noa's 300. Had the crash lost
  // them, dan would have 150.
  await give('dan', 150);
  await open();
  await shows('350');
  await press('סיים עכשיו');
  // The dialog's button has the same name as the card's, and confirms it.
  await page.getByRole('dialog').getByRole('button', { name: 'סיים עכשיו', exact: true }).click();
  await shows('זכה במכירה!');
  expect((await tavro.told('games')).games.auction.winner).toMatchObject({ user: { id: 'dan' }, value: 350 });
});

test('gifts bring the boss down, and the next one comes by itself', async () => {
  const { tavro, open, press, give, shows } = await play('bossBattle', 'game-boss');
  const state = async () => (await tavro.told('games')).games.arena.bossBattle;
  // Read before the gift, to compare with what is left after the restart.
  const { hp } = await state();
  await give('noa', 300);
  await tavro.kill();
  await tavro.startAgain();
  await open();
  await shows('noa');
  expect((await state()).hp).toBeLessThan(hp);
  await press('הבס עכשיו');
  await shows('K.O.');
  // Nobody presses anything for the second wave, so it gets time to come.
  await expect.poll(async () => (await state()).wave, { timeout: 30_000 }).toBe(2);
});

test('whoever gives more takes the throne, on every overlay', async () => {
  const { tavro, open, give, shows } = await play('throneKing', 'game-throne');
  await give('noa', 300);
  await shows('noa');
  await give('dan', 500);
  await open();
  await shows('dan');
  await tavro.kill();
  await tavro.startAgain();
  // Asked of the restarted program, so the throne has outlasted the crash.
  expect((await tavro.told('games')).games.arena.throneKing.king).toMatchObject({ id: 'dan', coins: 500 });
});
