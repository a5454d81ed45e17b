// @vitest-environment happy-dom
import { act, createElement } from 'react';
import { createRoot } from 'react-dom/client';
import { afterEach, expect, test, vi } from 'vitest';
import { readRoute, useRoute } from './useRoute';

afterEach(() => vi.unstubAllGlobals());

test('an address that names no page shows the home page', () => {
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

test('who turns back while a page is on its way stays where they are', () => {
  vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', true);
  const root = createRoot(document.createElement('div'));
  act(() => root.render(createElement(Page)));
  const go = (hash: string) => {
    history.replaceState(null, '', hash);
    window.dispatchEvent(new Event('hashchange'));
  };
  act(() => go('#/settings'));
  expect(shown).toBe('settings');
  act(() => {
    go('#/points');
    go('#/settings');
  });
  expect(shown).toBe('settings');
  act(() => root.unmount());
});
