// @vitest-environment happy-dom
import { act } from 'react';
import { createRoot } from 'react-dom/client';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { DrawnLine } from './DrawnLine';
import { fitScale } from './fitScale';
import { NameLine } from './NameLine';
import { TextLine } from './TextLine';

/**
 * The width both mocks report, read anew at every call. Nothing resets it, so a test sets it
 * before it draws a name or text line.
 */
let room: number;
/** How much wider than their share smaller letters are. */
let rounding: number;
/** The share of their width below which they don't get narrower. */
let narrowest: number;

/** Letters of 10 pixels at their full size, in a place of `room` pixels. */
beforeEach(() => {
  rounding = 1;
  narrowest = 0;
  vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', true);
  vi.spyOn(HTMLElement.prototype, 'scrollWidth', 'get').mockImplementation(function (this: HTMLElement) {
    const share = Math.max(narrowest, rounding * Number.parseFloat(this.style.fontSize) || 1);
    // Like a browser, at least the width of the place. Code points are counted: "Alexander Morris"
    // has 16, so 160 pixels at full size, and one family emoji has 5.
    return Math.max(room, [...this.textContent].length * 10 * share);
  });
  const computed = { fontFamily: 'Rubik', fontWeight: '400', fontSize: '10px', letterSpacing: 'normal' };
  vi.spyOn(globalThis, 'getComputedStyle').mockImplementation(
    () => ({ ...computed, width: `${room}px` }) as CSSStyleDeclaration,
  );
});
afterEach(() => {
  document.body.replaceChildren();
  vi.restoreAllMocks();
  vi.unstubAllGlobals();
});

/**
 * Gives the text and the number in its inline font size, or 1 where none is set. It reads the
 * first letters in the document, so a second call in one test needs an emptied body.
 */
async function draw(line: React.ReactNode) {
  const root = createRoot(document.body.appendChild(document.createElement('div')));
  await act(async () => root.render(line));
  const letters = document.querySelector<HTMLElement>('.tx-letters')!;
  return [letters.textContent, Number.parseFloat(letters.style.fontSize) || 1];
}

// At 10 pixels a letter the whole name gets 130 / 160. In 90 pixels 12 signs just fit at 0.75; in
// 50 the 8 signs need 50 / 80, and in 39.7 they get 39 / 80. The Hebrew line with its lone prefix
// letter would have 14 signs, exactly 105 pixels at 0.75, and still the prefix goes.
test.each([
  ['all of a name that has room', 200, 'Alexander Morris', 'Alexander Morris', 1],
  ['somewhat smaller letters rather than a cut name', 130, 'Alexander Morris', 'Alexander Morris', 0.812],
  ['the beginning of a long one', 90, 'Alexander Morris', 'Alexander M…', 0.75],
  ['seven letters where there is hardly room', 50, 'Alexander Morris', 'Alexand…', 0.625],
  ['seven letters in room that was rounded down', 39.7, 'Alexander Morris', 'Alexand…', 0.4875],
  [
    'the beginning also where two scripts meet',
    150,
    'המלך של הלילה 2024 Official',
    'המלך של הלילה 2024…',
    0.75,
  ],
  ['no prefix without its word', 105, 'חופשת גלישה באוקיינוס', 'חופשת גלישה…', 0.75],
  [
    'no half of an emoji',
    60,
    '👨‍👩‍👧👨‍👩‍👧👨‍👩‍👧👨‍👩‍👧👨‍👩‍👧👨‍👩‍👧👨‍👩‍👧👨‍👩‍👧👨‍👩‍👧',
    expect.stringMatching(/^(👨‍👩‍👧)+…$/u),
    0.44,
  ],
])('a name line shows %s', async (_, pixels, name, shown, size) => {
  room = pixels;
  const [text, share] = await draw(<NameLine name={name} />);
  expect(text).toEqual(shown);
  expect(share).toBeCloseTo(size as number, 2);
});

test('a line fits also where the browser makes smaller letters wider than their share', async () => {
  room = 130;
  rounding = 1.05;
  const [text, share] = await draw(<NameLine name="Alexander Morris" />);
  expect(text).toBe('Alexander Morris');
  // The plain 130 / 160 would come to 136.5 pixels here and fail, so the share must follow what
  // was measured.
  expect(16 * 10 * (share as number) * rounding).toBeLessThan(room + 2);
});

