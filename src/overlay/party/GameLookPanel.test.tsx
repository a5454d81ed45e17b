// @vitest-environment happy-dom
import { afterEach, expect, test, vi } from 'vitest';
import { toasts } from '@/core/kit/windows/toast';
import { guessThemes } from '@/games/guessNumber/themes';
import { hostPanel } from '@/overlay/editing/testing/hostPanel';
import { GameLookPanel } from './GameLookPanel';

/**
 * A plain object will do, since the panel asks for no more of a game than its themes and its
 * transition.
 */
const game = { themes: guessThemes, transition: { in: 'fadeScale', out: 'fadeScaleOut' } } as const;
const holdLabel = 'כמה זמן הזוכה נשאר';

const openPanel = (settings = {}) =>
  hostPanel(props => <GameLookPanel {...props} game={game} holdLabel={holdLabel} />, 'guessNumber', settings);

// The toasts live in a store outside the panel, so one test's message would still be there in the
// next.
afterEach(() => toasts.set([]));

test('every control writes its setting', async () => {
  const panel = await openPanel({ theme: 'vault' });
  for (const section of ['מתי מופיע בשידור', 'צבע וגודל']) await panel.press(section);
  // No `hideAfter` was given above, so 15 is what the panel falls back on.
  expect(panel.find(holdLabel)?.value).toBe('15');
  await panel.fill(holdLabel, 0);
  expect(panel.page.textContent).toContain('עד הסיבוב הבא');
  await panel.fill('צבע מוביל', '#123456');
  await panel.press('של העיצוב');
  await panel.fill('גודל הטקסט', 120);
  await panel.press('הסבר לצופים');
  await panel.press('להשאיר על המסך בין סיבובים');
  // The sliders pass `true` as the third argument of `setSetting`, and their writes end in a star
  // here; those of the toggles don't.
  expect(panel.writes).toEqual([
    'hideAfter=0*',
    'accent=#123456*',
    'accent=',
    'textScale=120*',
    'showHint=false',
    'showIdle=true',
  ]);
  // What always shows has no time to stay.
  expect(panel.find(holdLabel)).toBeNull();
});

test.each([
  [true, 'סיבוב לדוגמה מתנגן עכשיו בכל הלינקים הפתוחים'],
  [false, 'הבדיקה לא נשלחה. ודא שהאפליקציה פועלת.'],
])('the streamer hears whether a sample plays: %s', async (ok, text) => {
  const host = vi.spyOn(globalThis, 'fetch').mockImplementation(async () => Response.json({ ok }));
  const panel = await openPanel();
  await panel.press('נסה');
  // The spy catches whatever the panel fetches, so the address only has to be among the calls.
  expect(host.mock.calls.map(([address]) => String(address))).toContain('/api/demo/guessNumber');
  expect(toasts.get().map(toast => toast.text)).toEqual([text]);
  host.mockRestore();
});
