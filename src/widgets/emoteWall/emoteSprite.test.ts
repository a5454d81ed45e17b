// @vitest-environment happy-dom
import { afterEach, expect, test, vi } from 'vitest';
import { resolveGlow } from '@/overlay/looks';
import { reactionGlow } from '@/overlay/reactions';
import { emoteSprite } from './emoteSprite';
import { emoteConfig } from './settings';

afterEach(() => vi.restoreAllMocks());

test('an emoji that the computer can only draw as two in a row is whole on its sprite', () => {
  const written: number[] = [];
  // Each part between joiners is 1.37 font sizes wide, so the joined pair measures double.
  const widthOf = (text: string, font: string) =>
    1.37 * Number.parseFloat(font) * text.split('\u200d').length;
  const answers: Record<string, unknown> = {
    measureText: (text: string) => ({ width: widthOf(text, String(answers.font)) }),
    fillText: (text: string) => written.push(widthOf(text, String(answers.font))),
  };
  // With no `set` trap, an assigned `font` lands in `answers`, where `widthOf` reads it; unknown
  // methods do nothing.
  const context = new Proxy(answers, { get: (set, name: string) => set[name] ?? (() => {}) });
  vi.spyOn(HTMLCanvasElement.prototype, 'getContext').mockReturnValue(context as never);
  const glow = reactionGlow(resolveGlow({ kind: 'emoteWall', settings: {} }));
  const sizes = ['😀', '🐻\u200d🔥'].map(text => {
    const parts = { picture: () => null, letters: () => {} };
    return emoteSprite({ kind: 'emoji', text }, 100, 1, emoteConfig({}, { ...glow, layers: [] }), parts)!
      .size;
  });
  // At 86 px one emoji is about 118 wide, under the limit of 125, and keeps its size.
  expect(written[0]).toBeCloseTo(1.37 * 86);
  // The pair would be about 236 wide, so it shrinks to 125 and fits the side of 130.
  expect(written[1]).toBeLessThanOrEqual(sizes[1]!);
});
