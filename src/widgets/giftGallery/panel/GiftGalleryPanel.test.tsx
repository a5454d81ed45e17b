// @vitest-environment happy-dom
import { act } from 'react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { pendingConfirm } from '@/core/kit/windows/confirm';
import { toasts } from '@/core/kit/windows/toast';
import type { WidgetSettings } from '@/core/model/widgets/widget';
import { hostPanel } from '@/overlay/editing/testing/hostPanel';
import { onGalleryTest } from '../testBurst';
import GiftGalleryPanel from './GiftGalleryPanel';

/**
 * The whole catalogue of these tests: any other name counts as unknown.
 */
const gifts = [
  { name: 'Rose', coins: 1, image: '' },
  { name: 'Money Gun', coins: 500, image: '' },
];
/**
 * Replies by path, whatever the method. They are looked up at each request, so a test can change
 * them midway.
 */
let answers: Record<string, unknown>;
let asked: string[];

beforeEach(() => {
  asked = [];
  answers = { '/api/gifts': { gifts, fromTikTok: true } };
  vi.stubGlobal('fetch', async (path: string, { method = 'GET' } = {}) => {
    asked.push(`${method} ${path}`);
    // A path without a reply gets an empty object, which lacks the `ok` that a successful request
    // brings.
    return Response.json(answers[path] ?? {});
  });
});
afterEach(() => {
  vi.unstubAllGlobals();
  // The messages live outside the panel and would otherwise turn up in the next test.
  toasts.set([]);
});

const open = (settings: WidgetSettings = {}) =>
  hostPanel(panel => <GiftGalleryPanel {...panel} />, 'giftGallery', settings);
const said = () => toasts.get().map(({ text }) => text);
/**
 * The same text as the panel stores. Object keys such as these keep their order, so comparing it
 * checks the order of the gifts too.
 */
const list = (goals: Record<string, number>) =>
  JSON.stringify(Object.entries(goals).map(([gift, goal]) => ({ gift, goal })));

test('another design takes its colours along; what only TikTok’s gallery has goes with it', async () => {
  const panel = await open({ accent: '#112233' });
  expect(panel.find('מתנות שאפשר לקחת')).not.toBeNull();
  // The fourth tile is the neon design, as the writes below show.
  await act(async () => panel.page.querySelectorAll<HTMLInputElement>('.design-tile input')[3]!.click());
  const emptied = ['accent', 'counterColor', 'titleColor', 'nameColor', 'font'].map(key => `${key}=`);
  expect(panel.writes).toEqual(['theme=neon', ...emptied]);
  await panel.press('הצג גם מתנות שכבר הודלקו');
  expect(panel.find('מתנות שאפשר לקחת')).toBeNull();
  // Off again, which brings the row back; so it is the manual source alone that hides it next.
  await panel.press('הצג גם מתנות שכבר הודלקו');
  await panel.press('ידני');
  expect(panel.find('מתנות שאפשר לקחת')).toBeNull();
});

test('as long as TikTok’s gallery can’t be read, one press puts the usual list on the stream', async () => {
  // It has to be a definite false: while the status is unknown the button stays away.
  answers['/api/gallery-sync'] = { available: false, state: 'off' };
  const panel = await open();
  await panel.press('הצג את הרשימה הידנית בשידור');
  expect(panel.writes).toEqual(['source=manual']);
  expect(panel.find('הצג את הרשימה הידנית בשידור')).toBeNull();
});

test('gifts are added once, in TikTok’s spelling, moved and removed', async () => {
  const panel = await open({ source: 'manual', gallery: list({ 'Money Gun': 6 }) });
  const add = async (name: string) => {
    await panel.fill('שם המתנה, למשל Rose', name);
    await panel.press('הוסף');
  };
  // Differs from the listed gift only in case and spaces, so nothing may be written.
  await add('  money   gun ');
  expect(panel.writes).toEqual([]);
  await add(' rose');
  await panel.press('הזז למטה');
  // Not in the catalogue: it is added as typed, with the starting goal of 10, and the row warns of
  // the spelling.
  await add('Rosse');
  expect(panel.page.textContent).toContain('לא בקטלוג: בדוק את האיות');
  expect(panel.writes).toEqual([
    `gallery=${list({ 'Money Gun': 6, Rose: 10 })}`,
    `gallery=${list({ Rose: 10, 'Money Gun': 6 })}`,
    `gallery=${list({ Rose: 10, 'Money Gun': 6, Rosse: 10 })}`,
  ]);
  // Each press takes out one gift, so the last write is the empty list.
  for (const gift of ['Rose', 'Money Gun', 'Rosse']) await panel.press(`הסר את ${gift}`);
  expect(panel.writes.at(-1)).toBe('gallery=[]');
  expect(panel.page.textContent).toContain('הגלריה ריקה. הוסף מתנות למטה.');
});

test('tests play beside the panel or on the stream, and the week begins anew only when it is agreed to', async () => {
  const heard = vi.fn();
  const stop = onGalleryTest(heard);
  const panel = await open();
  await panel.press('בדיקה בתצוגה');
  expect(heard).toHaveBeenCalledOnce();
  // Stops listening, since the presses that follow are about the stream and not the preview.
  stop();
  // There is no reply for this path yet, so the press ends in the first message below. The same
  // press succeeds once the reply is set.
  await panel.press('בדיקה בשידור');
  answers['/api/demo/giftGallery'] = { ok: true };
  answers['/api/highlights/gift-gallery/reset'] = { ok: true };
  await panel.press('בדיקה בשידור');
  // Refused first, then agreed to. Only the second round may send a request, hence the single one
  // counted at the end.
  for (const sure of [false, true]) {
    await panel.press('אפס את הגלריה של השבוע');
    expect(pendingConfirm.get()).toMatchObject({ title: 'לאפס את הגלריה של השבוע?', danger: true });
    await act(async () => pendingConfirm.get()!.answer(sure));
  }
  expect(said()).toEqual([
    'הבדיקה לא נשלחה. ודא שהאפליקציה פועלת.',
    'הבדיקה מתנגנת בכל הלינקים הפתוחים',
    'הגלריה של השבוע אופסה',
  ]);
  expect(asked.filter(path => path.includes('highlights'))).toHaveLength(1);
});
