// @vitest-environment happy-dom
import { act } from 'react';
import { createRoot, type Root } from 'react-dom/client';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { toasts } from '@/core/kit/windows/toast';
import type { AppData } from '@/core/model/data/appData';
import type { GiftAnimRow } from '@/core/model/gifts/giftAnims';
import GiftAnimations from './page';
import { countAnims, giftChoices, shownAnims } from './rules';

const md5 = 'a1'.repeat(16);
/**
 * The price doubles as the id, so Rose and GG share id 1 and only the name keeps their keys apart.
 */
const gift = (name: string, coins: number, more: Partial<GiftAnimRow> = {}): GiftAnimRow => ({
  id: coins,
  name,
  coins,
  image: '',
  md5: null,
  status: 'none',
  source: 'auto',
  missing: '',
  ...more,
});
const lion = gift('Lion', 29_999, { md5, status: 'ready' });
/**
 * Learned and chosen by hand, so its card offers to take the choice back; 'why' is looked for on
 * the card below.
 */
const galaxy = gift('Galaxy', 1000, { md5, status: 'learned', source: 'manual', missing: 'why' });
const rose = gift('Rose', 1);
const gg = gift('GG', 1);
const all = [rose, lion, gg, galaxy];

test('counts, finds and sorts gifts', () => {
  // Ready and learned both count as animated: 1 + 1 of 4 gives 50 percent.
  expect(countAnims(all)).toEqual({
    counts: { all: 4, ready: 1, learned: 1, none: 2 },
    animated: 2,
    percent: 50,
  });
  // An empty list must give 0, not the NaN of 0 / 0.
  expect(countAnims([]).percent).toBe(0);
  const names = (...[filter]: [Partial<Parameters<typeof shownAnims>[1]>?]) =>
    shownAnims(all, { search: '', status: 'all', order: 'desc', ...filter }).map(({ name }) => name);
  // GG and Rose both cost 1 coin, so the name decides, and it runs from A to Z whichever way the
  // coins are sorted.
  expect(names()).toEqual(['Lion', 'Galaxy', 'GG', 'Rose']);
  expect(names({ order: 'asc', status: 'none' })).toEqual(['GG', 'Rose']);
  for (const search of [' LION ', 'אריה']) expect(names({ search })).toEqual(['Lion']);
  const many = Array.from({ length: 130 }, (_, i) => gift(`Gift ${i}`, i));
  expect(giftChoices([...all, ...many], '')).toHaveLength(120);
  // Status goes before price here, so Lion comes last though it costs most. Rose and GG tie on
  // both, and the stable sort leaves them in the order of the input.
  expect(giftChoices(all, '').map(({ name }) => name)).toEqual(['Rose', 'GG', 'Galaxy', 'Lion']);
});

let root: Root;
let answers: Record<string, unknown>;
let posts: unknown[];
const viewOf = (gifts: GiftAnimRow[]) => ({
  view: {
    gifts,
    unmatched: [],
    diagnostics: { checked: 0, withAsset: 0, inLiveStudio: 0 },
    liveStudio: { found: false, animations: 0 },
    sync: { configured: false, mapAt: 0 },
  },
});

beforeEach(() => {
  vi.useFakeTimers();
  // React's act looks for this flag and warns without it.
  vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', true);
  posts = [];
  answers = { '/api/gift-anims': viewOf(all) };
  // Stands in for the host. A path that has no entry in answers gets a network error, which is how
  // a test makes a request fail; the entries are read at each request, so a test can change them
  // midway.
  vi.stubGlobal('fetch', async (path: string, { body }: { body?: string } = {}) => {
    if (body) posts.push([path, JSON.parse(body)]);
    const answer = answers[path];
    return answer ? Response.json(answer) : Response.error();
  });
  root = createRoot(document.body.appendChild(document.createElement('main')));
});
afterEach(() => {
  // Unmounting comes first, so that effects clear their timers while the fake clock is still in
  // place.
  act(() => root.unmount());
  document.body.innerHTML = '';
  vi.useRealTimers();
  vi.unstubAllGlobals();
  // The toasts live outside the React root, so without this one test would read the messages of
  // another.
  toasts.set([]);
});

/**
 * The async form lets promises settle between timers, so an answer and the render that follows it
 * are done when this returns.
 */
