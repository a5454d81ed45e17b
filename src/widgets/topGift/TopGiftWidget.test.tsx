// @vitest-environment happy-dom
import { act } from 'react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { emptyLiveStats, type TopGift } from '@/core/model/live/stats';
import { showTopGift } from '@/overlay/stage/topGiftShow';
import { hostView } from '@/overlay/testing/hostView';
import { parseTopGiftAnims, topGiftSettings } from './settings';
import TopGiftWidget from './TopGiftWidget';

const noa = { id: 'noa', name: 'נועה', avatar: '' };
/**
 * The two gifts share a sender and differ in name, value and time, so that a change from one to
 * the other is a new gift at the top.
 */
const lion: TopGift = { user: noa, gift: 'Lion', image: '/lion.png', coins: 29_999, at: 1 };
const rose: TopGift = { user: noa, gift: 'Rose', image: '/rose.png', coins: 1, at: 2 };

/**
 * Makes an id of 32 characters from two, so that each test can tell its animations apart.
 */
const animId = (pair: string) => pair.repeat(16);
/** What the host says of each animation. */
let states: Record<string, string>;

// Time moves only when a test moves it, and each test starts with no animation known.
beforeEach(() => {
  vi.useFakeTimers();
  states = {};
  vi.stubGlobal('fetch', async (address: string) => {
    // Takes the id out of an address such as /api/gift-anim/a1a1.json; other addresses give
    // undefined and go on to the promise that never settles.
    const id = /gift-anim\/(\w+)\.json/.exec(address)?.[1];
    if (id && states[id]) return Response.json({ state: states[id] });
    // Nobody has an answer to which animation a gift has.
    return new Promise(() => {});
  });
});
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

/**
 * Moves the clock inside act, so that promises and the renders that they cause are done before the
 * next line.
 */
const pass = (ms: number) => act(() => vi.advanceTimersByTimeAsync(ms));
/**
 * A line's word follows its figure with no space between them in the text, hence 29,999מטבעות.
 */
const texts = (page: HTMLElement) =>
  Array.from(page.querySelectorAll('.tg-line'), line => line.textContent).join(' | ');
const card = (page: HTMLElement) => page.querySelector<HTMLElement>('.tg')!;
/**
 * Looks at the front of the card alone, in document order: a picture comes before the video that
 * lies with it.
 */
const art = (page: HTMLElement) =>
  Array.from(page.querySelectorAll('.tg-front :is(img, video)'), each => each.getAttribute('src'));
/**
 * Searches the whole document and not just the page of the view; null means that no whole
 * animation is on.
 */
const full = () => document.querySelector('.tg-full video')?.getAttribute('src') ?? null;

test('shows the gift of the week or of the stream, and before the first one what the streamer wants', () => {
  const { page, show } = hostView(TopGiftWidget, 'topGift', { settings: {} });
  // Two lines and not three: outside the preview an idle card leaves out its value.
  expect(texts(page)).toBe('Top Gift | —');
  expect(page.textContent).toContain('🎁');
  show({ settings: { showDefaultState: false } });
  expect(page.textContent).toBe('');
  // The sample is idle too, but the preview shows its value, so that there is something to set up.
  show({ preview: true });
  expect(texts(page)).toBe('Top Gift | צופה לדוגמה | 29,999מטבעות');

  show({ preview: false, settings: { title: 'המתנה' }, stats: { topGiftWeek: lion, topGiftStream: rose } });
  expect(texts(page)).toBe('המתנה | נועה | 29,999מטבעות');
  // Settings are replaced as a whole while the figures stay, so the title falls back to Top Gift
  // and the lower gift of the stream is shown.
  show({ settings: { period: 'stream', coinsAlias: 'נק׳' } });
  expect(texts(page)).toBe('Top Gift | נועה | 1נק׳');
  // A long word would make the figure small.
  show({ settings: { coinsAlias: 'Verantwortungsbewusst' } });
  expect(texts(page)).toMatch(/ 29,999Verantw\p{L}*…$/u);
  show({ settings: { showGiftValue: false, giftEnabled: false } });
  expect([texts(page), art(page)]).toEqual(['Top Gift | נועה', []]);
});

