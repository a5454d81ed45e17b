/*
 * Follows a streamer's text to the overlay: markup is read into runs first, then placeholders are
 * filled within each run, and components draw the result. Parsing and filling are compared as
 * short strings, the components as static markup, so there even a space in a class name counts.
 * One stats record with gaps in it serves both the filled text and the preview.
 */
import { renderToStaticMarkup } from 'react-dom/server';
import { expect, test } from 'vitest';
import { emptyLiveStats, type StatsRecord } from '@/core/model/live/stats';
import { EventText } from './EventText';
import { placeholdersUsed, placeholderValues, resolveRichText } from './placeholders';
import { RichText } from './RichText';
import { parseRichText, runsText } from './richRuns';
import { SaidText } from './SaidText';
import { SplitLetters } from './SplitLetters';
import { sampleChatUser } from './sampleChatUser';

/** Bold in capitals before the text, a colour before both. */
const runsOf = (text: string) =>
  parseRichText(text).map(run => `${run.color ?? ''}${run.bold ? 'B' : ''}:${run.text}`);

// A closing tag ends the latest open one of its kind, even across another tag, and two opened [b]
// need two closings. Neighbours that look alike become one run, as with #ABC and #aabbcc. An emoji
// is two UTF-16 units, so after 499 letters it would pass 500 and is dropped whole.
test.each([
  ['[B]hi[/b]', ['B:hi']],
  ['[b]x[color=#f00]y[/b]z[/color]!', ['B:x', '#ff0000B:y', '#ff0000:z', ':!']],
  ['[b][b]x[/b]y[/b]z', ['B:xy', ':z']],
  ['a[/b] [color=#F0a9]b[color][b=1][/color] [i]', [':a[/b] [color=#F0a9]b[color][b=1][/color] [i]']],
  ['[color=#ABC]x[/color][color=#aabbcc]y', ['#aabbcc:xy']],
  ['', []],
  ['x'.repeat(600), [`:${'x'.repeat(500)}`]],
  [`${'x'.repeat(499)}😀`, [`:${'x'.repeat(499)}`]],
])('the markup of %j', (text, runs) => {
  expect(runsOf(text)).toEqual(runs);
});

const user = (name: string) => ({ id: name, name, avatar: '' });
const stats: StatsRecord = {
  ...emptyLiveStats,
  likes: 12_345,
  coins: 1_000_000,
  viewers: 12_345,
  last: { ...emptyLiveStats.last, follow: user('[b]{likes}') },
  streamer: { name: '', handle: 'noa', avatar: '', followers: 0 },
};

// Zero follows are shown as 0, but zero followers count as unknown and give the dash. A name that
// holds markup or a placeholder is not read again. A tag inside the braces splits them over two
// runs, so neither half matches.
test.each([
  ['{LIKES} {לייקים} {coins} {viewers} {follows}', '12.3K 12.3K 1M 12,345 0'],
  ['{last_follower} {streamer}', '[b]{likes} noa'],
  ['{top_gifter}{תומך_מוביל}{followers}', '———'],
  ['{li[b]kes} {unknown} {constructor} {last follower}', '{likes} {unknown} {constructor} {last follower}'],
])('%s', (text, filled) => {
  expect(runsText(resolveRichText(text, placeholderValues(stats)))).toBe(filled);
});

test('a preview fills what is missing, and a widget learns what a text waits for', () => {
  expect(placeholderValues(stats, true)).toMatchObject({
    followers: '42.3K',
    likes: '12.3K',
    top_gifter: 'נועה',
  });
  expect(placeholdersUsed('{עוקבים} {Likes} {followers} {x}')).toEqual(['followers', 'likes']);
  // -1 % 5 stays -1, which at() takes as the last of the five samples; 5 comes round to the first.
  expect([-1, 0, 4, 5].map(index => sampleChatUser(index).id)).toEqual([
    'maya.s',
    'noa_live',
    'maya.s',
    'noa_live',
  ]);
});

