/*
 * Plays the two chat games through simulated messages. The queue test lets viewers join, one of
 * them pay to get ahead and be called, and then kills the host. The quiz test imports its own
 * questions and compares an overlay that was there from the start with one opened in the middle of
 * a question.
 */
import { expect, test } from 'vitest';
import { startTavro } from './tavro.mjs';

const says = (id, text) => ({ type: 'chat', user: { id, name: id }, text });

test('viewers join from the chat, skip with a gift and are called, also after a crash', async () => {
  const tavro = await startTavro();
  const page = await tavro.open('/#/games');
  const card = page.locator('#game-queue');
  const press = name => card.getByRole('button', { name, exact: true }).first().click();
  await press('פתח תור');
  await card.getByText('פתוח · 0').waitFor();
  const overlay = await tavro.open('/w/queue/overlay.html', { width: 600, height: 600 });
  const rows = () => overlay.locator('.qu-row .tx-name:first-child').allInnerTexts();

  await card.getByText('דילוג עם מתנה').click();
  await card.getByLabel('מטבעות לדילוג').fill('50');
  await press('שמור');
  await page.getByText('חוקי התור נשמרו').first().waitFor();
  // They join one after the other, so omer starts in the last place.
  for (const id of ['noa', 'dan', 'omer']) await tavro.post('/api/simulate', says(id, '!join'));
  // 5 roses of 10 coins make 50, exactly the price of a skip that was just saved.
  const gift = { type: 'gift', user: { id: 'omer', name: 'omer' }, gift: 'Rose', coins: 10, count: 5 };
  await tavro.post('/api/simulate', gift);
  await expect.poll(() => overlay.locator('.qu-row[data-first]').innerText()).toContain('omer');
  // A skip moves the viewer and must not leave a second entry behind.
  expect((await rows()).length).toBe(3);

  await card.getByRole('button', { name: /^הבא: / }).click();
  await overlay.locator('.qu-now').getByText('omer').waitFor();
  await tavro.kill();
  await tavro.startAgain();
  const { queue } = (await tavro.told('games')).games.play;
  // omer stays called after the restart and is no longer among those waiting; the others keep the
  // order in which they joined.
  expect([queue.current.user.id, ...queue.entries.map(({ user }) => user.id)]).toEqual([
    ...['omer', 'noa', 'dan'],
  ]);
});

test('the chat answers a quiz to its end, and every overlay shows the same', async () => {
  const tavro = await startTavro();
  // The place is also the right answer: 0 ('yes') for the first question, 1 ('no') for the second.
  const questions = ['one', 'two'].map((q, place) => ({ q, answers: ['yes', 'no'], correct: place }));
  await tavro.post('/api/games/quiz/importPack', { data: questions, name: 'Mine' });
  const state = async () => (await tavro.told('games')).games.play.quiz;
  const { packs } = await state();
  // The pack just imported is the last in the list. Its own order is asked for, so 'one' surely
  // comes before 'two'.
  const setup = { packId: packs.at(-1).id, count: 2, order: 'pack', seconds: 60 };
  await tavro.post('/api/games/quiz/start', { setup });
  const open = () => tavro.open('/w/quiz/overlay.html', { width: 600, height: 420 });
  const early = await open();
  await early.getByText('one', { exact: true }).waitFor();
  await tavro.post('/api/simulate', says('noa', 'A'));
  // A letter and a number both count as answers: 'A' is the first, '2' the second.
  await tavro.post('/api/simulate', says('dan', '2'));
  const late = await open();
  for (const page of [early, late]) await page.getByText('2 ענו').waitFor();
  // While the question is open the state holds -1 in place of the right answer, so no overlay can
  // give it away.
  expect((await state()).correct).toBe(-1);

  const page = await tavro.open('/#/games');
  const press = name => page.locator('#game-quiz').getByRole('button', { name, exact: true }).first().click();
  await press('חשוף תשובה');
  for (const overlay of [early, late]) await overlay.locator('[data-right]').getByText('yes').waitFor();
  await press('השאלה הבאה');
  await early.getByText('two', { exact: true }).waitFor();
  await tavro.post('/api/simulate', says('noa', 'B'));
  await press('חשוף תשובה');
  await press('לטבלה הסופית');
  for (const overlay of [early, late]) {
    await overlay.getByText('טבלת המובילים').waitFor();
    // noa was right both times. dan answered once and wrongly, and has no row.
    expect(await overlay.locator('.qz-row').allInnerTexts()).toHaveLength(1);
  }
});
