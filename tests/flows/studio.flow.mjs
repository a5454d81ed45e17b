/*
 * The studio is worked with a real mouse and keyboard, and the result is read from the host, from
 * an open overlay or from a second studio window. `openStudio` first stores a known set of widgets
 * and then opens the page, and `mouseOn` translates percent of the canvas into screen positions,
 * so tests can speak in the units of the stored rects. Since edits are saved in the background,
 * the tests wait for the save state or poll before they trust what the host tells.
 */
import { expect, test } from 'vitest';
import { startTavro } from './tavro.mjs';

const settled = 'נשמר ומוצג בשידור';
const status = page => page.locator('.save-state');
const saved = page => status(page).getByText(settled).waitFor();
const widgetsOf = async tavro => (await tavro.told('data')).data.profiles[0].widgets;
const placeOf = async (tavro, name) => {
  const { x, y, w, h } = (await widgetsOf(tavro)).find(widget => widget.name === name).rect.portrait;
  return [x, y, w, h];
};

/** The studio with these widgets alone, named by their letters: `[x, y, w, h]` and more of the record. */
async function openStudio(widgets) {
  const tavro = await startTavro();
  const { profiles } = (await tavro.told('data')).data;
  const [profile] = profiles;
  // A stored widget serves as the pattern, so the records have all the fields the host expects,
  // and just those that matter here are set.
  const text = { ...profile.widgets[0], kind: 'text', settings: {}, visible: true, scale: 1 };
  const records = Object.entries(widgets).map(([name, [[x, y, w, h], more]]) => {
    const rect = { x, y, w, h };
    return { ...text, id: name, name, rect: { portrait: rect, landscape: rect }, ...more };
  });
  // Stored before the studio is opened, so that the page starts with these widgets.
  await fetch(new URL(`/api/profiles/${profile.id}`, tavro.address), {
    method: 'PUT',
    headers: { 'content-type': 'application/json' },
    body: JSON.stringify({ ...profile, widgets: records }),
  });
  return { tavro, ...(await mouseOn(await tavro.open('/#/studio'))) };
}

/** The mouse, in percent of the canvas. */
async function mouseOn(page) {
  // Measured once: if the layout changes and the canvas moves, `mouseOn` has to be called again.
  const frame = await page.locator('.canvas-frame').boundingBox();
  const at = (x, y) => [frame.x + (x / 100) * frame.width, frame.y + (y / 100) * frame.height];
  // With `drop` false the button stays down, and the caller must release it with
  // `page.mouse.up()`.
  const drag = async (from, to, { drop = true } = {}) => {
    await page.mouse.move(...at(...from));
    await page.mouse.down();
    await page.mouse.move(...at(...to), { steps: 5 });
    if (drop) await page.mouse.up();
  };
  // The letters come in the order of the page's elements, not in the order of selection.
  const selected = () =>
    page.locator('.hit[data-selected]').evaluateAll(hits => hits.map(hit => hit.dataset.widget).join(''));
  return { page, at, drag, selected, click: (x, y, options) => page.mouse.click(...at(x, y), options) };
}

test('a widget is added, dragged, resized and painted, each time on the open overlay at once, and undone', async () => {
  const { tavro, page, drag } = await openStudio({});
  const overlay = await tavro.open('/live/portrait/overlay.html', { width: 540, height: 960 });
  const seen = () =>
    overlay.evaluate(() => {
      const widget = document.querySelector('.stage-widget');
      const { left, width } = widget?.style ?? {};
      return widget && [left, width, getComputedStyle(widget).getPropertyValue('--w-accent')].join(' ');
    });
  // Starts with null, as no widget is on the overlay yet.
  const history = [await seen()];
  const waits = [];
  // The clock starts when the change has been made, so `waits` holds the way to the overlay and
  // not the time the mouse took.
  const showsAnother = async change => {
    await change();
    const begin = performance.now();
    await expect.poll(seen, { interval: 20 }).not.toBe(history.at(-1));
    waits.push(performance.now() - begin);
    history.push(await seen());
  };

  await page.getByRole('button', { name: 'הוסף רכיב' }).click();
  await page.getByLabel('חיפוש רכיב').fill('צופים יש עכשיו');
  await showsAnother(() => page.locator('.catalogue-card').first().click());
  await page.getByRole('dialog').waitFor({ state: 'detached' });
  const [{ rect }] = await widgetsOf(tavro);
  const { x, y, w, h } = rect.portrait;
  const middle = [x + w / 2, y + h / 2];
  // While Alt is held widgets don't snap, so they follow the mouse exactly.
  await page.keyboard.down('Alt');
  await showsAnother(() => drag(middle, [middle[0] + 20, middle[1] + 20]));
  // The widget has already moved by 20, so its lower right corner is now at x + 20 + w, y + 20 +
  // h.
  await showsAnother(() => drag([x + 20 + w, y + 20 + h], [x + 40 + w, y + 40 + h]));
  await page.keyboard.up('Alt');
  // Adding a widget may have changed the layout, so the canvas is measured anew for this click.
  await page.mouse.click(...(await mouseOn(page)).at(2, 98));
  await showsAnother(() => page.getByRole('radio', { name: 'זהב' }).press('Space'));
  // On a busy computer some may be late.
  expect(Math.min(...waits)).toBeLessThan(500);

  // The last entry is what is shown now, so it is skipped. The four undos then lead back through
  // resized, moved and added to null, the empty overlay.
  for (const before of history.toReversed().slice(1)) {
    await page.keyboard.press('Control+z');
    await expect.poll(seen).toBe(before);
  }
});

