// @vitest-environment happy-dom
import { expect, test } from 'vitest';
import { initialLiveState } from '@/core/live/liveState';
import { hostView } from '@/overlay/testing/hostView';
import { defaultBingoCard } from '../defaultCard';
import { type BingoState, bingoLines, bingoLiveCells } from '../rules';
import Bingo from './Bingo';

// Answers each request with an empty object, so that rendering needs no network.
Object.assign(globalThis, { fetch: async () => Response.json({}) });

/**
 * The name serves as the id too, so two viewers of the same name are one winner.
 */
const viewer = (name: string) => ({ id: name, name, avatar: '' });

/**
 * Wraps a running round in a full live state. The change is spread last, so a test gives just the
 * fields it is about.
 */
function round(change: Partial<BingoState> = {}) {
  const card = { ...defaultBingoCard(), free: false };
  const { title, size, claim, command } = card;
  const cells = bingoLiveCells(card, 0);
  const bingo: BingoState = {
    ...{ id: 1, status: 'running', title, size, claim, command, card },
    ...{ cells, lines: [], last: -1, lastAt: 0, ...change },
  };
  return { games: { ...initialLiveState.games, play: { bingo } } };
}

/**
 * The top two rows, closed at 1000 ms after the epoch and thus far too long ago for confetti.
 */
const [first, second] = bingoLines(3).map(line => ({ ...line, at: 1000, winner: null }));

test('below the card stands what matters most now', () => {
  const { page, show } = hostView(Bingo, 'bingo', round());
  const foot = () => page.querySelector('footer')?.textContent;
  expect(foot()).toContain('סגרו שורה וכתבו !bingo');
  show(round({ lines: [{ ...first!, winner: viewer('Noa') }, second!] }));
  expect(foot()).toBe('שורה! הראשון שכותב !bingo זוכה');
  const won = [
    { ...first!, winner: viewer('Noa') },
    { ...second!, at: 2000, winner: viewer('Dan') },
  ];
  // The line of Dan has the later time, 2000 against 1000, so he is in the headline, while the
  // list keeps the order of the lines.
  show(round({ lines: won }));
  // Removes the invisible marks that isolate the direction of a name within a sentence.
  expect(foot()?.replace(/[\u2068\u2069]/g, '')).toBe('בינגו! Danזכו: Noa, Dan');
  // Whoever has closed several lines is named once.
  show(round({ lines: won.map(line => ({ ...line, winner: viewer('Noa') })) }));
  // With a single name the list of winners is left out, and only the headline remains.
  expect(foot()?.replace(/[\u2068\u2069]/g, '')).toBe('בינגו! Noa');
  // Lines closed long ago are nothing to celebrate any more.
  expect(page.querySelector('.pk-confetti')).toBe(null);
  // Closed just now, so still within the eight seconds of celebration.
  show(round({ lines: [{ ...first!, at: Date.now() }] }));
  expect(page.querySelector('.pk-confetti')).not.toBe(null);
});
