/*
 * Drives gift challenges through the real pages, with the host's address and its messages at hand
 * to compare against. The first test makes a challenge in the editor, sends gifts from a test room
 * and follows one number from the room over the host to the overlay and the panel, across a kill
 * and a restart. The second needs no room: it writes its challenges straight into the
 * configuration, then works on their cards and reads the saved data back after each change.
 */
import { expect, onTestFinished, test } from 'vitest';
import { openTestRoom } from '../../src/host/testing/room';
import { startTavro } from './tavro.mjs';

const button = (page, name) => page.getByRole('button', { name, exact: true });
const toast = (page, text) => page.locator('.toast', { hasText: text }).last().waitFor();
const viewer = { displayId: 'noa' };

test('fifty roses at 48, a combo of five, and a host that dies in the middle of it', async () => {
  const room = await openTestRoom('me');
  // Registered as soon as the room is open, so it is stopped even when a later step fails.
  onTestFinished(() => room.stop());
  room.goLive();
  const tavro = await startTavro({ room: room.address });
  const page = await tavro.open('/#/giftchallenges', { width: 1280, height: 720 });
  await button(page, 'אתגר חדש').first().click();
  const editor = page.getByRole('dialog');
  await editor.getByRole('option', { name: /^Rose 1/ }).click();
  await button(editor, 'צור אתגר').click();
  await toast(page, 'האתגר נוצר. העתק את הלינק שלו לשידור.');
  // The editor doesn't show the id, so it is read from the host's data; the overlay's address is
  // built from it.
  const [{ id }] = (await tavro.told('data')).data.giftChallenges.items;
  const overlay = await tavro.open(`/w/gc-${id}/overlay.html`, { width: 400, height: 400 });
  await page.getByText('בשידור', { exact: true }).waitFor();

  await tavro.post('/api/connect', { username: 'me' });
  // A gift sent before the host has joined the room would reach nobody, so the guest is waited for
  // first.
  await expect.poll(() => room.guests, { timeout: 20_000 }).toBe(1);
  const rose = { name: 'Rose', coins: 1 };
  room.gift(viewer, { ...rose, count: 48, streak: '1', ended: true });
  await overlay.getByText('48', { exact: true }).waitFor();
  // Within a streak `count` is the running total, not an addition: 1, 2, 3 make three roses, so 48
  // becomes 51 and not 54. The streak stays open, as `ended` is left out.
  for (const count of [1, 2, 3]) room.gift(viewer, { ...rose, count, streak: '2' });
  // Both waits start together, so the message of completion may come and go while the number is
  // still being looked for.
  await Promise.all([
    overlay.getByText('51', { exact: true }).waitFor(),
    overlay.getByText('הושלם!').waitFor(),
  ]);

  // What came in the last moment before a crash may be lost.
  await new Promise(resolve => setTimeout(resolve, 600));
  await tavro.kill();
  await tavro.startAgain();
  // Nobody asks for the connection this time: the restarted host has to return to the room by
  // itself.
  await expect.poll(() => room.guests, { timeout: 20_000 }).toBe(1);
  // The same streak goes on at 5. Three of those were counted before the kill, so 2 are added: 51
  // + 2 = 53. A host that had forgotten the streak would add all five and show 56.
  room.gift(viewer, { ...rose, count: 5, streak: '2', ended: true });
  await overlay.getByText('53', { exact: true }).waitFor();
  await page.getByText('53 / 50').waitFor();
  const { stats } = await tavro.told('stats');
  // The total of gifts, the count for this gift and the value of the challenge are kept apart, and
  // must agree after the restart.
  expect([stats.gifts, stats.giftCounts.rose, stats.giftChallenges[0].value]).toEqual([53, 53, 53]);
});

