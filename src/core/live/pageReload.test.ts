// @vitest-environment happy-dom
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { reloadForBuild } from './pageReload';

const reload = vi.fn();
beforeEach(() => {
  vi.spyOn(location, 'reload').mockImplementation(reload);
  reload.mockClear();
  sessionStorage.clear();
  window.name = '';
});
afterEach(() => vi.restoreAllMocks());

it('reloads once for each other build', () => {
  for (const build of ['', 'own']) reloadForBuild(build, 'own');
  expect(reload).not.toHaveBeenCalled();
  for (const build of ['b2', 'b2', 'b3', 'b3']) reloadForBuild(build, 'own');
  expect(reload).toHaveBeenCalledTimes(2);
});

it('reloads no more than once without session storage', () => {
  vi.spyOn(Storage.prototype, 'getItem').mockImplementation(() => {
    throw new Error('denied');
  });
  for (const build of ['b2', 'b2', 'b2']) reloadForBuild(build, 'own');
  expect(reload).toHaveBeenCalledOnce();
});
