// @vitest-environment happy-dom
import { act } from 'react';
import { afterEach, expect, test, vi } from 'vitest';
import type { WidgetSettings } from '@/core/model/widgets/widget';
import { hostPanel } from '@/overlay/editing/testing/hostPanel';
import TopGiftPanel from './TopGiftPanel';

// Takes back the stubbed fetch, so that its answers don't reach the next test.
afterEach(() => vi.unstubAllGlobals());

/**
 * Opens the panel on the given stored settings; what it stores is then read from panel.writes as
 * name=value.
 */
const open = (settings: WidgetSettings = {}) =>
  hostPanel(props => <TopGiftPanel {...props} />, 'topGift', settings);

test('another design brings its own colours and font', async () => {
  // An empty title counts as none, so the field shows the fallback, while the stored colour beats
  // that of the design.
  const panel = await open({ titleColor: '#112233', titleText: '' });
  expect(panel.find('טקסט הכותרת')!.value).toBe('Top Gift');
  expect(panel.find('צבע')!.value).toBe('#112233');
  expect(panel.find('מתנה עגולה')).not.toBeNull();

  const tiles = [...panel.page.querySelectorAll<HTMLElement>('.design-tile')];
  expect(tiles).toHaveLength(14);
  const round = tiles.find(tile => tile.textContent.startsWith('עיגול'))!;
  await act(async () => round.querySelector('input')!.click());
  // Picking a design empties the colours and the font, as a stored value would hide what the
  // design brings. The next line shows the title's colour coming from the new design.
  expect(panel.writes).toEqual(['preset=round', 'titleColor=', 'usernameColor=', 'counterColor=', 'font=']);
  expect(panel.find('צבע')!.value).toBe('#f3d68a');
  expect(panel.find('מתנה עגולה')).toBeNull();

  await panel.press('כללי');
  const fonts = panel.find<HTMLSelectElement>('גופן')!;
  expect([fonts.value, fonts.options.length]).toEqual(['Cinzel', 11]);
});

test('seconds are stored in milliseconds, and animations as what is off', async () => {
  // 6000 milliseconds show as 6 in the field, and the 60 typed below is stored as 60000.
  const panel = await open({ streakRotateEnabled: true, streakRotateMs: 6000 });
  await panel.press('החלפה עם Top Streak');
  expect(panel.find('שניות לכל שקופית')!.value).toBe('6');
  await panel.fill('שניות לכל שקופית', 60);
  await panel.press('אנימציות מתנה');
  expect(panel.find('תנועת המתנה')).toBeNull();
  // Without a gift its flip has nothing to act on and goes away, but the card before the first
  // gift can still be chosen.
  await panel.press('הצג את המתנה');
  expect(panel.find('היפוך לתמונת השולח')).toBeNull();
  expect(panel.find('הצג כרטיס ממתין לפני המתנה הראשונה')).not.toBeNull();
  // The switch says that animations are on and the setting says that they are off, so switching it
  // off stores true.
  expect(panel.writes).toEqual(['streakRotateMs=60000*', 'staticGiftImages=true', 'giftEnabled=false']);
});

test('a gift gets another animation, once', async () => {
  const id = 'a1'.repeat(16);
  const region = [0, 0, 72, 128];
  const anim = { id, w: 72, h: 128, videoW: 72, videoH: 128, rgb: region, alpha: region, sound: false };
  // Answers by address; any other address gets an empty object.
  const answers: Record<string, object> = {
    '/api/gifts': { gifts: [{ name: 'Lion', coins: 29_999, image: '' }], fromTikTok: true },
    '/api/tiktok-anims': { anims: [anim] },
  };
  vi.stubGlobal('fetch', async (address: string) => Response.json(answers[address] ?? {}));
  const panel = await open();
  // Reads the last write alone, so it needs at least one write before it.
  const stored = () => JSON.parse(panel.writes.at(-1)!.replace('giftAnims=', ''));

  const name = 'שם המתנה, למשל Lion';
  await panel.fill(name, ' LION ');
  await panel.press('הוסף מתנה');
  // The key is the name without outer spaces and in small letters, and the row below shows the
  // name from the gift list. An empty reference means that nothing is picked yet.
  expect(stored()).toEqual({ lion: '' });
  expect(panel.page.querySelector('.tgm-row bdi')!.textContent).toBe('Lion');
  await panel.fill(name, 'Lion');
  expect(panel.find<HTMLButtonElement>('הוסף מתנה')!.disabled).toBe(true);

  await panel.press('מ-TikTok');
  const dialog = document.querySelector('[role="dialog"]')!;
  expect(dialog.textContent).toContain('אנימציה של TikTok ל-Lion');
  const pick = [...dialog.querySelectorAll('button')].find(
    ({ textContent }) => textContent === 'בחר את האנימציה הזו',
  )!;
  // Nothing can be confirmed before a tile is picked.
  expect(pick.disabled).toBe(true);
  await act(async () => dialog.querySelector<HTMLElement>('.tap-tile')!.click());
  await act(async () => pick.click());
  // The tt: in front marks an animation from the packed ones, told apart from a file address.
  expect(stored()).toEqual({ lion: `tt:${id}` });
  expect(document.querySelector('[role="dialog"]')).toBeNull();
  await panel.press('הסר');
  expect(stored()).toEqual({});
});
