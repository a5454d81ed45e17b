// @vitest-environment happy-dom
import { act } from 'react';
import { createRoot, type Root } from 'react-dom/client';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { toasts } from '@/core/kit/windows/toast';
import type { WidgetRecord } from '@/core/model/widgets/widget';
import { FontPicker } from './FontPicker';

// Everything else of the module stays real, the catalogue included; only loading is replaced, so
// no tile fetches a font file.
vi.mock('@/overlay/fonts', async original => ({ ...(await original<object>()), loadFont: vi.fn() }));

const neon = { file: 'neon-0a1b2c3d.woff2', name: 'Neon' };
let page: HTMLElement;
let root: Root;
/** What the host answers; null while it is away. */
let answers: Record<string, unknown> | null;
/**
 * Gets method and path of each request, also of those that then fail.
 */
const asked = vi.fn();
const setSetting = vi.fn();

const show = (font: string) =>
  act(async () => {
    // The settings hold nothing but this font. As `setSetting` is a mock, a pick changes nothing
    // on the page until `show` is called again.
    const widget = { kind: 'text', settings: { 'lk.font': font } } as unknown as WidgetRecord;
    root.render(<FontPicker widget={widget} setSetting={setSetting} />);
  });
const choose = (name: string) =>
  act(async () => {
    const chooser = page.querySelector<HTMLInputElement>('[type=file]')!;
    // Script can't put a plain array into a file input's list, so the property is shadowed;
    // `configurable` lets a later `choose` on the same input shadow it again.
    Object.defineProperty(chooser, 'files', { configurable: true, value: [new File(['x'], name)] });
    chooser.dispatchEvent(new Event('change', { bubbles: true }));
  });
const lastToast = () => toasts.get().at(-1)?.text;

beforeEach(async () => {
  vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', true);
  vi.stubGlobal('fetch', async (path: string, { method = 'GET' }: RequestInit = {}) => {
    asked(`${method} ${path}`);
    // A real fetch also rejects with a TypeError when the network fails.
    if (!answers) throw new TypeError('away');
    return Response.json(answers[method]);
  });
  vi.clearAllMocks();
  // The entry `{ file: 1 }` has no text for a file, so the list drops it and Neon is the one
  // uploaded font with a tile.
  answers = { GET: { fonts: [neon, { file: 1 }] }, POST: { ok: true, font: neon }, DELETE: { ok: true } };
  page = document.body.appendChild(document.createElement('div'));
  root = createRoot(page);
});
afterEach(() => {
  act(() => root.unmount());
  page.remove();
  vi.unstubAllGlobals();
});

it('uploads a font and chooses it', async () => {
  await show('');
  await choose('Neon.TTF');
  // The first GET comes from mounting, the second from the reload after the upload.
  expect(asked.mock.calls.flat()).toEqual(['GET /api/fonts', 'POST /api/fonts', 'GET /api/fonts']);
  expect(setSetting.mock.calls).toEqual([['lk.font', 'font:neon-0a1b2c3d.woff2']]);
  expect(lastToast()).toBe('הגופן הועלה ונבחר');
});

it('changes nothing when an upload fails, and says why', async () => {
  await show('');
  await choose('page.html');
  expect(lastToast()).toBe('אפשר להעלות רק קובץ גופן: woff2, ttf או otf');
  // An answer that agrees but names no font counts as a failed upload.
  answers = { ...answers, POST: { ok: true } };
  await choose('neon.ttf');
  expect(lastToast()).toBe('הגופן לא הועלה. ודא שזה קובץ גופן תקין.');
  answers = null;
  await choose('neon.ttf');
  expect(lastToast()).toBe('הגופן לא הועלה. ודא שהאפליקציה פועלת.');
  expect(setSetting).not.toHaveBeenCalled();
});

it('deletes a font, and only a widget that used it goes back to its own', async () => {
  // Tiles of the catalogue get no remove button, so the first match is Neon's.
  const remove = () => act(async () => page.querySelector<HTMLElement>('.font-choice > button')!.click());
  await show('bebas');
  await remove();
  expect(asked).toHaveBeenCalledWith('DELETE /api/fonts/neon-0a1b2c3d.woff2');
  expect(setSetting).not.toHaveBeenCalled();
  await show('font:neon-0a1b2c3d.woff2');
  // The stubbed list still holds Neon after a deletion, so its button can be pressed again.
  await remove();
  expect(setSetting.mock.calls).toEqual([['lk.font', '']]);
  answers = { ...answers, DELETE: { ok: false } };
  await remove();
  expect(lastToast()).toBe('המחיקה נכשלה');
  // Still the one call from before: a refused deletion leaves the setting alone, although the
  // widget uses that very font.
  expect(setSetting).toHaveBeenCalledOnce();
});