test('challenges are moved by hand, put in order, designed together and deleted; a refused save loses nothing', async () => {
  const tavro = await startTavro();
  // `fields` is spread last, so a test overrides just what it names. The name equals the id, which
  // lets `card` find a challenge by it.
  const challenge = (id, fields) => ({
    ...{
      id,
      name: id,
      gift: 'Rose',
      giftId: 0,
      image: '',
      countBy: 'quantity',
      target: 50,
      onReached: 'keep',
    },
    ...{ enabled: true, inBar: true, mechanic: 'count', mystery: false, revealAt: 50, timeLimit: 120 },
    ...{ rival: '', rivalGiftId: 0, rivalImage: '', stages: [], ...fields },
  });
  const put = (section, body) =>
    fetch(new URL(`/api/config/${section}`, tavro.address), {
      method: 'PUT',
      headers: { 'content-type': 'application/json' },
      body: JSON.stringify(body),
    });
  // The third challenge is a tug with an empty `rival`; the editor refuses to save it further down
  // until one is chosen.
  await put('giftChallenges', {
    resetOnNewStream: true,
    items: [
      challenge('one'),
      challenge('two', { countBy: 'coins' }),
      challenge('three', { mechanic: 'tug' }),
    ],
  });
  const setup = async () => (await tavro.told('data')).data;
  const page = await tavro.open('/#/giftchallenges', { width: 1280, height: 720 });
  const card = name => page.getByRole('article', { name, exact: true });

  // The steps are added to the value that is there: 0 + 1,000, then 1,000 - 100 = 900, which the
  // question before the reset must name.
  await button(card('two'), 'הוסף 1,000').click();
  await card('two').getByText('1,000 / 50').waitFor();
  await button(card('two'), 'הורד 100').click();
  await card('two').getByText('900 / 50').waitFor();
  await button(card('two'), 'איפוס ל-0').click();
  await page.getByText('האתגר יורד מ-900 ל-0 והצופים יראו את זה בשידור.').waitFor();
  await button(page.getByRole('alertdialog').or(page.getByRole('dialog')), 'איפוס ל-0').click();
  await card('two').getByText('0 / 50').waitFor();

  // Two steps take the first to the end: one, two, three; then two, one, three; then two, three,
  // one.
  await button(card('one'), 'הזז אחורה').click();
  await button(card('one'), 'הזז אחורה').click();
  await expect
    .poll(async () => (await setup()).giftChallenges.items.map(({ id }) => id))
    .toEqual(['two', 'three', 'one']);

  // A tug needs two gifts, and the host may be away: what was chosen stays to be seen.
  await button(card('three'), 'עריכה').click();
  const editor = page.getByRole('dialog');
  await editor.getByLabel('שם האתגר').fill('ורד נגד אריה');
  await button(editor, 'שמור').click();
  await toast(page, 'במשיכת חבל בוחרים מתנה לכל צד. בחר את המתנה היריבה.');
  await editor.getByLabel('חפש מתנה').first().fill('lion');
  await editor
    .getByRole('option', { name: /^Lion / })
    .first()
    .click();
  // The answer is given in the browser, so this save never reaches the host and its data stays as
  // it was.
  await page.route('**/api/config/giftChallenges', route => route.fulfill({ json: { ok: false } }));
  await button(editor, 'שמור').click();
  await toast(page, 'השמירה נכשלה. ודא שהאפליקציה פועלת ונסה שוב.');
  await page.unroute('**/api/config/giftChallenges');
  // Nothing is filled in again before this click, so the name and the rival that get saved are
  // those that outlived both refusals.
  await button(editor, 'שמור').click();
  await editor.waitFor({ state: 'detached' });
  // After the moves above, place 1 holds the tug. It was put in with `onReached: 'keep'` and comes
  // out of the editor with 'reset'.
  expect((await setup()).giftChallenges.items[1]).toMatchObject({
    name: 'ורד נגד אריה',
    rival: 'Lion',
    onReached: 'reset',
  });

  await put('links', [
    {
      ...{ id: 'link-gc-one', kind: 'giftCounter', name: 'x', visible: true, scale: 1 },
      rect: { portrait: { x: 0, y: 0, w: 100, h: 100 }, landscape: { x: 0, y: 0, w: 100, h: 100 } },
      settings: { theme: 'neon', challengeId: 'one', mode: 'single' },
    },
  ]);
  await button(card('one'), 'העיצוב הזה לכל לינקי האתגרים').click();
  await toast(page, 'העיצוב הועתק ל-4 לינקים של אתגרים');
  const designs = async () =>
    (await setup()).links.map(({ id, settings }) => `${id} ${settings.theme} ${settings.mode}`);
  // The theme goes to the other four links, while each has the mode of its own kind: the rotator
  // and the bar don't become 'single'.
  expect(await designs()).toEqual([
    'link-gc-one neon single',
    'link-gc-rotator neon rotator',
    'link-gc-bar neon bar',
    'link-gc-two neon single',
    'link-gc-three neon single',
  ]);

  await button(card('one'), 'מחק').click();
  await button(page.getByRole('alertdialog').or(page.getByRole('dialog')), 'מחק').click();
  await toast(page, 'האתגר נמחק');
  // The link of the deleted challenge goes with it: five become four.
  await expect.poll(async () => (await designs()).length).toBe(4);
});
