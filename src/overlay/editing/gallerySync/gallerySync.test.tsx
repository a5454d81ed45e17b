// @vitest-environment happy-dom
import { act } from 'react';
import { createRoot, type Root } from 'react-dom/client';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { toasts } from '@/core/kit/windows/toast';
import { GalleryHint } from './GalleryHint';

/**
 * A state of `ok` is not one that needs attention, so the hint vanishes on it.
 */
const inOrder = { available: true, state: 'ok', syncedAt: 0, error: '', gifts: 9, lit: 4, league: 'A3' };
let status: object | null;
let asked: string[];
let login: () => Promise<unknown>;
let root: Root;

beforeEach(() => {
  // The status is asked for again at an interval, which the tests pass without waiting.
  vi.useFakeTimers();
  vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', true);
  asked = [];
  login = async () => true;
  // Looks up `login` at each call, so a test can swap it after the hint is on the page.
  vi.stubGlobal('desktop', { bot: { login: () => login() } });
  vi.stubGlobal('fetch', async (path: string, { method = 'GET' } = {}) => {
    asked.push(`${method} ${path}`);
    // The error response carries no status to read, which stands for a host that can't be reached.
    return status ? Response.json(status) : Response.error();
  });
  root = createRoot(document.body);
});
afterEach(() => {
  act(() => root.unmount());
  vi.useRealTimers();
  vi.unstubAllGlobals();
  // The toasts live outside the component and would otherwise be seen by the next test.
  toasts.set([]);
});

/**
 * With 0 it only lets the first request and its render settle; 10,000 brings the next regular one.
 */
const pass = (ms: number) => act(() => vi.advanceTimersByTimeAsync(ms));
const press = () => act(async () => document.querySelector('button')!.click());

test('asks for attention only as long as the streamer can do something', async () => {
  status = { ...inOrder, state: 'error', error: '504', syncedAt: new Date(2026, 1, 1, 9, 5).getTime() };
  act(() => root.render(<GalleryHint />));
  await pass(0);
  expect(document.body.textContent).toContain('(504)');
  expect(document.body.textContent).toContain('09:05');
  // What is known stays while the host can't be reached.
  status = null;
  await pass(10_000);
  expect(document.body.textContent).toContain('(504)');
  status = inOrder;
  // The error row has one button, sync now, which asks by POST and gets the settled status back.
  await press();
  expect(asked.at(-1)).toBe('POST /api/gallery-sync/refresh');
  expect(document.body.textContent).toBe('');
});

test('signs in to TikTok and then reads the gallery', async () => {
  status = { ...inOrder, state: 'login' };
  act(() => root.render(<GalleryHint />));
  await pass(0);
  login = () => Promise.reject(new Error('closed'));
  await press();
  expect(toasts.get().map(({ kind }) => kind)).toEqual(['err']);
  // Only the GET from mounting: a failed sign-in shows an error and does not refresh.
  expect(asked).toHaveLength(1);
  login = async () => true;
  status = inOrder;
  await press();
  // Again no third request: the clock stands still after mounting, so no regular one mixes in.
  expect(asked).toEqual(['GET /api/gallery-sync', 'POST /api/gallery-sync/refresh']);
  expect(document.body.textContent).toBe('');
});
