// @vitest-environment happy-dom
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { reloadForBuild, reloadForLanguage } from './pageReload';

const reload = vi.fn();
beforeEach(() => {
  vi.spyOn(location, 'reload').mockImplementation(reload);
  // The mock is shared by all tests, so its count has to start again from zero.
  reload.mockClear();
  vi.stubGlobal('fetch', async () => new Response());
  // The mark of the last build may be in either place, and one left by an earlier test would hold
  // back a reload.
  sessionStorage.clear();
  window.name = '';
});
afterEach(() => {
  vi.restoreAllMocks();
  vi.unstubAllGlobals();
});

it('reloads once for each other build', async () => {
  for (const build of ['', 'own']) await reloadForBuild(build, 'own');
  expect(reload).not.toHaveBeenCalled();
  // `b2` reloads and leaves its mark, its repeat is held back, and `b3` does the same again: two
  // reloads.
  for (const build of ['b2', 'b2', 'b3', 'b3']) await reloadForBuild(build, 'own');
  expect(reload).toHaveBeenCalledTimes(2);
});

it('stays as it is while the host is away, and reloads when it is back', async () => {
  vi.stubGlobal('fetch', () => Promise.reject(new TypeError('Failed to fetch')));
  await reloadForBuild('b2', 'own');
  await reloadForLanguage('en');
  expect(reload).not.toHaveBeenCalled();
  vi.stubGlobal('fetch', async () => new Response());
  // The same build still reloads, because the mark is set only after the host has answered.
  await reloadForBuild('b2', 'own');
  await reloadForLanguage('en');
  expect(reload).toHaveBeenCalledTimes(2);
});

it('reloads no more than once without session storage', async () => {
  // Reading the mark throws, so it is kept in `window.name` instead.
  vi.spyOn(Storage.prototype, 'getItem').mockImplementation(() => {
    throw new Error('denied');
  });
  for (const build of ['b2', 'b2', 'b2']) await reloadForBuild(build, 'own');
  expect(reload).toHaveBeenCalledOnce();
});
