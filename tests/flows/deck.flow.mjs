/*
 * Runs the deck from both ends: a dashboard on which buttons are made, and a phone's page on which
 * they are pressed. Each test starts its own program with a picture in its library. All but the
 * first then put a ready deck of two pages into it over the API and take the phone's link once the
 * host says the deck is open. Presses are followed to where they take effect, be it a request,
 * another page or what the host tells.
 */
import { randomInt } from 'node:crypto';
import { readFileSync } from 'node:fs';
import { request as plainRequest } from 'node:http';
import { join } from 'node:path';
import { beforeEach, expect, test, vi } from 'vitest';
import { startTavro } from './tavro.mjs';

const phone = { width: 844, height: 390, touch: true };
const upright = { width: 390, height: 844, touch: true };
/**
 * Exact, because Playwright otherwise also accepts a button whose name merely contains this one.
 */
const button = (page, name) => page.getByRole('button', { name, exact: true });
const toast = (page, text) => page.locator('.toast', { hasText: text }).last().waitFor();
/**
 * `hasText` matches a part of the text and ignores case, so the labels of one page must not
 * contain each other, or a tap would find two keys and fail.
 */
const cell = (pad, name) => pad.locator('.pk', { hasText: name });

// The same port after a restart, as the address on the phone has it. It lies below those that computers give out by
// themselves, where another test's host could be before this one's deck.
beforeEach(() => {
  // Has to be set before the program starts. The upper end is exclusive, so 29999 is the highest
  // port.
  vi.stubEnv('TAVRO_DECK_PORT', String(randomInt(20_000, 30_000)));
});

/** The program with a picture in its library, and what the dashboard asks of it. */
async function start() {
  const tavro = await startTavro();
  const ask = async (method, path, body) => {
    const headers = { 'content-type': 'application/json', referer: tavro.address };
    // Without a body this stays undefined, since `fetch` refuses a GET that has one.
    const options = { method, headers, body: body && JSON.stringify(body) };
    return (await fetch(new URL(path, tavro.address), options)).json();
  };
  // The file goes up as the bare request body with its name in a header. The address in the answer
  // is what a button takes as its target and image.
  const { url } = await (
    await fetch(new URL('/api/media', tavro.address), {
      method: 'POST',
      headers: { 'x-filename': 'lion.png' },
      body: readFileSync(join(import.meta.dirname, '../../assets/icon.png')),
    })
  ).json();
  return { tavro, ask, picture: url };
}

const plain = { target: '', icon: '', color: '#2563eb', image: '', screen: 1, volume: 1, seconds: 0 };
/**
 * The name serves as id too, so the ids collected from presses read like the labels.
 */
const spoken = name => ({ ...plain, id: name, kind: 'tts', label: name, target: name });

/** A deck of two pages; its first button shows the picture on the stream. */
async function startDeck() {
  const { tavro, ask, picture } = await start();
  const lion = {
    ...plain,
    id: 'lion',
    kind: 'media',
    label: 'Lion',
    target: picture,
    image: picture,
    seconds: 60,
  };
  const pages = [
    { id: 'one', name: 'One', buttons: [lion, spoken('left'), spoken('right')] },
    { id: 'two', name: 'Two', buttons: [spoken('far')] },
  ];
  expect(await ask('PUT', '/api/config/deck', { enabled: true, rows: 4, pages })).toEqual({ ok: true });
  const info = () => ask('GET', '/api/deck/info');
  // The link is read after the deck reports itself open, as the answer to the PUT doesn't say that
  // its port can be reached yet.
  await expect.poll(async () => (await info()).open).toBe(true);
  return { tavro, ask, picture, pages, info, link: (await info()).urls[0] };
}

