// @vitest-environment happy-dom
import { act } from 'react';
import { createRoot, type Root } from 'react-dom/client';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { ConfirmHost } from '@/core/kit/windows/ConfirmHost';
import { toasts } from '@/core/kit/windows/toast';
import { type AppData, activeProfile, type Profile } from '@/core/model/data/appData';
import { defaultAppData } from '@/core/model/data/defaultAppData';
import { withoutDirectionMarks } from '@/core/model/text/textDirection';
import type { StudioEdit } from '../contract';
import { ProfileMenu } from './ProfileMenu';
import { useProfileCommands } from './useProfileCommands';

let root: Root;
/** What reaches the host, in its order, and what it answers. */
let asked: string[];
/**
 * The body of each stubbed response; a test replaces it before it presses anything.
 */
let answer: object;
/**
 * Settles the pending rename. It is set when `rename` is called, so a test decides when the saving
 * ends.
 */
let saved: (ok: boolean) => void;

const [stored] = defaultAppData().profiles;
/**
 * Keeps the widgets of the default profile, on which the press on "6 רכיבים" in the last test
 * relies.
 */
const named = (name: string): Profile => ({ ...stored!, id: `id of ${name}`, name });
const evening = named('ערב');
const night = named('Night');

const studio = {
  // Notes the edits only after a timer turn. A command that didn't wait for the flush would note
  // its request first and fail the comparison of order.
  flush: async () => {
    await new Promise(resolve => setTimeout(resolve));
    asked.push('edits');
    return { ok: true };
  },
  rename: (name: string) => {
    asked.push(`rename ${name}`);
    return new Promise<{ ok: boolean }>(resolve => {
      saved = ok => resolve({ ok });
    });
  },
} as Partial<StudioEdit> as StudioEdit;

beforeEach(() => {
  // Tells React that updates here are wrapped in `act`, which keeps it from warning about them.
  vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', true);
  // Notes each request as one readable string. The path is decoded so that Hebrew ids can be
  // compared as written, and the trim drops the space left when there is no body, as with DELETE.
  vi.stubGlobal('fetch', async (path: string, { method = 'GET', body = '' }: RequestInit = {}) => {
    asked.push(`${method} ${decodeURIComponent(path)} ${body}`.trim());
    return Response.json(answer);
  });
  [asked, answer] = [[], { ok: true }];
  toasts.set([]);
  document.body.innerHTML = '<main></main>';
  root = createRoot(document.body.firstElementChild!);
});
afterEach(async () => {
  await act(async () => root.unmount());
  vi.unstubAllGlobals();
});

/**
 * Wires the hook to the menu. The profile on air follows from `activeProfileId`, so another render
 * with a different id switches it, and `ConfirmHost` is there to show the question that deletion
 * asks.
 */
function Page({ data }: { data: AppData }) {
  const profile = activeProfile(data)!;
  const { dialog, ...commands } = useProfileCommands({ ...studio, profile }, data);
  return (
    <>
      <ProfileMenu profiles={data.profiles} profile={profile} {...commands} />
      {dialog}
      <ConfirmHost />
    </>
  );
}

const show = (profiles: Profile[], active = profiles[0]!) =>
  act(async () => root.render(<Page data={{ ...defaultAppData(), profiles, activeProfileId: active.id }} />));
/**
 * Matches a part of the text. When several buttons contain it, the one latest in the document
 * wins.
 */
const button = (text: string) =>
  Array.from(document.querySelectorAll('button')).findLast(each => each.textContent!.includes(text))!;
const settle = () => act(() => new Promise(resolve => setTimeout(resolve, 10)));
/**
 * Each click has its own `act`, so what it opens is rendered before the next text is looked for.
 * The wait at the end lets the flush timer and the request finish.
 */
const press = async (...texts: string[]) => {
  for (const text of texts) await act(async () => button(text).click());
  await settle();
};
const menu = 'פרופיל בשידור';
const field = () => document.querySelector<HTMLInputElement>('.modal input')!;
const type = (text: string) =>
  act(async () => {
    // React remembers the value set through the input element itself. Calling the prototype's
    // setter goes round that memory, so the event that follows is seen as a real change and
    // `onChange` runs.
    Object.getOwnPropertyDescriptor(HTMLInputElement.prototype, 'value')!.set!.call(field(), text);
    field().dispatchEvent(new Event('input', { bubbles: true }));
  });
/**
 * Names in toasts are wrapped in invisible direction marks, which would break a plain comparison.
 */
const lastToast = () => withoutDirectionMarks(toasts.get().at(-1)?.text ?? '');

test.each([
  {
    does: ['Night'],
    asks: 'PUT /api/active-profile {"id":"id of Night"}',
    done: '"Night" בשידור עכשיו',
    refused: 'ההחלפה נכשלה',
    silent: 'ההחלפה נכשלה',
  },
  {
    does: ['פרופיל חדש', 'צור פרופיל'],
    asks: 'POST /api/profiles {"name":"פרופיל 3"}',
    done: 'נוצר הפרופיל "פרופיל 3" והוא בשידור עכשיו',
    refused: 'היצירה נכשלה: לא',
    silent: 'היצירה נכשלה',
  },
  {
    does: ['שכפל את הפרופיל', 'שכפל'],
    asks: 'POST /api/profiles/id of ערב/duplicate {"name":"ערב (עותק)"}',
    done: '"ערב (עותק)" נוצר כעותק והוא בשידור עכשיו',
    refused: 'השכפול נכשל: לא',
    silent: 'השכפול נכשל',
  },
  {
    does: ['מחק את הפרופיל', 'מחק פרופיל'],
    asks: 'DELETE /api/profiles/id of ערב',
    done: '"ערב" נמחק',
    refused: 'לא',
    silent: 'המחיקה נכשלה',
  },
])('$asks comes after the edits on their way, and its outcome is told', async steps => {
  const { does, asks, done, refused, silent } = steps;
  await show([evening, night]);
  // One page goes through success, a refusal with a reason and a refusal with an empty reason. The
  // empty one must fall back to the general text instead of ending in a bare colon.
  for (const [reply, text] of [
    [{ ok: true }, done],
    [{ ok: false, message: 'לא' }, refused],
    [{ ok: false, message: '' }, silent],
  ] as const) {
    [asked, answer] = [[], reply];
    await press(menu, ...does);
    expect([asked, lastToast()]).toEqual([['edits', asks], text]);
  }
});

test('a new name counts as saved only once it is, and is asked for one profile alone', async () => {
  await show([evening, night]);
  await press(menu, 'שנה שם');
  expect(field().value).toBe('ערב');
  await type('   ');
  expect(button('שמור').disabled).toBe(true);
  await type('  לילה ');
  await press('שמור');
  // The rename has been asked for but not answered: the dialog is already gone, and no toast has
  // claimed success yet.
  expect([asked, field(), lastToast()]).toEqual([['rename לילה'], null, '']);
  await act(async () => saved(true));
  expect(lastToast()).toBe('השם נשמר');

  // The question is opened for one profile and then another goes on air, so the dialog has to
  // vanish before its answer could rename the wrong one.
  await press(menu, 'שנה שם');
  await show([evening, night], night);
  expect(field()).toBeNull();
});

test('the profile on air is no choice, and the last one stays', async () => {
  await show([evening]);
  // Presses the item of the profile already on air: the menu closes and no request goes out.
  await press(menu, '6 רכיבים');
  expect([asked, document.querySelector('[role="menu"]')]).toEqual([[], null]);
  await press(menu);
  expect(button('מחק את הפרופיל').disabled).toBe(true);
});