test('a long line ends sooner where the browser makes smaller letters no narrower', async () => {
  room = 300;
  narrowest = 0.8;
  const [text, share] = await draw(<TextLine text={'Good evening everybody! '.repeat(4)} />);
  // Letters stay 8 pixels wide, so at most 37 pass. The 40 that 0.75 seems to allow would take 320
  // pixels.
  expect((text as string).length * 10 * narrowest).toBeLessThan(room + 2);
  expect((text as string).length).toBeGreaterThan(30);
  expect(share).toBeCloseTo(0.75, 1);
});

test('names of a ranking are all as large, as long as their first letters have room', async () => {
  room = 130;
  expect(await draw(<NameLine even name="Alexander Morris" />)).toEqual(['Alexander Mo…', 1]);
  document.body.replaceChildren();
  room = 50;
  expect(await draw(<NameLine even name="Alexander Morris" />)).toEqual(['Alexand…', 0.625]);
});

test('a viewer without a name leaves the other names fitted', async () => {
  room = 130;
  await draw(
    <>
      <NameLine name="" />
      <NameLine name="Alexander Morris" />
    </>,
  );
  const [, other] = document.querySelectorAll<HTMLElement>('.tx-letters');
  expect(Number.parseFloat(other!.style.fontSize)).toBeCloseTo(0.812, 2);
});

test('a line of words ends early or is left out, a number never', async () => {
  room = 40;
  expect(await draw(<TextLine text="Total followers" />)).toEqual(['Tota…', 0.75]);
  document.body.replaceChildren();
  room = 25;
  // Two letters and the dots would fit at 0.75, in 22.5 pixels. That is too little of a Latin
  // word, but enough of the Chinese one below.
  expect((await draw(<TextLine text="Total followers" />))[0]).toBe('');
  document.body.replaceChildren();
  expect((await draw(<TextLine text="点赞目标" />))[0]).toBe('点赞…');
  room = 40;
  document.body.replaceChildren();
  expect(await draw(<TextLine whole text="1,250,000" />)).toEqual(['1,250,000', 0.4375]);
});

test('a name runs the way of its letters, whatever flag stands before them', async () => {
  room = 500;
  await draw(<NameLine name="🇮🇱 נועה הגדולה" />);
  // Unicode counts the signs of a flag as left-to-right letters, so going by the first strong sign
  // would give ltr.
  expect(document.querySelector('bdi')!.dir).toBe('rtl');
});

// 24 signs get 12 / 24, and 60 would get 0.2 but stop at 0.35. The 12 emoji count as 12, though
// they are 24 UTF-16 units.
test('long texts are written smaller, down to a limit', () => {
  expect(
    ['12 / 50', '0'.repeat(24), '🔥'.repeat(12), '0'.repeat(60)].map(text => fitScale(text, 12)),
  ).toEqual([1, 0.5, 1, 0.35]);
});

test('a drawn title ends early before it is too small to read, a drawn figure never', async () => {
  const root = createRoot(document.body.appendChild(document.createElement('div')));
  const drawn: (string | number)[][] = [];
  for (const text of [
    'Good evening everybody',
    'Good evening',
    'Good evening everybody',
    '1,000,000,000,000,000',
  ]) {
    await act(async () =>
      root.render(
        <svg>
          <DrawnLine size={10} room={60}>
            {text}
          </DrawnLine>
        </svg>,
      ),
    );
    const line = document.querySelector('text')!;
    drawn.push([line.textContent, Number.parseFloat(line.style.fontSize)]);
  }
  // A letter counts as 0.6 of its size: at 5.5 that leaves room for 18 signs in 60. The short
  // title gets 60 / 7.2, the figure 60 / 12.6, which is below 5.5.
  const early = ['Good evening ever…', 5.5];
  expect(drawn).toEqual([
    early,
    ['Good evening', expect.closeTo(8.33, 1)],
    early,
    ['1,000,000,000,000,000', expect.closeTo(4.76, 1)],
  ]);
});
