// @vitest-environment happy-dom
import { act } from 'react';
import { createRoot, type Root } from 'react-dom/client';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { toasts } from '@/core/kit/windows/toast';
import { LiveClient, useLive } from '@/core/live/liveClient';
import type { AppData } from '@/core/model/data/appData';
import { defaultAppData } from '@/core/model/data/defaultAppData';
import type { HostMessage } from '@/core/model/live/live';
import { linkWidget } from '@/core/model/widgets/widgetLinks';
import { LinkCard } from './LinkCard';
import { linkPreviewHeight } from './linkPreviewHeight';
import { testEvents } from './testEvents';

/**
 * Each test names only the props it cares about; `Page` fills in the others.
 */
type Props = Partial<Parameters<typeof LinkCard>[0]>;

let root: Root;
let client: LiveClient;
/** What the host was asked, and whether it agrees. */
let asked: { path: string; body: unknown }[];
let agrees: boolean;

beforeEach(() => {
  vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', true);
  // A bare event target accepts listeners but never delivers a message, so the client hears only
  // what `say` hands it.
  vi.stubGlobal('WebSocket', EventTarget);
  vi.stubGlobal('fetch', async (path: string, { method = 'GET', body }: RequestInit = {}) => {
    // Reads are answered but not recorded, so `asked` holds just the requests that change or
    // trigger something.
    if (method !== 'GET') asked.push({ path, body: body && JSON.parse(String(body)) });
    return Response.json({ ok: agrees });
  });
  [asked, agrees] = [[], true];
  toasts.set([]);
  document.body.innerHTML = '<main></main>';
  root = createRoot(document.body.firstElementChild!);
});
afterEach(async () => {
  await act(async () => root.unmount());
  vi.unstubAllGlobals();
});

const say = (message: HostMessage) => act(async () => client.receive(JSON.stringify(message)));
/**
 * Builds on the defaults and not on what was told before, so each call replaces the data as a
 * whole.
 */
const tellData = (change: Partial<AppData>) => say({ t: 'data', data: { ...defaultAppData(), ...change } });

/**
 * Subscribes to the client as a real page does, so a message from `say` reaches the card as new
 * props.
 */
function Page(props: Props) {
  const live = useLive(client, state => state);
  if (!live.data) return null;
  return (
    <LinkCard linkKey="text" title="Words" icon="edit" {...{ live, client, ...props }} data={live.data} />
  );
}

async function show(props: Props = {}) {
  client = new LiveClient({ t: 'hello', role: 'dashboard', audio: false });
  // A new key mounts the page afresh, so a second `show` within one test starts with no open
  // editor left over.
  await act(async () => root.render(<Page key={Math.random()} {...props} />));
  await tellData({});
}

/**
 * A label goes before the text, as icon buttons have no text of their own. The match is exact, and
 * the first one wins.
 */
const named = (name: string) =>
  Array.from(document.querySelectorAll<HTMLElement>('button, [role="tab"]')).find(
    each => (each.getAttribute('aria-label') ?? each.textContent) === name,
  );
const press = (name: string) => act(async () => named(name)!.click());
const lastToast = () => toasts.get().at(-1)?.text;
const isEditing = () => document.querySelector('.link-editor') !== null;

test('saved settings go over the newest list of links, and a refusal keeps the editor open', async () => {
  await show();
  await press('הגדרות');
  await press('מלא');
  const other = linkWidget(null, 'chat')!;
  // Arrives while the editor is open, so the settings being edited were copied from data that
  // lacks this link.
  await tellData({ links: [other] });
  agrees = false;
  await press('שמור');
  expect([lastToast(), isEditing()]).toEqual(['השמירה נכשלה. נסה שוב.', true]);
  agrees = true;
  // One open page for the link `text` is what makes the later message say that the stream updates
  // at once.
  await say({ t: 'presence', presence: { portrait: 0, landscape: 0, links: { text: 1 } } });
  await press('שמור');
  expect([lastToast(), isEditing()]).toEqual(['ההגדרות נשמרו. הלינק בשידור מתעדכן מיד', false]);
  const { path, body } = asked.at(-1)!;
  expect(path).toBe('/api/config/links');
  // Both are there: the link that came in meanwhile is not overwritten by the older list, and the
  // edited one is added with its new opacity.
  expect(body).toMatchObject([{ id: other.id }, { id: 'link-text', settings: { bgOpacity: 100 } }]);
});