test('the longest combo takes turns with the gift, as long as there is one', async () => {
  const stats = { topGiftWeek: lion, topStreak: { ...rose, count: 1200 } };
  // The time is text here on purpose: a number stored as text is read as well.
  const settings = { streakRotateEnabled: true, streakRotateMs: '3000' };
  const { page, show } = hostView(TopGiftWidget, 'topGift', { settings, stats });
  expect(texts(page)).toContain('29,999');
  await pass(3000);
  expect(texts(page)).toBe('Top Streak | נועה | ×1,200');
  // A change of turn is no arrival, so nothing bursts.
  expect(card(page).dataset.burst).toBeUndefined();
  await pass(3000);
  expect(texts(page)).toContain('29,999');
  await pass(3000);
  // The combo goes away during its own turn, and the gift is back at once without waiting for the
  // turn to end.
  show({ stats: { topGiftWeek: lion } });
  expect(texts(page)).toContain('29,999');
});

test('a new gift bursts; a test is shown for a while, and the real one comes back', async () => {
  const { page, show } = hostView(TopGiftWidget, 'topGift', { settings: {}, stats: { topGiftWeek: rose } });
  const bursts = () => card(page).dataset.burst === '';
  // The gift that is there when the card first appears is no news.
  expect(bursts()).toBe(false);
  show({ stats: { topGiftWeek: lion } });
  expect(bursts()).toBe(true);
  await pass(1600);
  expect(bursts()).toBe(false);

  // The test gift is worth less than the real one and still takes its place, as a test comes
  // before all others.
  act(() => showTopGift({ gift: 'Galaxy', image: '/galaxy.png', coins: 1000 }));
  expect([texts(page), bursts()]).toEqual(['Top Gift | צופה לדוגמה | 1,000מטבעות', true]);
  // By now the test is over. The real gift counts as arriving again, so it bursts a second time.
  await pass(15_100);
  expect([texts(page), bursts()]).toEqual(['Top Gift | נועה | 29,999מטבעות', true]);
  // Another time makes this another gift, so only the setting holds the burst back.
  show({ settings: { burstEnabled: false }, stats: { topGiftWeek: { ...lion, at: 9 } } });
  expect(bursts()).toBe(false);
});

test('figures that come late are no news', () => {
  // While the host has preview on, the widget gets emptyLiveStats, the very object that it
  // compares with to tell that no figures have come. Preview itself stays off for it, so no sample
  // gets in the way.
  const late = hostView(
    ({ preview, ...props }) => (
      <TopGiftWidget {...props} preview={false} stats={preview ? emptyLiveStats : props.stats} />
    ),
    'topGift',
    { settings: {}, preview: true, stats: { topGiftWeek: lion } },
  );
  // Now the real figures arrive, and the gift in them must show without a burst.
  late.show({ preview: false });
  expect(texts(late.page)).toContain('29,999');
  expect(card(late.page).dataset.burst).toBeUndefined();
});

test('takes the best art that there is', async () => {
  const [ready, gone] = [animId('a1'), animId('b2')];
  states = { [ready]: 'ready', [gone]: 'missing' };
  const withAnim = { ...lion, anim: ready };
  const { page, show } = hostView(TopGiftWidget, 'topGift', {
    settings: {},
    stats: { topGiftWeek: withAnim },
  });
  // The picture stands alone until the host has said that the animation is ready; then the video
  // joins it.
  expect(art(page)).toEqual(['/lion.png']);
  await pass(10);
  expect(art(page)).toEqual(['/lion.png', `/api/gift-anim/${ready}.webm?card=1`]);
  show({ settings: { staticGiftImages: true } });
  expect(art(page)).toEqual(['/lion.png']);

  // Keyed in small letters, although the gift is called Lion. The streamer's own choice plays even
  // with animations switched off.
  const anims = (reference: string) => ({
    staticGiftImages: true,
    giftAnims: JSON.stringify({ lion: reference }),
  });
  // Capital letters and a query don't keep the file from being taken for a video, while the gif
  // below is an image and replaces the picture.
  show({ settings: anims('/media/roar.WEBM?v=2') });
  expect(art(page)).toEqual(['/lion.png', '/media/roar.WEBM?v=2']);
  show({ settings: anims('/media/lion.gif') });
  expect(art(page)).toEqual(['/media/lion.gif']);
  show({ settings: anims('') });
  expect(art(page)).toEqual(['/lion.png']);
  // The gift still brings an animation that is ready, but the streamer's choice goes first. As
  // that one can't be had, the plain picture is left.
  show({ settings: { ...anims(`tt:${gone}`), staticGiftImages: false } });
  await pass(10);
  expect(art(page)).toEqual(['/lion.png']);
});

