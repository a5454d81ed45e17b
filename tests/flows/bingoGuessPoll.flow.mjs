/*
 * Plays bingo, the number guess and the prediction by simulated chat messages, and reads the
 * results from overlays, the host's state and the viewers' points. The games are started through
 * the API or on the dashboard. A crash in the middle of a prediction must not cost anyone their
 * stake.
 */
import { expect, test } from 'vitest';
import { startTavro } from './tavro.mjs';

const says = (id, text) => ({ type: 'chat', user: { id, name: id }, text });

const overlay = async (tavro, kind) => {
  const page = await tavro.open(`/w/${kind}/overlay.html`, { width: 600, height: 600 });
  return { page, shows: text => page.getByText(text).first().waitFor() };
};

test('the chat fills a line of the bingo card and claims it, on every overlay alike', async () => {
  const tavro = await startTavro();
  const early = await overlay(tavro, 'bingo');
  const words = ['אחד', 'שתיים', 'שלוש'];
  // Nine cells for a card of three by three. The first three, its top row, wait for a word in the
  // chat; the others have just their place as a label, "3" to "8".
  const cells = Array.from({ length: 9 }, (_, place) => ({
    label: words[place] ?? String(place),
    ...(words[place] && { kind: 'chat', word: words[place] }),
  }));
  await tavro.post('/api/games/bingo/start', { card: { size: 3, cells } });
  for (const word of words) await tavro.post('/api/simulate', says('noa', word));
  // Opened after the words were said, so it must get the state and not just the news.
  const late = await overlay(tavro, 'bingo');
  for (const { shows } of [early, late]) await shows('!bingo');
  // Someone else may claim the line that noa's words have filled.
  await tavro.post('/api/simulate', says('dan', '!bingo'));
  for (const { shows, page } of [early, late]) {
    await shows('dan');
    // The three words' cells, and one more that is done without a word.
    expect(await page.locator('.bg-cell[data-done]').count()).toBe(4);
  }
});

test('viewers find the number by the hints on the screen', async () => {
  const tavro = await startTavro();
  // Without a pause between guesses, as noa guesses again at once.
  await tavro.post('/api/games/guess/start', { setup: { min: 1, max: 1000, cooldownSec: 0 } });
  const { shows } = await overlay(tavro, 'guessNumber');
  const state = async () => (await tavro.told('games')).games.play.guessNumber;
  for (let round = await state(); round.status === 'running'; round = await state()) {
    // While the round runs, the host gives 0 in place of the number.
    expect(round.target).toBe(0);
    // Halves what is left: from 1 to 1000 the first guess is 500. Ten guesses are enough, as 2 to
    // the power of 10 is 1024.
    const middle = Math.floor((round.low + round.high) / 2);
    await tavro.post('/api/simulate', says('noa', String(middle)));
  }
  expect((await state()).guesses).toBeLessThanOrEqual(10);
  await shows('מצא את המספר!');
});

test('a prediction pays those who were right, and a crash gives all bets back', async () => {
  const tavro = await startTavro();
  const pointsOf = async id => {
    const answer = await fetch(new URL(`/api/viewers?q=${id}`, tavro.address));
    return (await answer.json()).viewers[0].points;
  };
  for (const id of ['noa', 'dan']) {
    // A message makes the viewer known, before points can be given.
    await tavro.post('/api/simulate', says(id, 'hi'));
    await tavro.post(`/api/viewers/${id}/points`, { delta: 1000 });
  }
  const page = await tavro.open('/#/games');
  const card = page.locator('#game-poll');
  const press = (name, within = card) => within.getByRole('button', { name, exact: true }).first().click();
  const open = async () => {
    await press('תחזית בנקודות');
    await press('פתח תחזית');
    await card.getByText('הימורים פתוחים').waitFor();
    // 500 points on the first outcome; dan puts 300 on the second.
    await tavro.post('/api/simulate', says('noa', '1 500'));
    await tavro.post('/api/simulate', says('dan', '2 300'));
    // What the messages bring themselves is no more than a point or two.
    return [await pointsOf('noa'), await pointsOf('dan')].map(Math.round);
  };
  const [noa, dan] = await open();
  await press('נעל הימורים');
  await press('ניצח');
  // The question stands outside the card, so the whole page is searched.
  await press('כן, לחלק', page);
  // The stakes were already taken when `noa` was read, so the only winner gets all 800, and dan's
  // points stay as they are.
  await expect.poll(async () => Math.round(await pointsOf('noa'))).toBe(noa + 800);
  expect(Math.round(await pointsOf('dan'))).toBe(dan);

  const atStake = await open();
  await tavro.kill();
  await tavro.startAgain();
  // Each gets back their own stake, 500 and 300, and no winnings.
  await expect
    .poll(async () => [await pointsOf('noa'), await pointsOf('dan')].map(Math.round))
    .toEqual([atStake[0] + 500, atStake[1] + 300]);
});
