// @vitest-environment happy-dom
import { act } from 'react';
import { afterEach, expect, test, vi } from 'vitest';
import { toasts } from '@/core/kit/windows/toast';
import type { WidgetKind, WidgetSettings } from '@/core/model/widgets/widget';
import { hostPanel } from '@/overlay/editing/testing/hostPanel';
import GoalPanel from './GoalPanel';

// The panel is tested without drawing any stage; vitest lifts this mock above the imports, so the
// panel already gets the empty one.
vi.mock('@/overlay/stage/Stage', () => ({ Stage: () => null }));
// The toasts live in a shared store and would otherwise carry over into the next test.
afterEach(() => {
  vi.unstubAllGlobals();
  toasts.set([]);
});

/**
 * Opens the panel with the given settings and adds two helpers for the design tiles: `tiles` reads
 * their names afresh at each call, and `pick` chooses one.
 */
const open = async (settings: WidgetSettings, kind: WidgetKind = 'goal') => {
  const panel = await hostPanel(props => <GoalPanel {...props} />, kind, settings);
  const tiles = () => [...panel.page.querySelectorAll('.theme-name')].map(({ textContent }) => textContent);
  // Compares the whole text of a label, so a longer name that contains the wanted one isn't taken.
  // The asynchronous `act` lets updates that follow the click finish first.
  const pick = (tile: string) =>
    act(async () => {
      const found = [...panel.page.querySelectorAll('label')].find(label => label.textContent === tile);
      found!.querySelector('input')!.click();
    });
  return { ...panel, tiles, pick };
};

// The field for the hands comes with Heart Me and goes again once its glass look is chosen.
// `writes` records each choice in order. Counting coins takes a design made for likes off the
// list.
test('offers the designs that suit what is counted, and the settings that the design has', async () => {
  const panel = await open({});
  expect(panel.tiles()).toContain('זרם לבבות');
  expect(panel.find('כתר')).toBeNull();
  await panel.pick('Heart Me');
  expect(panel.find('ידיים מנופפות')).not.toBeNull();
  await panel.press('זכוכית');
  expect(panel.find('ידיים מנופפות')).toBeNull();
  await panel.pick('מד דק לגובה');
  expect([panel.find('כתר'), panel.find('המילה מתחת למספר')!.value]).toEqual([null, 'LIKES']);
  expect(panel.writes).toEqual(['design=heartme', 'heartLook=glass', 'design=vertical']);
  expect((await open({ metric: 'coins' })).tiles()).not.toContain('זרם לבבות');
});

// The hint follows what happens at the target: 1,000 grows by 250, doubles, or stays the only one.
// A countdown has no hint, so the pattern finds nothing and gives `undefined`.
test('tells the coming targets, and hides what a countdown has no use for', async () => {
  const panel = await open({ target: 1000, growStep: 250 });
  const hint = () => panel.page.textContent!.match(/היעדים: ([\d,← …]+)/)?.[1];
  expect(hint()).toBe('1,000 ← 1,250 ← 1,500 ← …');
  await panel.press('מוכפל ומתמלא מחדש');
  expect(hint()).toBe('1,000 ← 2,000 ← 4,000 ← …');
  await panel.press('נשאר מלא');
  expect(hint()).toBe('1,000');
  await panel.press('ספירה לאחור');
  expect([hint(), panel.find('חגיגה כשמגיעים ליעד')]).toEqual([undefined, null]);
});

// Typing alone writes nothing; only the completed entry reaches the settings, and as a single
// write.
test('a target holds once it is typed whole: viewers would be celebrated for each number on the way', async () => {
  const panel = await open({ target: 1000 });
  for (const typed of ['2', '25', '250']) await panel.type('היעד', typed);
  expect(panel.writes).toEqual([]);
  await panel.fill('היעד', '2500');
  expect(panel.writes).toEqual(['target=2500*']);
});

// `answer` is read at each request, so changing it between the presses makes only the second one
// fail. The reply still has status 200: the failure is told by `ok` in its body.
test('moves the counter of the name that the goal has, and says when that fails', async () => {
  const sent: unknown[] = [];
  let answer = '{"ok":true}';
  vi.stubGlobal('fetch', async (url: string, { body }: RequestInit) => {
    sent.push([new URL(url, 'http://x').pathname, JSON.parse(String(body))]);
    return new Response(answer);
  });
  const panel = await open({ metric: 'custom', counter: 'My Wins' });
  await panel.fill('בכל לחיצה', 5);
  // The label is wrapped in Unicode direction isolates, which keep the minus before the number in
  // Hebrew text, so the search needs them too.
  await panel.press('\u2066−5\u2069');
  answer = '{"ok":false,"message":"no"}';
  await panel.press('לאפס');
  // The counter name is sent in its normalised form, `mywins` for "My Wins". Setting the step to 5
  // sends nothing by itself.
  expect(sent).toEqual([
    ['/api/games/meters/counter-add', { name: 'mywins', delta: -5 }],
    ['/api/games/meters/counter-set', { name: 'mywins', value: 0 }],
  ]);
  expect(toasts.get().map(({ text }) => text)).toEqual(['הפעולה לא נשלחה. ודא ש-TAVRO פתוח ונסה שוב.']);
});

// Target and counter fields are missing although the metric is `custom`, which shows that the kind
// of widget decides; the font field proves that the design part is still there.
test('a widget that shows several goals has only their design here', async () => {
  const panel = await open({ metric: 'custom' }, 'goalRotator');
  expect([panel.find('היעד'), panel.find('שם המונה')]).toEqual([null, null]);
  expect(panel.find('גופן')).not.toBeNull();
});