const pass = (ms: number) => act(() => vi.advanceTimersByTimeAsync(ms));
const open = async () => {
  const data = { profiles: [], activeProfileId: '' } as unknown as AppData;
  act(() => root.render(<GiftAnimations data={data} />));
  await pass(100);
};
const card = (name: string) =>
  [...document.querySelectorAll<HTMLElement>('.ga-card')].find(each => each.textContent.includes(name))!;
const press = (element: Element | null | undefined) => act(async () => (element as HTMLElement).click());
/**
 * Matches the whole text or the aria-label, so buttons that show only an icon are found too.
 */
const button = (name: string, inside: ParentNode = document) =>
  [...inside.querySelectorAll('button')].find(
    each => each.textContent === name || each.getAttribute('aria-label') === name,
  );
const said = () => toasts.get().map(({ text }) => text);

test('a load that fails says so and can be tried again; a later one leaves the gifts', async () => {
  const gifts = answers['/api/gift-anims'];
  answers = {};
  await open();
  expect(document.body.textContent).toContain('לא הצלחנו לטעון את המתנות');
  answers = { '/api/gift-anims': gifts };
  await press(button('נסה שוב'));
  await pass(100);
  expect(document.querySelectorAll('.ga-card')).toHaveLength(4);
  expect(document.body.textContent).toContain('לא קורא את האנימציות של TikTok LIVE Studio');
  expect(card('גלקסיה').textContent).toContain('why');
  answers = {};
  // Reaches the reload that runs every 30 seconds. It fails, and the cards from the earlier load
  // must stay.
  await pass(30_000);
  expect(document.querySelectorAll('.ga-card')).toHaveLength(4);
});

test('a card plays when one rests on it or clicks it, one at a time', async () => {
  await open();
  const plays = () =>
    [...document.querySelectorAll('.ga-card:has(.ga-preview) bdi')].map(name => name.textContent);
  const move = (type: 'over' | 'out', name: string) =>
    act(async () => {
      // React makes its enter and leave events out of pointerover and pointerout, so those are the
      // ones to send.
      card(name).dispatchEvent(new PointerEvent(`pointer${type}`, { bubbles: true }));
    });
  await move('over', 'אריה');
  // 200 ms is short of the 220 ms rest, and leaving clears the timer, so nothing plays later
  // either. The 230 ms below are enough.
  await pass(200);
  await move('out', 'אריה');
  await pass(100);
  expect(plays()).toEqual([]);
  await move('over', 'אריה');
  await pass(230);
  expect(plays()).toEqual(['אריה']);
  // A click pins this card, and a pinned card goes before the one pointed at.
  await press(card('גלקסיה').querySelector('.ga-picture'));
  expect(plays()).toEqual(['גלקסיה']);
  // The second click takes the pin away. The pointer never left the lion, so that one plays again.
  await press(card('גלקסיה').querySelector('.ga-picture'));
  expect(plays()).toEqual(['אריה']);
});

test('shows a gift on the overlays, and takes back the streamer’s own choice', async () => {
  await open();
  await press(button('הצג בטופ גיפט', card('אריה')));
  expect(said()).toEqual(['הבדיקה לא נשלחה. ודא שהאפליקציה פועלת.']);
  // A message while the studio has no such widget leads to the hint to add one; no message means
  // that it was shown.
  for (const message of ['unseen', undefined]) {
    answers['/api/gift-anims/show'] = { ok: true, message };
    await press(button('הצג בטופ גיפט', card('אריה')));
  }
  expect(button('הצג בטופ גיפט', card('ורד'))?.disabled).toBe(true);
  await press(button('בטל שיוך ידני', card('גלקסיה')));
  // The try before this had no answer and failed; now the host accepts the same click.
  answers['/api/gift-anims/manual'] = { ok: true };
  await press(button('בטל שיוך ידני', card('גלקסיה')));
  expect(said()).toEqual([
    'אין טופ גיפט במסך הלייב. הוסף אותו כדי לראות את הבדיקה.',
    'אריה מוצגת עכשיו בטופ גיפט לכמה שניות',
    'השיוך לא נשמר. נסה שוב.',
    'השיוך הידני של גלקסיה בוטל',
  ]);
  expect(posts.at(-1)).toEqual(['/api/gift-anims/manual', { id: 1000, name: 'Galaxy', md5: null }]);
});
