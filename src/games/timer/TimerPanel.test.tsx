// @vitest-environment happy-dom
import { act } from 'react';
import { afterEach, expect, test, vi } from 'vitest';
import { toasts } from '@/core/kit/windows/toast';
import { hostPanel } from '@/overlay/editing/testing/hostPanel';
import TimerPanel from './TimerPanel';

// The stage draws nothing here, so the tests deal with the panel's controls and not with the
// widget.
vi.mock('@/overlay/stage/Stage', () => ({ Stage: () => null }));

/**
 * Settings that are left out count as never set. The panel that comes back lists each write as
 * key=value in order, with nothing after the sign for an emptied key.
 */
const open = (settings = {}) => hostPanel(props => <TimerPanel {...props} />, 'timer', settings);

// The toasts and the stubbed fetch are shared by the whole module, so one test would otherwise see
// what another left behind.
afterEach(() => {
  toasts.set([]);
  vi.unstubAllGlobals();
});

test('another design brings its own colours and font', async () => {
  const panel = await open({ theme: 'classic', color: '#00ff00' });
  // The tile is found by its whole text, so any further word in its label would break this.
  const neon = [...panel.page.querySelectorAll('label')].find(tile => tile.textContent === 'ניאון')!;
  await act(async () => neon.querySelector('input')!.click());
  // All the design's keys are emptied, also those that were never set: a kept #00ff00 would cover
  // the colour of the new design.
  expect(panel.writes).toEqual(['theme=neon', 'color=', 'accent=', 'panel=', 'font=']);
});

test('what is not set follows the design, and its own font is stored as none', async () => {
  const panel = await open({ theme: 'classic' });
  await panel.press('צבעים וגופן');
  expect(['צבע הספרות', 'צבע הדגשה', 'צבע הרקע'].map(name => panel.find(name)?.value)).toEqual([
    ...['#ffffff', '#ff2d55', '#120d18'],
  ]);
  const font = panel.find<HTMLSelectElement>('גופן')!;
  // Rubik is the font of this design, so choosing it again is stored as an empty value. Georgia
  // goes first because a select must change for the second choice to mean anything.
  for (const name of ['Georgia', 'Rubik']) {
    await act(async () => {
      font.value = name;
      font.dispatchEvent(new Event('change', { bubbles: true }));
    });
  }
  expect(panel.writes).toEqual(['font=Georgia', 'font=']);

  const gold = await open({ theme: 'gold' });
  await gold.press('צבעים וגופן');
  // This design has no background: the switch is off, and the field for its colour is not there at
  // all.
  expect([gold.find('רקע')?.getAttribute('aria-checked'), gold.find('צבע הרקע')]).toEqual(['false', null]);
});

test('fields without a meaning leave, and a reset empties what differs from the design', async () => {
  const panel = await open({ showTitle: false, showBadge: false, endStyle: 'flash', title: 'שלי' });
  // The last section starts closed. It is opened first, so that its missing text field is due to
  // the end style.
  await act(async () => [...panel.page.querySelectorAll('summary')].at(-1)!.click());
  expect(['טקסט הכותרת', 'עם התמונה והשם של הצופה', 'טקסט ההודעה'].map(name => panel.find(name))).toEqual([
    ...[null, null, null],
  ]);
  await panel.press('הכול לברירת המחדל של העיצוב');
  // The title belongs to no reset group, so it is not written, and its field returns with the old
  // words once showTitle is emptied.
  expect(panel.writes).toEqual(['showTitle=', 'showBadge=', 'endStyle=']);
  expect(panel.find('טקסט הכותרת')?.value).toBe('שלי');
});

test('a test that the host refuses is told', async () => {
  // The refusal comes as a normal response with ok false in its body, not as a failed request.
  vi.stubGlobal('fetch', async () => Response.json({ ok: false }));
  const panel = await open();
  await panel.press('נסה הוספה והורדה של זמן');
  expect(toasts.get().map(({ text }) => text)).toEqual(['הבדיקה לא נשלחה. ודא שהאפליקציה פועלת.']);
});