// Neither is open anywhere, yet the texts differ: a goal's link keeps settings apart from the
// widget in the studio, and that is told instead.
test.each([
  ['text', 'ההגדרות נשמרו, ויופיעו כשהלינק ייפתח בתוכנת השידור'],
  ['goal-likes', 'ההגדרות נשמרו ללינק הזה בלבד. לרכיב שבסטודיו יש הגדרות משלו'],
])(
  'saved settings of the link %s, which is open nowhere, are not told as seen on the stream',
  async (linkKey, told) => {
    await show({ linkKey });
    await press('הגדרות');
    await press('שמור');
    expect(lastToast()).toBe(told);
  },
);

test('tries the widget by its test event, or else by a demo, and never on a still', async () => {
  await show();
  expect(named('שלח אירוע בדיקה')).toBeUndefined();
  await press('הגדרות');
  // Stops the preview first; trying has to set it going again, which the return of this button's
  // name shows.
  await press('הקפא');
  await press('נסה');
  expect(named('הקפא')).toBeDefined();
  // With no test event the try button asks for a demo by the link's key and sends no body.
  expect(asked).toEqual([{ path: '/api/demo/text', body: undefined }]);

  await show({ test: testEvents().gift });
  agrees = false;
  await press('שלח אירוע בדיקה');
  expect(asked.at(-1)).toEqual({ path: '/api/simulate', body: testEvents().gift });
  expect(lastToast()).toBe('הבדיקה לא נשלחה. ודא שהאפליקציה פועלת.');
  agrees = true;
  await press('שלח אירוע בדיקה');
  // The event went out, but the presence counts no open page, so the toast must not claim that it
  // was seen.
  expect(lastToast()).toContain('לא נראה בשידור');
  // Only the link itself is open here, without any overlay, and that is enough.
  await say({ t: 'presence', presence: { portrait: 0, landscape: 0, links: { text: 1 } } });
  await press('שלח אירוע בדיקה');
  expect(lastToast()).toBe('נשלח אירוע בדיקה');
});

test('a search shows look and content together, and leaves the tab as it was', async () => {
  await show();
  await press('הגדרות');
  await press('תוכן');
  const field = document.querySelector<HTMLInputElement>(
    '.link-editor input[type="search"], .link-editor .input',
  )!;
  const search = (query: string) =>
    act(async () => {
      // React notes the value set through the element's own property and would then drop the event
      // as no change. The prototype's setter goes past that, so the input counts as typed.
      Object.getOwnPropertyDescriptor(HTMLInputElement.prototype, 'value')!.set!.call(field, query);
      field.dispatchEvent(new Event('input', { bubbles: true }));
    });
  // A pair: whether the tabs are there, and whether the look settings are.
  const shown = () => [named('תוכן') !== undefined, document.querySelector('.look') !== null];
  expect(shown()).toEqual([true, false]);
  await search('רקע');
  expect(shown()).toEqual([false, true]);
  // A blank query counts as none, so the tabs return, with the one chosen before the search still
  // selected.
  await search(' ');
  expect(named('תוכן')!.getAttribute('aria-selected')).toBe('true');
});

test('tells whether the link is open, and shows no card for a key without a widget', async () => {
  await show();
  const status = () => document.querySelector('.pill')?.textContent;
  expect(status()).toBe('לא פתוח');
  await say({ t: 'presence', presence: { portrait: 0, landscape: 0, links: { text: 1 } } });
  expect(status()).toBe('פעיל');
  await show({ linkKey: 'nothing-like-it' });
  expect(document.querySelector('.card')).toBeNull();
});

// The height depends on the design: a vertical goal given 200 is raised to 380, while a bar keeps
// its 200.
test.each([
  ['vertical', 200, 380],
  ['pill', 400, 400],
  ['bar', 200, 200],
])('a goal of the design %s that is given %i pixels takes %i', (design, given, taken) => {
  const goal = linkWidget(null, 'goal-likes')!;
  expect(linkPreviewHeight({ ...goal, settings: { design } }, given)).toBe(taken);
});
