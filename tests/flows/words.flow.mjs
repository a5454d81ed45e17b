/*
 * Plays one round of hangman with a word typed into the dashboard card: chat messages go in
 * through the host, and the result is read from its state and from an overlay page. The host is
 * killed halfway, so the round has to outlive it.
 */
import { expect, test } from 'vitest';
import { startTavro } from './tavro.mjs';

const says = (id, text) => ({ type: 'chat', user: { id, name: id }, text });

test('the chat solves the streamer’s own word on the stream, and other games’ commands cost no life', async () => {
  const tavro = await startTavro();
  const page = await tavro.open('/#/games');
  const card = page.locator('#game-words');
  await card.getByRole('tab', { name: 'איש תלוי' }).click();
  await card.getByText('English', { exact: true }).click();
  await card.getByRole('button', { name: 'שמור חוקים' }).click();
  await card.getByRole('button', { name: 'שמור חוקים', disabled: true }).waitFor();
  await card.getByLabel('מילה או ביטוי משלכם').fill('lamp');
  await card.getByRole('button', { name: 'התחל איתה' }).click();
  await card.getByText('סיבוב רץ').waitFor();

  const overlay = await tavro.open('/w/hangman/overlay.html', { width: 360, height: 360 });
  // Counting starts at 0: the fourth cell appears once the four letters of "lamp" have their
  // places.
  await overlay.locator('.hgm-cell').nth(3).waitFor();
  const board = async () => (await tavro.told('games')).games.words.hangman;
  // As long as the word, and not in it: it would be a guess if it weren't the wheel's.
  for (const text of ['!spin', 'l', '!l']) await tavro.post('/api/simulate', says('mia', text));
  // Who has just guessed has to wait.
  for (const viewer of ['mia', 'tom']) await tavro.post('/api/simulate', says(viewer, '!x'));
  // `toMatchObject` wants arrays of equal length, so Tom's X must be the only miss: neither
  // "!spin" nor Mia's X may be in the list.
  expect(await board()).toMatchObject({
    cells: ['L', null, null, null],
    misses: [{ text: 'X', by: { id: 'tom' } }],
  });

  await tavro.kill();
  await tavro.startAgain();
  // The overlay page was opened before the kill and isn't reloaded, so it must find the new host
  // by itself to show this.
  await tavro.post('/api/simulate', says('leo', '!lamp'));
  await overlay.getByText('SOLVED').waitFor();
  await overlay.getByText('leo').first().waitFor();
  expect(await board()).toMatchObject({ phase: 'solved', answer: 'LAMP', winner: { id: 'leo' } });
});
