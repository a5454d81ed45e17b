// @vitest-environment happy-dom
import { act } from 'react';
import { createRoot } from 'react-dom/client';
import { beforeEach, expect, test, vi } from 'vitest';
import { isTypingTarget } from '../kit/windows/isTypingTarget';
import { defaultActionOf, newAutomation } from '../model/data/newRecords';
import type { HostMessage } from '../model/live/live';
import { type CanvasPrefs, useCanvasPrefs } from './canvasPrefs';
import { Popover } from './Popover';
import { clearTestScreens, playScreenTest, testBusClient } from './testBus';

/**
 * These repeat the fallbacks in `loadCanvasPrefs`, so a changed fallback there has to be changed
 * here too.
 */
const defaults: CanvasPrefs = { snap: true, safe: true, mock: false, bg: 'checker' };
const key = 'studio.canvas.v1';

/**
 * Waiting for `act` lets React render and run its effects before the page is handed back, so a
 * test can query it at once.
 */
async function draw(element: React.ReactNode) {
  const page = document.body.appendChild(document.createElement('main'));
  await act(async () => createRoot(page).render(element));
  return page;
}

/**
 * `Prefs` overwrites this on every render, so after an `act` it holds the newest values and the
 * update function.
 */
let prefs: ReturnType<typeof useCanvasPrefs>;
function Prefs() {
  prefs = useCanvasPrefs();
  return null;
}

beforeEach(() => {
  vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', true);
  document.body.replaceChildren();
  localStorage.clear();
});

// Text that is no JSON and JSON that is no record both give the defaults. In the last row each
// field is judged alone: "no" is no boolean, so `snap` stays true, "pink" is no known backdrop, so
// `bg` stays 'checker', `mock` is taken over, and `more` is never read.
test.each([
  [null, defaults],
  ['{broken', defaults],
  ['null', defaults],
  ['{"snap":"no","bg":"pink","mock":true,"more":1}', { ...defaults, mock: true }],
])('reads the preferences stored as %s', async (stored, expected) => {
  // Null means that the key is absent; `setItem` would turn it into the text "null", which is a
  // row of its own.
  if (stored !== null) localStorage.setItem(key, stored);
  await draw(<Prefs />);
  expect(prefs[0]).toEqual(expected);
});

test('a change of the preferences stores them all, and holds without storage too', async () => {
  await draw(<Prefs />);
  await act(async () => {
    // Both changes come before the next render. The second keeps `safe: false` only because
    // `update` merges into its ref and not into the rendered value.
    prefs[1]({ safe: false });
    prefs[1]({ bg: 'dark' });
  });
  expect(JSON.parse(localStorage.getItem(key)!)).toEqual({ ...defaults, safe: false, bg: 'dark' });
  // `update` writes to storage before it sets the state, so the new backdrop shows up only if the
  // failed write throws nothing back at it.
  const full = vi.spyOn(localStorage, 'setItem').mockImplementation(() => {
    throw new Error('full');
  });
  await act(async () => prefs[1]({ bg: 'light' }));
  expect(prefs[0].bg).toBe('light');
  full.mockRestore();
});

test('tests play on the canvas between the host’s messages, until it stops listening', () => {
  let hostSays: (message: HostMessage) => void = () => {};
  const heard: HostMessage[] = [];
  // The client is reduced to one listener that `hostSays` can call, and ending the subscription
  // makes `hostSays` do nothing.
  const stop = testBusClient({
    onMessage(listener) {
      hostSays = listener;
      return () => {
        hostSays = () => {};
      };
    },
  }).onMessage(message => heard.push(message));

  const rule = newAutomation();
  // Two of the four count for screen 1: the first media, and the alert, whose screen 0 comes out
  // of `actionPlay` as 1. The sound is passed over, and the last media belongs to screen 2.
  rule.actions = [
    defaultActionOf('media'),
    { ...defaultActionOf('alert'), text: '{name}: {gift}', screen: 0 },
    defaultActionOf('sound'),
    { ...defaultActionOf('media'), screen: 2 },
  ];
  expect(playScreenTest(rule, 1)).toBe(2);
  hostSays({ t: 'notice', text: 'hello' });
  expect(playScreenTest(rule, 3)).toBe(0);
  const plays = heard.flatMap(message => (message.t === 'action' ? [message.play] : []));
  expect(plays.map(({ kind, screen }) => [kind, screen])).toEqual([
    ['media', 1],
    ['alert', 1],
  ]);
  // The counter for ids belongs to the module and runs on between calls, so the distance is
  // compared and not the numbers themselves.
  expect(Number(plays[1]!.id) - Number(plays[0]!.id)).toBe(1);
  // Invisible characters that isolate text direction may surround the inserted names; without
  // removing them the pattern would not match.
  expect(plays[1]!.text.replace(/[\u2066-\u2069]/g, '')).toMatch(/^צופה לדוגמה: \S+/);

  // One call has to end both subscriptions: the `stop` from the host and the one from
  // `clearTestScreens` must both go unheard.
  stop();
  hostSays({ t: 'stop' });
  clearTestScreens();
  expect(heard.map(({ t }) => t)).toEqual(['action', 'action', 'notice']);
});

test.each([
  ['<input type="number">', true],
  ['<select></select>', true],
  ['<textarea></textarea>', true],
  ['<input type="checkbox">', false],
  ['<input type="color">', false],
  ['<button></button>', false],
])('whether %s takes letters: %s', (html, typing) => {
  document.body.innerHTML = html;
  expect(isTypingTarget(document.body.firstElementChild)).toBe(typing);
  // The window can be the target of an event too, and it is no element.
  expect(isTypingTarget(window)).toBe(false);
});

test('a popover takes the focus, gives it back, and keeps Escape to itself', async () => {
  // The first button inside is disabled, so the focus has to pass over it and land on `second`.
  const page = await draw(
    <Popover label="Zoom" trigger={({ toggle }) => <button type="button" onClick={toggle} />}>
      {close => (
        <>
          <button type="button" disabled />
          <button type="button" role="menuitem" id="second" onClick={close} />
        </>
      )}
    </Popover>,
  );
  const trigger = page.querySelector('button')!;
  const isOpen = () => page.querySelector('[role="menu"][aria-label="Zoom"]') !== null;
  const open = async () => {
    // A scripted `click()` moves no focus, so the trigger is focused by hand; otherwise there
    // would be nothing to give the focus back to.
    trigger.focus();
    await act(async () => trigger.click());
    expect([isOpen(), document.activeElement?.id]).toEqual([true, 'second']);
  };
  const heard = vi.fn();
  // This listens on the window, the last stop of a bubbling key, so zero calls mean that Escape
  // was stopped on its way.
  window.addEventListener('keydown', heard);
  await open();
  await act(async () =>
    document.activeElement!.dispatchEvent(new KeyboardEvent('keydown', { key: 'Escape', bubbles: true })),
  );
  expect([isOpen(), document.activeElement, heard.mock.calls.length]).toEqual([false, trigger, 0]);
  await open();
  await act(async () => document.getElementById('second')!.click());
  expect(isOpen()).toBe(false);
  await open();
  // The body holds the popover but isn't inside it, so this counts as a press outside.
  await act(async () => document.body.dispatchEvent(new Event('pointerdown', { bubbles: true })));
  expect(isOpen()).toBe(false);
  window.removeEventListener('keydown', heard);
});