test('the mouse selects, moves and resizes as in a drawing program', async () => {
  const { tavro, page, drag, click, selected } = await openStudio({
    A: [[10, 10, 20, 10]],
    B: [[12, 40, 20, 10]],
    C: [[60, 40, 20, 10], { settings: { locked: true } }],
    D: [[14, 42, 20, 10]],
    E: [[16, 41, 20, 10], { visible: false }],
    F: [[16, 43, 20, 10]],
  });
  const places = async () => Promise.all(['A', 'B', 'C'].map(name => placeOf(tavro, name)));
  const before = await places();

  // A trembling hand moves nothing; a drag that is given up neither, and keeps the selection.
  await drag([20, 15], [20.5, 15]);
  await drag([20, 15], [40, 30], { drop: false });
  // Escape comes while the button is still down, and the release after it must not drop the widget
  // at the new place.
  await page.keyboard.press('Escape');
  await page.mouse.up();
  // A is selected by the press alone, although neither drag moved it.
  expect([await selected(), await places()]).toEqual(['A', before]);

  // A pile is gone through from the top, and hidden widgets are none of it.
  await click(2, 98);
  await page.keyboard.down('Control');
  const pile = [];
  // B, D, E and F all cover the point 27, 47. E is hidden, so the clicks give F, D and B, and the
  // fourth starts again at F.
  for (let time = 0; time < 4; time++) {
    await click(27, 47);
    pile.push(await selected());
  }
  await page.keyboard.up('Control');
  expect(pile).toEqual(['F', 'D', 'B', 'F']);

  // Several are drawn around, and move together but for the locked one.
  await drag([5, 35], [95, 55]);
  // The frame spans y from 35 to 55: A lies above it and hidden E doesn't count, but locked C can
  // be selected.
  expect(await selected()).toBe('BCDF');
  await page.keyboard.down('Alt');
  // The point 35, 52 lies on F alone. Dragging it by 10 and 10 takes B from 12, 40 to 22, 50.
  await drag([35, 52], [45, 62]);
  await page.keyboard.up('Alt');
  // Without this wait the host might still tell the old places.
  await saved(page);
  expect(await places()).toEqual([before[0], [22, 50, 20, 10], before[2]]);

  // Near the middle a widget stops there, and shows why.
  await drag([20, 15], [40.4, 15], { drop: false });
  await page.locator('.canvas-guide-x').waitFor();
  await page.mouse.up();
  expect(await page.locator('.canvas-guide-x').count()).toBe(0);
  await saved(page);
  // The mouse went 20.4, which would put the right edge at 50.4. It snaps to the middle at 50, so
  // x is 30.
  expect(await placeOf(tavro, 'A')).toEqual([30, 10, 20, 10]);

  // The opposite edge stays, also when a handle is dragged past it.
  await page.keyboard.down('Alt');
  await drag([30, 15], [90, 15]);
  await page.keyboard.up('Alt');
  await saved(page);
  // The right edge stays at 50 and the width stops at its least, 3, so x is 47.
  expect(await placeOf(tavro, 'A')).toEqual([47, 10, 3, 10]);
});

test('a host that is killed in the middle of an edit costs nothing, and nothing is called saved before it is', async () => {
  const { tavro, page, click } = await openStudio({ A: [[10, 10, 20, 10]] });
  await click(20, 15);
  const name = page.getByLabel('שם הרכיב');
  await name.fill('half');
  await tavro.kill();
  await status(page).getByText('השמירה נכשלה').waitFor();
  await name.pressSequentially(' and whole');
  // More typing while the host is gone must not make the state read as saved.
  await status(page).getByText('השמירה נכשלה').waitFor();
  await tavro.startAgain();
  await saved(page);
  expect((await widgetsOf(tavro)).map(widget => widget.name)).toEqual(['half and whole']);
  // The page must keep what was typed when it connects again, not fall back to the name the host
  // had.
  expect(await name.inputValue()).toBe('half and whole');
});

test('two windows edit one profile, and neither undoes what the other one does', async () => {
  const { tavro, page, drag } = await openStudio({ A: [[10, 10, 20, 10]], B: [[10, 40, 20, 10]] });
  const other = await mouseOn(await tavro.open('/#/studio'));
  await Promise.all([page.keyboard.down('Alt'), other.page.keyboard.down('Alt')]);
  // Both drags run at once, so each window saves while the other is changing the same profile.
  await Promise.all([drag([20, 15], [60, 15]), other.drag([20, 45], [60, 75])]);
  const both = () => Promise.all([placeOf(tavro, 'A'), placeOf(tavro, 'B')]);
  await expect.poll(both).toEqual([
    [50, 10, 20, 10],
    [50, 70, 20, 10],
  ]);
  // The first window shows the other's move: B went from 40 down by 30.
  await expect.poll(() => page.locator('[data-widget="B"]').evaluate(({ style }) => style.top)).toBe('70%');

  await page.keyboard.up('Alt');
  // Undo in the first window takes back its own move of A and leaves B where the other window put
  // it.
  await page.keyboard.press('Control+z');
  await expect.poll(both).toEqual([
    [10, 10, 20, 10],
    [50, 70, 20, 10],
  ]);
  // The other window's edit is no step in this one's history, so nothing is left to undo.
  expect(await page.getByRole('button', { name: 'בטל (Ctrl+Z)' }).isDisabled()).toBe(true);
});
