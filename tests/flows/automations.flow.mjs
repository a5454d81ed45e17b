/*
 * Builds automations in the dashboard's editor and checks them where they end up: in the host's
 * data, and in the messages that overlays and the dashboard get. The first test makes the same
 * automation by mouse and by keyboard, then sends gifts just below and at its value. The second
 * disturbs the editor with a refusal, a killed host, a reload and a second window, and what was
 * typed must survive each.
 */
import { once } from 'node:events';
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { expect, onTestFinished, test } from 'vitest';
import { WebSocket } from 'ws';
import { startTavro } from './tavro.mjs';

const clip = readFileSync(join(import.meta.dirname, '../../src/overlay/giftAnims/testing/packed.webm'));
const size = { width: 1280, height: 720 };

const button = (page, name) => page.getByRole('button', { name, exact: true });
/**
 * Toasts can stand together, so the last one with this text is meant.
 */
const toast = (page, text) => page.locator('.toast', { hasText: text }).last().waitFor();
const field = (page, name) => page.getByRole('textbox', { name, exact: true });

/** The program with one clip in its library. */
async function startWithClip() {
  const tavro = await startTavro();
  // Headers can't carry Hebrew letters as they are, hence the encoded name.
  const answer = await fetch(new URL('/api/media', tavro.address), {
    method: 'POST',
    headers: { 'x-filename': encodeURIComponent('אריה.webm'), 'content-type': 'application/octet-stream' },
    body: clip,
  });
  const { url } = await answer.json();
  // Asks the host and not the page, so it tells what is really saved.
  const rules = async () => (await tavro.told('data')).data.automations;
  const open = async () => {
    const page = await tavro.open('/#/automations', size);
    await button(page, 'צור אקשן חדש').waitFor();
    return page;
  };
  return { tavro, url, rules, open };
}

/** Greets the host like a page, and keeps what it then gets of a type. */
async function listen(tavro, hello, type) {
  const heard = [];
  const socket = new WebSocket(`${tavro.address.replace('http', 'ws')}ws`);
  onTestFinished(() => socket.close());
  // Listens before the greeting goes out, so that no message is missed.
  socket.on('message', data => {
    const message = JSON.parse(data);
    if (message.t === type) heard.push(message);
  });
  await once(socket, 'open');
  socket.send(JSON.stringify({ t: 'hello', ...hello }));
  // The first message after the greeting counts as its answer. Whoever simulates something before
  // that may not be heard.
  await once(socket, 'message');
  return heard;
}

test('a streamer writes what a gift of 100 coins sets off, by mouse and by keyboard, and it plays', async () => {
  const { tavro, url, rules, open } = await startWithClip();
  const page = await open();

  await button(page, 'צור אקשן חדש').click();
  await page.getByRole('radio', { name: 'מתנה בשווי' }).click();
  await button(page, 'הוסף שלב').click();
  await page.getByRole('menuitem', { name: 'סרטון או תמונה' }).click();
  await button(page, 'בחר').click();
  await page.locator('.ml-tile', { hasText: 'אריה' }).click();
  await button(page, 'הוסף שלב').click();
  await page.getByRole('menuitem', { name: 'הקראה בקול' }).click();
  await field(page, 'מה להקריא').fill('איזו מתנה, {שם}!');
  await button(page, 'שמור').click();
  await toast(page, 'האקשן נוצר');
  await button(page, 'סגור').click();
  await page.getByRole('dialog').waitFor({ state: 'detached' });

  const keys = async (...names) => {
    for (const name of names) {
      await page.keyboard.press(name);
      // A second Enter that comes sooner belongs to a double press.
      if (name === 'Enter') await page.waitForTimeout(510);
    }
  };
  /** Goes on by Tab until the focus is on something of that name. */
  const tabTo = async name => {
    // What the focused element is called: its aria-label, else its label's text, else its own
    // text.
    const at = () =>
      page.evaluate(() => {
        const { ariaLabel, labels, textContent } = document.activeElement;
        return ariaLabel ?? labels?.[0]?.textContent ?? textContent;
      });
    // Part of the name is enough, and the element that has the focus already counts. After 41 Tabs
    // it gives up, as the focus may go round for ever.
    for (let stops = 0; !(await at()).includes(name); stops++) {
      if (stops > 40) throw new Error(`Tab never comes to ${name}`);
      await keys('Tab');
    }
  };
  // Closing the dialog gives the focus back to the button that opened it, so Enter can open it
  // again.
  expect(await page.evaluate(() => document.activeElement.textContent)).toBe('צור אקשן חדש');
  await keys('Enter');
  await page.getByRole('dialog').waitFor();
  await tabTo('כל מתנה שנשלחת');
  // Goes to the first trigger of the group, which is the gift of a certain value, as the
  // comparison below confirms.
  await keys('Home');
  await tabTo('הוסף שלב');
  // The same three steps as by mouse: open the menu, take its first entry, open the library.
  await keys('Enter', 'Enter', 'Enter');
  await tabTo('אריה');
  await keys('Enter');
  await tabTo('הוסף שלב');
  // Three down from the first entry is reading aloud. Control+a selects the text that the new step
  // brings, so typing replaces it.
  await keys('Enter', 'ArrowDown', 'ArrowDown', 'ArrowDown', 'Enter', 'Control+a');
  await page.keyboard.type('איזו מתנה, ');
  // Presses the button that puts in `{שם}`, which the mouse's round typed by hand.
  await keys('Tab', 'Enter');
  // Until the focus is back in the text, the next character would go elsewhere.
  await page.waitForFunction(() => document.activeElement.tagName === 'TEXTAREA');
  await page.keyboard.type('!');
  await tabTo('שמור');
  await keys('Enter');
  await toast(page, 'האקשן נוצר');
  await keys('Escape');
  await page.getByRole('dialog').waitFor({ state: 'detached' });

  const [byMouse, byKeys, ...others] = await rules();
  expect(others).toEqual([]);
  // Only the ids may differ.
  expect({ ...byKeys, id: byMouse.id }).toEqual(byMouse);
  // Nobody typed the name or the 100: the editor gives both.
  expect(byMouse).toMatchObject({
    name: 'מתנה של 100 מטבעות ומעלה',
    trigger: 'gift_min',
    value: '100',
    actions: [
      { type: 'media', url, duration: 0 },
      { type: 'tts', text: 'איזו מתנה, {שם}!' },
    ],
  });

  // Both listeners must be known to the host before the first gift is sent.
  const shown = await listen(
    tavro,
    { role: 'overlay', orientation: 'landscape', link: 'screen-1' },
    'action',
  );
  const spoken = await listen(tavro, { role: 'dashboard', audio: true }, 'tts');
  const send = async coins => {
    const user = { id: 'noa', name: 'Noa' };
    const { result } = await tavro.post('/api/simulate', {
      type: 'gift',
      user,
      gift: 'Rose',
      coins,
      count: 1,
    });
    return result.automations;
  };
  // 99 is one too few and sets off nothing; 100 is enough for both automations, which have the
  // same name.
  expect([await send(99), await send(100)]).toEqual([[], [byMouse.name, byMouse.name]]);
  await expect.poll(() => shown.map(({ play }) => play.url)).toEqual([url, url]);
  // Searches the whole message as text, whatever its shape. Without a match there is no length,
  // and the poll goes on.
  await expect.poll(() => JSON.stringify(spoken).match(/איזו מתנה, Noa!/g)?.length).toBe(2);
});