test('long words part in what the streamer wrote, and not in what a viewer did', () => {
  const text = 'SilverQueen_2024 background';
  const hasPlaces = (drawn: string) => [/\u200b/, /\u00ad/].map(place => place.test(drawn));
  expect(hasPlaces(renderToStaticMarkup(<RichText runs={parseRichText(text)} />))).toEqual([true, true]);
  expect(hasPlaces(renderToStaticMarkup(<SaidText text={text} />))).toEqual([false, false]);
});

// The Hebrew name comes first, but the direction is taken from what is left without it, " now 5!".
test('a name that is filled in turns no sentence', () => {
  const runs = resolveRichText('{last_follower} now 5!', { last_follower: 'דנה' });
  const drawn = renderToStaticMarkup(<RichText runs={runs} className="x" />);
  expect(drawn).toBe('<span class="x" dir="ltr"><span class="tx-run"><bdi>דנה</bdi> now 5!</span></span>');
  expect(renderToStaticMarkup(<SplitLetters runs={runs} className="x" />)).toMatch(
    /^<span class="x-text" dir="ltr">/,
  );
});

test.each([
  ['⁨Dan⁩ ⁨ורד⁩', 'rtl'],
  ['⁨דני⁩ thanks', 'ltr'],
  ['⁨Dan⁩ תודה', 'rtl'],
  ['⁨Maximilian⁩ תודה', 'rtl'],
])('an event’s text runs as the streamer’s words, or else as the page: %s', (text, dir) => {
  expect(renderToStaticMarkup(<EventText text={text} />)).toBe(
    `<p class="mo-sentence " dir="${dir}">${text}</p>`,
  );
});

// A short name stays in one piece with the signs that touch it, even from another run; a long one
// goes word by word. Chinese parts at each character, except that brackets and commas keep to
// their neighbour.
test.each([
  ['hi @{top_gifter}, thanks', 'Noa Sun', ['hi', '@Noa Sun,', 'thanks']],
  ['{top_gifter}!', 'Dan The Man From Tel Aviv 2024', ['Dan', 'The', 'Man', 'From', 'Tel', 'Aviv', '2024!']],
  ['[b]hi[/b], [color=#f00]{top_gifter}[/color]!', 'Noa Sun', ['hi,', 'Noa Sun!']],
  ['感谢{top_gifter}（老友）！', 'Noa Sun', ['感', '谢', 'Noa Sun', '（老', '友）！']],
  ['[b]谢谢[/b]，{top_gifter}', '小明', ['谢', '谢，', '小明']],
])('what stays on one line of split letters, with the sign after it: %s', (text, name, lines) => {
  const runs = resolveRichText(text, { top_gifter: name });
  const drawn = renderToStaticMarkup(<SplitLetters runs={runs} className="x" />);
  const [, ...kept] = drawn.split('white-space:nowrap">');
  // Splitting leaves the start of the next tag at the end of a piece, so that is removed along
  // with whole tags and direction marks.
  expect(kept.map(line => line.replace(/<[^>]+>|[\u200e\u200f]|<span style="$/g, '').trim())).toEqual(lines);
});

test('letters are counted through all words and runs', () => {
  const drawn = renderToStaticMarkup(
    <SplitLetters runs={parseRichText('ב-5  [b]ab[/b]')} className="x" cap={3} />,
  );
  // The lookahead passes over the end of a letter that another letter follows, so a match holds
  // the whole word.
  const words = drawn.matchAll(/class="x-(word" dir="\w+|gap)">(.*?)<\/span>(?!<span class="x")/g);
  const letters = (word = '') =>
    Array.from(word.matchAll(/--i:(\d+)">([^<]+)/g), ([, i, letter]) => `${letter}${i}`);
  // Each entry is a letter and its index: "52" is the 5 at index 2. The b would be 4, but the cap
  // holds it at 3.
  expect(Array.from(words, ([, kind, content]) => [kind, ...letters(content)])).toEqual([
    ['word" dir="rtl', 'ב0', '-1'],
    ['word" dir="ltr', '52'],
    ['gap'],
    ['word" dir="ltr', 'a3', 'b3'],
  ]);
});