test('a streamer makes a button, pairs a phone with its link, and the press is seen on the stream', async () => {
  const { tavro } = await start();
  const page = await tavro.open('/#/deck', { width: 1280, height: 1300 });
  // Both rights are needed before the link is copied: the page writes it, and the test reads it
  // back to open the phone with exactly what a streamer would paste.
  await page.context().grantPermissions(['clipboard-read', 'clipboard-write']);

  await button(page, 'הוסף כפתור במשבצת 2').click();
  await page.getByRole('radio', { name: 'קליפ' }).click();
  await button(page, 'בחר').first().click();
  await page.locator('.ml-tile', { hasText: 'lion' }).click();
  // The key is called what it shows.
  await expect.poll(() => page.getByLabel('שם על הכפתור').inputValue()).toMatch(/^lion/);
  await page.getByLabel('שם על הכפתור').fill('אריה');
  await button(page, 'שמור כפתור').click();
  await toast(page, 'הכפתור נשמר');
  await button(page, 'ערוך: אריה').waitFor();

  await button(page, 'הפעל').click();
  await toast(page, 'הסטרים דק הופעל');
  await page.getByText('מוכן לחיבור').waitFor();
  await button(page, 'העתק קישור').click();
  await toast(page, 'הקישור הועתק');
  const pad = await tavro.open(await page.evaluate(() => navigator.clipboard.readText()), phone);

  const screen = await tavro.open('/w/screen-1', { width: 600, height: 600 });
  // The press has to wait until the host counts this screen, or the picture could be sent while
  // nothing is there to show it.
  await expect.poll(async () => (await tavro.told('presence')).presence.links['screen-1']).toBe(1);
  await cell(pad, 'אריה').tap();
  await pad.locator('.pk[data-mark=ok]').waitFor();
  await screen.locator('.sc img').waitFor();
  await button(pad, 'עצור הכל').tap();
  await pad.getByText('הכל נעצר').waitFor();
  await screen.locator('.sc').waitFor({ state: 'detached' });

  // Moved by hand, deleted, and brought back to where it was.
  await button(page, 'ערוך: אריה').dragTo(button(page, 'הוסף כפתור במשבצת 9'));
  const slots = async () =>
    (await tavro.told('data')).data.deck.pages[0].buttons.map(each => each?.label ?? '');
  // Slot 9 is index 8, so eight empty places come before the button. They have no label and read
  // as ''.
  await expect.poll(slots).toEqual([...Array(8).fill(''), 'אריה']);
  await button(page, 'ערוך: אריה').focus();
  await page.keyboard.press('Delete');
  await page.getByRole('dialog').getByRole('button', { name: 'מחק כפתור' }).click();
  await toast(page, 'הכפתור נמחק');
  // Its notice stays for as long as the keyboard is there.
  await button(page, 'בטל').focus();
  // With its last button gone the page holds an empty list, not nine empty places. Undo must still
  // restore the button at index 8.
  await expect.poll(slots).toEqual([]);
  await expect.poll(() => pad.locator('.pk').count()).toBe(0);
  await button(page, 'בטל').click();
  await expect.poll(slots).toEqual([...Array(8).fill(''), 'אריה']);
});

test('fingers press, swipe and hold two buttons at once, upright and across', async () => {
  const { tavro, link } = await startDeck();
  const pad = await tavro.open(link, upright);
  // The computed style gives one width for each column, such as '80px 80px 80px 80px', so
  // splitting at the spaces counts them: 4 here.
  const columns = () =>
    pad.locator('.pad-grid').evaluate(grid => getComputedStyle(grid).gridTemplateColumns.split(' ').length);
  await cell(pad, 'Lion').waitFor();
  expect(await columns()).toBe(4);
  await pad.setViewportSize({ width: phone.width, height: phone.height });
  expect(await columns()).toBe(8);

  const presses = [];
  // The id is taken from what the page sends, so this shows what was asked of the host, not just
  // which key lit up.
  pad.on('request', request => request.url().endsWith('/press') && presses.push(request.postDataJSON().id));
  const tools = await pad.context().newCDPSession(pad);
  // Playwright's own tap has a single finger, so touches go through the browser's protocol. The
  // place in the list becomes the finger's id: with two points these are 0 and 1.
  const touch = (type, points) =>
    tools.send('Input.dispatchTouchEvent', { type, touchPoints: points.map(([x, y], id) => ({ x, y, id })) });
  const middle = async name => {
    const { x, y, width, height } = await cell(pad, name).boundingBox();
    return [x + width / 2, y + height / 2];
  };
  const fingers = [await middle('left'), await middle('right')];
  await touch('touchStart', fingers);
  await expect.poll(() => pad.locator('.pk[data-pressed]').count()).toBe(2);
  // A touch that ends is sent without points, which lifts both fingers together.
  await touch('touchEnd', []);
  // Sorted, because the two requests can leave in either order.
  await expect.poll(() => presses.toSorted()).toEqual(['left', 'right']);
  expect(await pad.locator('.pk[data-pressed]').count()).toBe(0);

  // From right to left the next page comes with a movement to the right. It presses nothing on its way.
  const [x, y] = fingers[1];
  // A swipe of 120 moves by 36, 72 and then 120 pixels. The steps between make it a movement
  // rather than a jump.
  const swipe = async by => {
    await touch('touchStart', [[x, y]]);
    for (const part of [0.3, 0.6, 1]) await touch('touchMove', [[x + by * part, y]]);
    await touch('touchEnd', []);
  };
  await swipe(120);
  await cell(pad, 'far').waitFor();
  // 'Two' is the last page, so a second swipe the same way has to stay there.
  await swipe(120);
  expect(await pad.locator('[aria-current]').textContent()).toBe('Two');
  // The page last looked at is kept across a reload: 'far' is on the second one.
  await pad.reload();
  await cell(pad, 'far').waitFor();
  await swipe(-120);
  await cell(pad, 'Lion').waitFor();
  // The first swipe began in the middle of the key 'right'. Had it counted as a press, there would
  // be three.
  expect(presses).toHaveLength(2);
});