test('what is typed into an automation outlasts a refused save, a host that is gone, a reload and another window', async () => {
  const { tavro, rules, open } = await startWithClip();
  const page = await open();
  await button(page, 'התחלות מוכנות').click();
  await page.getByRole('menuitem', { name: 'תודה על כל מתנה' }).click();
  const name = field(page, 'שם');
  await name.fill('תודה ענקית');

  // Answers in the host's place with a refusal; the host itself never gets this save.
  await page.route('**/api/config/automations', route =>
    route.fulfill({ json: { ok: false, message: 'webhook' } }),
  );
  await button(page, 'שמור').click();
  await toast(page, 'השמירה נכשלה: כתובת ה-Webhook צריכה להתחיל');
  await page.unroute('**/api/config/automations');
  // The text is still in the editor, and nothing has been saved.
  expect([await name.inputValue(), await rules()]).toEqual(['תודה ענקית', []]);

  await tavro.kill();
  await button(page, 'שמור').click();
  await toast(page, 'השמירה נכשלה. ודא שהאפליקציה פועלת ונסה שוב.');
  // Typed while no host runs, so only the browser can bring it back after the reload.
  await name.fill('תודה ענקית!');
  await tavro.startAgain();
  await page.reload();
  await toast(page, 'השינויים שלא נשמרו באקשן חזרו לעורך');
  await page.getByText('אקשן חדש', { exact: true }).waitFor();
  await button(page, 'שמור').click();
  await toast(page, 'האקשן נוצר');

  const other = await open();
  await button(other, 'ערוך').click();
  const text = field(other, 'הטקסט על המסך');
  await text.fill('תודה {שם}');
  // The windows change different fields of the same automation, and neither has saved yet.
  await name.fill('תודה');
  await button(page, 'שמור').click();
  await toast(page, 'האקשן נשמר');
  // The other window takes over the new name but keeps its own unsaved text, so its save
  // overwrites neither.
  await expect.poll(() => field(other, 'שם').inputValue()).toBe('תודה');
  await button(other, 'שמור').click();
  await toast(other, 'האקשן נשמר');
  expect(await rules()).toMatchObject([{ name: 'תודה', actions: [{ text: 'תודה {שם}' }] }]);

  // Deleted in one window while the other is writing: it can be saved again.
  await text.fill('תודה {שם} 🎁');
  await button(page, 'מחק את האקשן').click();
  await toast(page, 'נמחק');
  // The editor now holds a new automation, so saving creates one instead of changing one that is
  // gone.
  await other.getByText('אקשן חדש', { exact: true }).waitFor();
  await button(other, 'שמור').click();
  await toast(other, 'האקשן נוצר');
  expect(await rules()).toMatchObject([{ name: 'תודה', actions: [{ text: 'תודה {שם} 🎁' }] }]);
});
