// @vitest-environment happy-dom
import { afterEach, expect, test, vi } from 'vitest';
import { canPickFolder, pickFolder } from '@/core/desktop/pickFolder';
import { copyText } from './copyText';

afterEach(() => {
  vi.unstubAllGlobals();
});

const yes = () => Promise.resolve(true);
const no = () => Promise.resolve(false);
const fails = () => Promise.reject(new Error('away'));

// The columns are the window's bridge, the page's clipboard, the result of execCommand and the
// expected answer. Ways that aren't meant to be reached fail or refuse, so a success can come only
// from the one named.
test.each([
  ['the window copies', yes, fails, false, true],
  ['the window refuses, the page copies', no, yes, false, true],
  ['the window fails, the selection copies', fails, fails, true, true],
  ['no bridge, nothing works', undefined, fails, false, false],
])('%s', async (_, copy, writeText, command, copied) => {
  // Without a copy function, desktop itself is undefined.
  vi.stubGlobal('desktop', copy && { copy });
  vi.stubGlobal('navigator', { clipboard: { writeText } });
  document.execCommand = () => command;
  expect(await copyText('link')).toBe(copied);
  // Whatever the outcome, no textarea may stay behind in the page.
  expect(document.querySelector('textarea')).toBeNull();
});

test('folders are picked only in the window, and a failure is no folder', async () => {
  expect([canPickFolder(), await pickFolder()]).toEqual([false, null]);
  vi.stubGlobal('desktop', { copy: yes, pickFolder: fails });
  // The bridge rejects here, and the caller still gets null instead of an error.
  expect([canPickFolder(), await pickFolder()]).toEqual([true, null]);
});
