// @vitest-environment happy-dom
import { act } from 'react';
import { createRoot, type Root } from 'react-dom/client';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { toasts } from '@/core/kit/windows/toast';
import { defaultAppData } from '@/core/model/data/defaultAppData';
import { withoutDirectionMarks } from '@/core/model/text/textDirection';
import { copyOverlayLink } from './copyOverlayLink';
import { StudioHeader } from './StudioHeader';

let root: Root;
/** Null when nothing may be copied. */
let copied: string | null;

// Each test starts with an empty container, a new React root, no toasts and a clipboard that
// accepts text. The act flag has to be set before the first render, because React checks it when
// updates run inside act.
beforeEach(() => {
  vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', true);
  // The stub reads the variable at call time, so a test can turn refusal on midway. Throwing
  // inside an async function gives a rejected promise, which is how a real clipboard refuses.
  vi.spyOn(navigator.clipboard, 'writeText').mockImplementation(async text => {
    if (copied === null) throw new Error('refused');
    copied = text;
  });
  copied = '';
  toasts.set([]);
  document.body.innerHTML = '<main></main>';
  root = createRoot(document.body.firstElementChild!);
});
afterEach(async () => {
  // Unmounting comes before the mocks and globals are restored, so effect cleanups still run in
  // the stubbed environment.
  await act(async () => root.unmount());
  vi.restoreAllMocks();
  vi.unstubAllGlobals();
});

const [stored] = defaultAppData().profiles;
/**
 * The space in the id makes URL encoding visible: the copied link has to end in "p%201".
 */
const profile = { ...stored!, id: 'p 1', name: 'ערב' };
const nothing = () => {};
/**
 * Repeated calls render into the same root, so component state such as the open guide survives a
 * change of presence or orientation. Leaving out the orientation goes back to portrait.
 */
const show = (presence: number, orientation: 'portrait' | 'landscape' = 'portrait') =>
  act(async () =>
    root.render(
      <StudioHeader
        {...{ profile, presence, orientation }}
        profiles={[profile]}
        onOrientation={nothing}
        onCopy={nothing}
        onSwitch={nothing}
        onCreate={nothing}
        onRename={nothing}
        onDuplicate={nothing}
        onDelete={nothing}
      />,
    ),
  );
const find = (selector: string) => document.querySelector<HTMLElement>(selector);
/**
 * Takes the first button whose aria-label, or text when it has no label, contains the given words.
 * No match makes the click throw, which fails the test.
 */
const press = (text: string) =>
  act(async () =>
    Array.from(document.querySelectorAll('button'))
      .find(each => (each.getAttribute('aria-label') ?? each.textContent)!.includes(text))!
      .click(),
  );
const lastToast = () => withoutDirectionMarks(toasts.get().at(-1)?.text ?? '');

test('the way into the stream follows the orientation and who shows the link', async () => {
  const lights = () =>
    Array.from(document.querySelectorAll<HTMLElement>('.link-light'), each => each.dataset['on'] === 'true');
  await show(0);
  await press('איך מוסיפים?');
  expect([find('.link-tally')!.textContent, lights()]).toEqual(['הלינק עוד לא פתוח', [false, false]]);
  expect(find('.link-howto')!.textContent).toContain('וקבע 1080 × 1920.');
  await press('OBS');

  await show(1, 'landscape');
  expect([find('.link-tally')!.textContent, lights()]).toEqual(['פתוח בתוכנת השידור', [true, true]]);
  expect(find('.link-howto')!.textContent).toContain('רוחב וגובה: 1920 × 1080.');
  const address = find('input')!;
  expect(address.getAttribute('value')).toMatch(/\/live\/landscape\/overlay\.html$/);
  expect(address.getAttribute('aria-label')).toBe('הלינק לשידור לרוחב');
  await show(3);
  expect(find('.link-tally')!.textContent).toBe('פתוח ב-3 מקומות');
  // OBS was picked earlier, so closing and reopening shows that the guide starts again on its
  // first choice instead of remembering OBS.
  await press('סגור');
  await press('איך מוסיפים?');
  expect(find('.link-howto [aria-pressed="true"]')!.textContent).toBe('TikTok LIVE Studio');
});

test('copies the link of what is on air and of one profile, and says when it can’t', async () => {
  await show(0);
  await press('העתק לינק קבוע לפרופיל');
  expect(copied).toMatch(/\/live\/portrait\/overlay\.html\?scene=p%201$/);
  expect(lastToast()).toBe('הלינק של הסצנה "ערב" הועתק');
  await copyOverlayLink('landscape');
  // The check on the end of the address also proves that this link carries no scene query.
  expect([copied?.endsWith('/live/landscape/overlay.html'), lastToast()]).toEqual([
    true,
    'הלינק לרוחב הועתק. הדבק אותו ב-LIVE Studio',
  ]);
  copied = null;
  await copyOverlayLink('portrait');
  expect(lastToast()).toBe('ההעתקה נכשלה. סמן את הלינק והעתק עם Ctrl+C');
});
