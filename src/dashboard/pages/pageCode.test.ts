/*
 * Checks loadPage against a page module that fails on its first import and succeeds afterwards.
 * The first call uses up the failure; the two after it run together and must end with the same
 * component.
 */
import { expect, test, vi } from 'vitest';
import { loadedPage, loadPage } from './pageCode';

/**
 * Hoisted, because vi.mock is moved above ordinary declarations and its factory needs the counter.
 */
const files = vi.hoisted(() => ({ asked: 0 }));
vi.mock('../../pages/legal/page', () => {
  if (++files.asked === 1) throw new Error('the host is away');
  return { default: () => null };
});

test('a page that two ask for at once is one page, and one that failed is asked for again', async () => {
  await expect(loadPage('terms')).rejects.toThrow();
  const ask = () => loadPage('terms').then(() => loadedPage('terms'));
  const [first, second] = await Promise.all([ask(), ask()]);
  expect(first).toBeDefined();
  expect(second).toBe(first);
});
