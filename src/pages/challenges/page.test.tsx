// @vitest-environment happy-dom
import { act } from 'react';
import { createRoot } from 'react-dom/client';
import { beforeEach, expect, test, vi } from 'vitest';
import { toasts } from '@/core/kit/windows/toast';
import { initialLiveState } from '@/core/live/liveState';
import type { AppData } from '@/core/model/data/appData';
import { defaultAppData } from '@/core/model/data/defaultAppData';
import Challenges from './page';

/** The host stores whatever it is sent. */
const host = vi.hoisted(() => ({ data: {} as AppData, show: () => {} }));
// Stands in for the saving, so a save changes `host.data` and draws the page again with it. Vitest
// moves this call above the imports, which is why `host` comes from `vi.hoisted`.
vi.mock('@/core/saving/sectionSaver', () => ({
  saveSection: async (section: 'teams', change: (now: AppData['teams']) => AppData['teams']) => {
    // `change` gets the section as it is at this moment, so one card's save builds on what another
    // has stored.
    host.data = { ...host.data, [section]: change(host.data[section]) };
    host.show();
    return { ok: true };
  },
}));
// The link cards are given titles that the game cards bear too; drawn as nothing, they can't be
// found in their place.
vi.mock('@/overlay/editing/linkCard/LinkCard', () => ({ LinkCard: () => null }));

// The cards ask for the gifts.
Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: true, fetch: async () => Response.json({}) });

const team = (name: string) => ({ name, command: `!${name}`, color: '#ff0000' });
let page: HTMLElement;

// Each test starts with three teams and a page of its own. Later calls of `host.show` render into
// the same root, so the cards keep their unsaved drafts when the data changes.
beforeEach(async () => {
  const plain = defaultAppData();
  host.data = { ...plain, teams: { ...plain.teams, teams: ['red', 'green', 'blue'].map(team) } };
  page = document.body.appendChild(document.createElement('main'));
  const root = createRoot(page);
  host.show = () =>
    root.render(
      <Challenges data={host.data} live={{ ...initialLiveState, data: host.data }} client={null as never} />,
    );
  await act(async () => host.show());
  // The list of toasts belongs to the module and would otherwise carry over from the test before.
  toasts.set([]);
  // Vitest runs a function returned from `beforeEach` after the test.
  return () => {
    act(() => root.unmount());
    page.remove();
  };
});
/** Of the card with this title. */
const card = (title: string) =>
  Array.from(page.querySelectorAll<HTMLElement>('.card')).find(
    each => each.querySelector('h2')?.textContent === title,
  )!;
const keys = () => card('קיצורי מקלדת לניקוד');
const scores = () => card('ניקוד קבוצות');

/**
 * Finds a button by its text or its label; `which` picks among several, and -1 takes the last.
 */
const press = (within: HTMLElement, name: string, which = 0) =>
  act(async () => {
    const named = Array.from(within.querySelectorAll('button')).filter(
      each => each.textContent === name || each.getAttribute('aria-label') === name,
    );
    named.at(which)!.click();
  });
/**
 * The 'a' comes first on purpose: alone it has no hotkey name, so the button must go on waiting
 * and take the second key.
 */
const strike = async (place: number, key: string) => {
  const button = keys().querySelectorAll<HTMLElement>('.hotkey-button')[place]!;
  await act(async () => button.click());
  for (const each of ['a', key]) {
    await act(async () => {
      button.dispatchEvent(new KeyboardEvent('keydown', { key: each, code: each, bubbles: true }));
    });
  }
};
/**
 * `place` is the row of the hotkey and `index` the position of the team. The event has to bubble,
 * because React listens at the root.
 */
const chooseTeam = (place: number, index: number) =>
  act(async () => {
    const choice = keys().querySelectorAll('select')[place]!;
    choice.value = String(index);
    choice.dispatchEvent(new Event('change', { bubbles: true }));
  });

test('keys go on giving points to the same team when another one is removed, saved or not', async () => {
  for (const [place, key] of ['F5', 'F6'].entries()) {
    await press(keys(), 'הוסף קיצור');
    await strike(place, key);
  }
  await chooseTeam(0, 2);
  await chooseTeam(1, 1);
  await press(keys(), 'שמור');
  expect(host.data.teams.hotkeys).toEqual([
    { key: 'F5', team: 2, points: 10 },
    { key: 'F6', team: 1, points: 10 },
  ]);

  // F7 for blue stays unsaved while the teams change, beside the two saved keys.
  await press(keys(), 'הוסף קיצור');
  await strike(2, 'F7');
  await chooseTeam(2, 2);
  await press(scores(), 'מחק את green');
  // Removing green is so far only a draft of the scores card.
  expect(host.data.teams.teams).toHaveLength(3);
  await press(scores(), 'שמור');
  // Saving the teams moves the saved keys along: blue went from 2 to 1, so F5 did too, and F6 went
  // with green. F7 is still only in the draft.
  expect(host.data.teams.hotkeys).toEqual([{ key: 'F5', team: 1, points: 10 }]);
  await press(keys(), 'שמור');
  expect(host.data.teams.hotkeys).toEqual([
    { key: 'F5', team: 1, points: 10 },
    { key: 'F7', team: 1, points: 10 },
  ]);
});

test('one key for two things is refused, and so are teams without a name or a gift', async () => {
  for (const place of [0, 1]) {
    await press(keys(), 'הוסף קיצור');
    await strike(place, 'F5');
  }
  await press(keys(), 'שמור');
  const battle = card('אתגר מתנות');
  await press(battle, 'הוסף קבוצה');
  expect(battle.textContent).toContain('Finger Heart');
  // The last such button belongs to the team just added, whose only gift is then removed.
  await press(battle, 'מתנה', -1);
  await press(battle, 'הסר את Finger Heart');
  await press(battle, 'שמור');
  expect(toasts.get().map(({ text }) => text)).toEqual([
    'אותו מקש פעמיים',
    'לכל קבוצה צריכה להיות לפחות מתנה אחת',
  ]);
  // Neither refused save reached the host: no hotkeys, and still two teams.
  expect([host.data.teams.hotkeys, host.data.giftBattle.teams.length]).toEqual([[], 2]);
});
