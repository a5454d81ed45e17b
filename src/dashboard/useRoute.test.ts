// @vitest-environment happy-dom
import { act, createElement } from 'react';
import { createRoot } from 'react-dom/client';
import { afterEach, expect, test, vi } from 'vitest';
import { readRoute, useRoute } from './useRoute';

afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
  // This was assigned to document itself and not stubbed as a global, so unstubAllGlobals leaves
  // it in place.
  Reflect.deleteProperty(document, 'startViewTransition');
});

test('an address that names no page shows the home page', () => {
  // The second lacks the slash, so it names no page. The name constructor is one that every plain
  // object inherits, and it must not pass for a route.
  const routes = ['#/settings', '#settings', '', '#/', '#/nowhere', '#/constructor', '#/privacy'].map(hash =>
    readRoute(hash),
  );
  expect(routes).toEqual(['settings', 'home', 'home', 'home', 'home', 'home', 'privacy']);
});

let shown = '';
const Page = () => {
  shown = useRoute([]);
  return null;
};

/**
 * replaceState changes the address without an event, so the event is sent by hand, and follow runs
 * before go returns.
 */
const go = (hash: string) => {
  history.replaceState(null, '', hash);
  window.dispatchEvent(new Event('hashchange'));
};

test('who turns back while a page is on its way stays where they are', () => {
  vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', true);
  const root = createRoot(document.createElement('div'));
  act(() => root.render(createElement(Page)));
  act(() => go('#/settings'));
  expect(shown).toBe('settings');
  // Both changes share one act, so the move to points is still waiting when the address turns
  // back. The second must be set although settings is the page shown, or points would win.
  act(() => {
    go('#/points');
    go('#/settings');
  });
  expect(shown).toBe('settings');
  act(() => root.unmount());
});

test('a page comes without its animation, and can be clicked, when the browser is too busy to begin that', () => {
  vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', true);
  vi.useFakeTimers();
  const skipTransition = vi.fn();
  // The fake transition neither settles nor calls its callback, so the page can change only
  // through the time limit in useRoute, which the 1000 ms pass.
  const never = new Promise(() => {});
  Object.assign(document, {
    startViewTransition: () => ({
      ready: never,
      finished: never,
      updateCallbackDone: never,
      skipTransition,
    }),
  });
  const root = createRoot(document.createElement('div'));
  act(() => root.render(createElement(Page)));
  act(() => go('#/tts'));
  act(() => void vi.advanceTimersByTime(1000));
  expect(shown).toBe('tts');
  expect(skipTransition).toHaveBeenCalledOnce();
  act(() => root.unmount());
});
