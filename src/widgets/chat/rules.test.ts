/*
 * Checks the rules of the chat without drawing anything: who is hidden, how settings become a
 * look, which gifts stay and how names are coloured. Small made-up lines and gifts carry only the
 * fields that the functions read.
 */
import { expect, test } from 'vitest';
import type { ShownChatLine } from '@/core/model/chat/chatRules';
import type { LiveAlert } from '@/core/model/events/events';
import type { WidgetSettings } from '@/core/model/widgets/widget';
import { bigGiftsOf, chatEntries, chatFilterOptions, chatNameColor } from './rules';
import { chatLook } from './settings';

test('hides the usual bots, or those that the streamer lists, and the streamer only once known', () => {
  const hidden = (settings: WidgetSettings, handle?: string) => chatFilterOptions(settings, handle).hidden;
  expect(hidden({})).toContain('tikfinity');
  // Names lose their @ and capitals, a new line parts them as a comma does, and the comma at the
  // end adds no empty name.
  expect(hidden({ bots: '@MyBot\nother,' })).toEqual(['mybot', 'other']);
  // A list that was emptied on purpose stays empty and does not bring the usual bots back.
  expect(hidden({ bots: '', hideStreamer: true }, 'Noa_Live')).toEqual(['noa_live']);
  expect(hidden({ hideBots: false, hideStreamer: true })).toEqual([]);
});

// Only the fields named in a row are compared. Zero lines give the default 5 while 20 are cut to
// 12, and `Infinity` as the price means that no gift is great enough.
test.each([
  [{}, { design: 'card', lines: 5, size: 11, badges: false, randomColors: false, bigCoins: Infinity }],
  [
    { lines: 0, size: 99, badges: true, randomColors: true },
    { lines: 5, size: 24, badges: true, randomColors: false },
  ],
  [
    { design: 'neon', lines: 20 },
    { lines: 12, badges: true, randomColors: true, bigCoins: 500 },
  ],
  [
    { design: 'messenger', bigCoins: '0' },
    { badges: true, randomColors: false, bigCoins: 1 },
  ],
  [
    { design: 'cardplus', badges: false, bigGifts: false },
    { badges: false, bigCoins: Infinity },
  ],
])('%j is read as %j', (settings, look) => expect(chatLook(settings)).toMatchObject(look));

const gift = (id: number, coins: number, more: Partial<LiveAlert> = {}): LiveAlert => ({
  id,
  kind: 'gift',
  user: { id: 'noa', name: 'Noa', avatar: '' },
  text: 'Rose ×1',
  coins,
  count: 1,
  ...more,
});
const ids = (entries: readonly { id: number }[]) => entries.map(({ id }) => id);

test('great gifts stay among the messages of their moment, though the feed forgets them', () => {
  const feed = [
    gift(9, 499),
    gift(8, 500, { replayed: true }),
    gift(7, 500),
    gift(6, 900),
    gift(5, 600),
    gift(4, 700),
  ];
  const known = bigGiftsOf(feed, [], 500);
  // 499 coins are too few, a replayed gift does not count, and gift 4 would be the fourth where
  // three are kept.
  expect(ids(known)).toEqual([7, 6, 5]);
  expect(bigGiftsOf([gift(11, 1)], known, 500)).toEqual(known);
  // Gift 7 is both known and in the feed, yet stands there once; the new gift 12 pushes out 5.
  expect(ids(bigGiftsOf([gift(12, 800), gift(7, 500)], known, 500))).toEqual([12, 7, 6]);
  // A raised price holds for known gifts too: of 500, 900 and 600 coins only the 900 remain.
  expect(ids(bigGiftsOf([], known, 800))).toEqual([6]);

  const said = [2, 4, 8, 10].map(id => ({ line: { id } }) as ShownChatLine);
  // Messages and gifts are merged by id, newest first, and cut after that, so 4 and 2 fall away.
  expect(ids(chatEntries(said, known as never, 5))).toEqual([10, 8, 7, 6, 5]);
  expect(ids(chatEntries(said, known as never, 2))).toEqual([10, 8]);
});

test('only rich designs colour names by rank, and those without one by viewer', () => {
  const colors = (design: string) =>
    (['mod', 'follower', 'viewer'] as const).map(tier =>
      chatNameColor(
        { line: { user: { id: 'noa' } }, tier } as ShownChatLine,
        chatLook({ design }),
        '#111111',
      ),
    );
  expect(colors('card')).toEqual(['#111111', '#111111', '#111111']);
  expect(colors('messenger')).toEqual(['#ff5a5f', '#111111', '#111111']);
  // Three names but two colours: the moderator has that of the rank, and the other two share an id
  // and so a colour.
  expect(new Set(colors('neon')).size).toBe(2);
  expect(colors('neon')).not.toContain('#111111');
});