test('a new gift may first play its whole animation, unless that can’t be had in time', async () => {
  const [ready, pending] = [animId('c3'), animId('d4')];
  states = { [ready]: 'ready', [pending]: 'pending' };
  // Turns of 4000 are shorter than the animation below, to show that the combo doesn't cut in
  // while it plays.
  const settings = { giftDisplay: 'tiktok', streakRotateEnabled: true, streakRotateMs: 4000 };
  const { page, show } = hostView(TopGiftWidget, 'topGift', { settings, stats: { topGiftWeek: rose } });
  const waits = () => card(page).dataset.waiting === '';

  const topStreak = { ...rose, count: 12 };
  show({ stats: { topGiftWeek: { ...lion, anim: ready }, topStreak } });
  await pass(10);
  expect([full(), waits()]).toEqual([`/api/gift-anim/${ready}.webm`, true]);
  // Longer than one turn, yet the card must still come back with the gift and not with the combo.
  await pass(5000);
  act(() => {
    document.querySelector('.tg-full video')!.dispatchEvent(new Event('ended'));
  });
  expect([full(), waits()]).toEqual([null, false]);
  // The card comes with the gift in front, however long that took.
  const turned = () => page.querySelector<HTMLElement>('.tg-turning')!.style.transform;
  expect([turned(), texts(page)]).toEqual(['rotateY(0deg)', 'Top Gift | נועה | 29,999מטבעות']);

  show({ stats: { topGiftWeek: { ...lion, anim: ready, at: 5 } } });
  // No ended event is sent this time, and the card is back after 20 seconds all the same.
  await pass(20_000);
  expect([full(), waits()]).toEqual([null, false]);

  show({ stats: { topGiftWeek: { ...lion, anim: pending } } });
  // An animation that is still pending holds the card back at 5900 and no longer at 6100, so a
  // slow one can't hide the gift for good.
  await pass(5900);
  expect([full(), waits()]).toEqual([null, true]);
  await pass(200);
  expect([full(), waits()]).toEqual([null, false]);

  // Back from a test, the gift that was there before comes without it.
  show({ stats: { topGiftWeek: { ...lion, anim: ready } } });
  // Long enough for the whole animation of this arrival to be over before the test gift comes.
  await pass(21_000);
  act(() => showTopGift({ gift: 'Galaxy', image: '', coins: 1000 }));
  await pass(15_100);
  expect([texts(page), full(), waits()]).toEqual(['Top Gift | נועה | 29,999מטבעות', null, false]);
});

test('reads settings of any age within their bounds', () => {
  const read = topGiftSettings({
    preset: 'Round',
    titleSize: 500,
    giftYOffset: '-500',
    accentColor: '#112233',
    titleColor: 'red',
    streakRotateEnabled: true,
    streakRotateMs: 10,
  });
  // Round with a capital is no known design, -500 stops at -100, and a turn of 10 becomes 2000.
  // The stored accent gives way to that of the design, as nothing here switches the automatic one
  // off.
  expect(read).toMatchObject({ accent: '#f59e0b', giftOffset: -100, round: false, streakMs: 2000 });
  expect(read.title).toMatchObject({ size: 40, color: '#ffffff' });
  expect(topGiftSettings({ preset: 'round', font: '' })).toMatchObject({ round: true, font: 'Cinzel' });
  // Broken JSON, values that aren't objects and references that aren't text give an empty map
  // instead of an error.
  for (const stored of [undefined, '', '{', '[1]', 'null', '{"a":1}'])
    expect(parseTopGiftAnims(stored).size, String(stored)).toBe(0);
  // Names lose outer spaces and capitals. A name that objects already have, such as constructor,
  // is an entry like others, and an empty reference is kept.
  expect([...parseTopGiftAnims('{" Lion ":"/a.webm","constructor":""}')]).toEqual([
    ['lion', '/a.webm'],
    ['constructor', ''],
  ]);
});
