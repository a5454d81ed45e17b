// @vitest-environment happy-dom
import { createElement } from 'react';
import { renderToStaticMarkup } from 'react-dom/server';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { currentLanguage, setDictionary } from '../model/text/translate';
import { loadDashboardLanguage, loadOverlayLanguage, translateRich } from './translator';

const host = vi.fn<typeof fetch>();
/**
 * Builds a new Response for each call, because a body can be read only once.
 */
const hostSays = (body: unknown, status = 200) =>
  host.mockImplementation(async () => new Response(JSON.stringify(body), { status }));
/**
 * The language is reported by PUT, so the requests that merely ask for it don't count.
 */
const written = () => host.mock.calls.filter(([, options]) => options?.method === 'PUT').length;

beforeEach(() => {
  host.mockReset();
  vi.stubGlobal('fetch', host);
  localStorage.clear();
});
// The dictionary is state of the module and would otherwise outlive its test.
afterEach(() => setDictionary('he', {}));

test('an element keeps its place in the translated sentence', () => {
  // The translation turns the two values round: {1} stands first, {0} last.
  setDictionary('en', { 'ה{0} של {1}': "{1}'s {0}" });
  const sentence = translateRich('ה{0} של {1}', createElement('b', null, 'cup'), 'Noa');
  expect(renderToStaticMarkup(sentence)).toBe('Noa&#x27;s <b>cup</b>');
  // With plain values alone the answer is a string and no element, so it can be compared directly.
  expect(translateRich('ה{0} של {1}', 'cup', 'Noa')).toBe("Noa's cup");
});

test('a dashboard follows its own choice and tells the host, or follows the host and tells nothing', async () => {
  hostSays({ code: 'ar' });
  await loadDashboardLanguage();
  expect([currentLanguage().code, document.documentElement.dir, written()]).toEqual(['ar', 'rtl', 0]);

  // A choice that is known wins over the host's 'ar' and is reported by one PUT.
  localStorage.setItem('tavro.language', 'en');
  await loadDashboardLanguage();
  expect([document.documentElement.lang, document.documentElement.dir, written()]).toEqual(['en', 'ltr', 1]);

  // No language has this code, so the choice counts as none: the host's 'ar' applies again and the
  // count of PUTs stays at 1.
  localStorage.setItem('tavro.language', 'xx');
  await loadDashboardLanguage();
  expect([currentLanguage().code, written()]).toEqual(['ar', 1]);
});

test.each([
  ['says nothing of use', () => hostSays({ code: 7 })],
  ['refuses', () => hostSays({ code: 'en' }, 500)],
  ['is away', () => host.mockRejectedValue(new TypeError('Failed to fetch'))],
])('an overlay speaks Hebrew when the host %s', async (_, answer) => {
  answer();
  await loadOverlayLanguage();
  expect(currentLanguage().code).toBe('he');
});