test('a phone finds the host again after a crash, and is out once the key is replaced', async () => {
  const { tavro, link, ask, info } = await startDeck();
  const pad = await tavro.open(link, phone);
  await cell(pad, 'Lion').waitFor();
  await tavro.kill();
  await pad.getByText('אין חיבור ל-TAVRO — מנסה שוב…').waitFor();
  // While the host is away the stop button must not take a tap that could reach nobody.
  expect(await button(pad, 'עצור הכל').isDisabled()).toBe(true);
  await tavro.startAgain();
  await pad.locator('.pad-banner').waitFor({ state: 'detached' });
  await button(pad, 'עצור הכל').tap();
  await pad.getByText('הכל נעצר').waitFor();

  await ask('POST', '/api/deck/key');
  await pad.getByText('קוד הגישה הוחלף').waitFor();
  // The link is asked for anew, since the one from the start still has the replaced key.
  await pad.goto((await info()).urls[0]);
  await cell(pad, 'Lion').waitFor();
  const { deck } = (await tavro.told('data')).data;
  await ask('PUT', '/api/config/deck', { ...deck, enabled: false });
  await pad.getByText('הסטרים דק כבוי ב-TAVRO').waitFor();
  await pad.getByText('אין חיבור ל-TAVRO — מנסה שוב…').waitFor();
});

test('the phone’s port gives out the deck alone, in less than 145 KB', async () => {
  const { tavro, link, picture } = await startDeck();
  const { origin, port } = new URL(link);
  // Sends the path as it is written. `fetch` would resolve '/pad/../api/data' to '/api/data'
  // before asking, and the detour would go untested.
  const status = path =>
    new Promise((resolve, reject) => {
      plainRequest({ port, host: '127.0.0.1', path }, response => {
        response.resume();
        resolve(response.statusCode);
      })
        .on('error', reject)
        .end();
    });
  const closed = [
    '/',
    '/live/portrait/overlay.html',
    '/api/data',
    '/api/deck/info',
    '/api/backup',
    '/build.json',
  ];
  for (const path of [...closed, picture, '/pad/../api/data', '/%61pi/data'])
    expect(await status(path), path).toBe(403);
  // This path belongs to the phone, so it isn't closed with 403, but without the key it answers
  // 401.
  expect(await status('/pad/api/state')).toBe(401);

  // Starts on an empty page so that the counting is in place before the first request of the deck.
  const pad = await tavro.open('about:blank', phone);
  const tools = await pad.context().newCDPSession(pad);
  await tools.send('Network.enable');
  let weight = 0;
  // Counts the bytes that came over the line, so a compressed file weighs what was sent and not
  // what it unpacks to.
  tools.on('Network.loadingFinished', ({ encodedDataLength }) => {
    weight += encodedDataLength;
  });
  await pad.goto(link, { waitUntil: 'networkidle' });
  await cell(pad, 'Lion').waitFor();
  // The streamer's own picture comes on top.
  const own = readFileSync(join(import.meta.dirname, '../../assets/icon.png')).length;
  // The lower bound shows that something was measured: with no bytes counted the difference would
  // be negative and pass the upper one.
  expect(weight - own).toBeGreaterThan(50_000);
  expect(weight - own).toBeLessThan(145_000);
  const manifest = await (await fetch(`${origin}/pad/manifest.webmanifest`)).json();
  for (const { src } of manifest.icons) expect(await status(src)).toBe(200);
});
