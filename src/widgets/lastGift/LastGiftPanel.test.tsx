// @vitest-environment happy-dom
import { afterEach, expect, test, vi } from 'vitest';
import { toasts } from '@/core/kit/windows/toast';
import type { WidgetSettings } from '@/core/model/widgets/widget';
import { hostPanel } from '@/overlay/editing/testing/hostPanel';
import LastGiftPanel from './LastGiftPanel';
import { onPreview } from './previewBus';

// Vitest lifts this above the imports, so the panel is loaded with an empty stage in place of the
// real one.
vi.mock('@/overlay/stage/Stage', () => ({ Stage: () => null }));

// The stubbed fetch and the list of toasts outlive a test, and would otherwise leak into the next
// one.
afterEach(() => {
  vi.unstubAllGlobals();
  toasts.set([]);
});

const open = (settings: WidgetSettings = {}) =>
  hostPanel(props => <LastGiftPanel {...props} />, 'lastGift', settings);

test('shows only what the choices before leave open', async () => {
  const panel = await open();
  expect(panel.find('כמה מתנות לכל היותר בתור')).not.toBeNull();
  await panel.press('תמיד החדשה');
  expect(panel.find('כמה מתנות לכל היותר בתור')).toBeNull();

  // This press just opens the section, which is why it leaves no entry in `writes` below. No sound
  // is chosen yet, so there is no volume to set.
  await panel.press('צליל');
  expect(panel.find('עוצמת הצליל')).toBeNull();
  await panel.press('פעמון מובנה');
  await panel.press('500+');
  expect(panel.find('השמע מתנה גדולה')).not.toBeNull();
  await panel.press('צליל משלי');
  expect(panel.find('השמע מתנה גדולה')).toBeNull();
  expect(panel.writes).toEqual(['mode=newest', 'sound=chime', 'soundFrom=4', 'sound=file']);
});

test('a reset counts what differs from the design, and empties what the design leaves open', async () => {
  // Only `showTitle` counts as changed: the title holds the default words, and an empty value
  // means that nothing was chosen.
  const panel = await open({ showTitle: false, title: 'המתנה האחרונה', value: '' });
  await panel.press('איפוס לעיצוב (1 שונו)');
  expect(panel.writes).toEqual(['showTitle=']);
  await panel.press('צבע');
  await panel.fill('צבע ראשי', '#112233');
  await panel.press('הצבע של העיצוב');
  // With the colour emptied, the field falls back to the accent of the design, and the button that
  // empties it goes away.
  expect(panel.find('צבע ראשי')!.value).toBe('#ffb21a');
  expect(panel.find('הצבע של העיצוב')).toBeNull();
});

test('tests play beside the panel, or on the stream when asked to', async () => {
  const heard = vi.fn();
  const stop = onPreview(heard);
  const asked = vi.fn(async (_address: string, _options: RequestInit) => Response.json({ ok: true }));
  vi.stubGlobal('fetch', asked);
  const panel = await open();
  await panel.press('נסה קומבו');
  // The listener leaves before the second press, so it hears the combo and not the small gift.
  stop();
  await panel.press('נסה מתנה');
  expect(heard.mock.calls).toEqual([[expect.any(String), 'combo']]);

  // Looks at this one address, so that other requests of the panel don't disturb the count.
  const toStream = () => asked.mock.calls.filter(([address]) => address === '/api/simulate');
  expect(toStream()).toEqual([]);
  await panel.press('בדיקה בשידור');
  expect(JSON.parse(String(toStream()[0]![1].body))).toMatchObject({
    type: 'gift',
    gift: 'Rose',
    coins: 1,
    count: 1,
  });
  // Now the server answers but refuses. `testOnStream` itself says nothing in that case, so the
  // second toast comes from the request helper.
  asked.mockImplementation(async () => Response.json({ ok: false }));
  await panel.press('בדיקה בשידור');
  expect(toasts.get().map(({ text }) => text)).toEqual([
    'נשלח אירוע בדיקה',
    'הבדיקה לא נשלחה. ודא שהאפליקציה פועלת.',
  ]);
});
