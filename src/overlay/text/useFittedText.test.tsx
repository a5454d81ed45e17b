// @vitest-environment happy-dom
import { act } from 'react';
import { createRoot, type Root } from 'react-dom/client';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { useFittedText } from './useFittedText';

let root: Root;
/**
 * Goes up with each reading of `scrollWidth`, so an unchanged count means that nothing was
 * measured again.
 */
let layouts: number;

/** A place for lines of 100 by 40 pixels, with square letters of 10 at their largest. */
beforeEach(() => {
  vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', true);
  // The width of one letter in pixels: 10 at full size, 8 at a share of 0.8, plus the letter
  // spacing, which doesn't shrink with the share.
  const letter = ({ style }: HTMLElement) =>
    10 * Number(style.getPropertyValue('--fit')) + (Number.parseFloat(style.letterSpacing) || 0);
  type Measure = 'clientWidth' | 'clientHeight' | 'scrollWidth' | 'scrollHeight';
  const measure = (name: Measure, size: (place: HTMLElement) => number) =>
    vi.spyOn(HTMLElement.prototype, name, 'get').mockImplementation(function (this: HTMLElement) {
      return size(this);
    });
  // A slash in a test's text stands for a line break.
  const lines = (place: HTMLElement) => place.textContent.split('/').map(line => line.length * letter(place));
  const isOneLine = (place: HTMLElement) => place.style.whiteSpace === 'nowrap';
  measure('clientWidth', () => 100);
  measure('clientHeight', () => 40);
  measure('scrollWidth', place => {
    layouts++;
    // The attribute on the place decides where its words may part: at soft hyphens, at zero-width
    // spaces, or only at the slashes.
    const part = place.hasAttribute('data-hyphens')
      ? '\u00ad'
      : place.hasAttribute('data-seams')
        ? '\u200b'
        : '/';
    const words = place.textContent.split(part);
    // On one line its whole length counts. Otherwise letters wrap anywhere and nothing sticks out,
    // except in the class whose words can't be broken.
    const whole = isOneLine(place)
      ? lines(place)
      : words.map(word => (place.className === 'of whole words' ? word.length * letter(place) : 0));
    const over = Math.max(0, ...whole.map(length => length - 100));
    // What runs out at the beginning can't be scrolled to.
    if (place.className === 'against the page' && !place.style.direction) return 100;
    // Centred text sticks out on both sides and only the half at the end can be scrolled to: 120
    // pixels of letters in a place of 100 read as 110.
    return Math.round(100 + (place.className === 'centred' ? over / 2 : over));
  });
  measure('scrollHeight', place => {
    // Wrapped, a line takes as many rows as its length fills: 30 letters at full size are 300
    // pixels, so 3 rows and 30 pixels of height. The result is never below 40, the height of the
    // place itself.
    const rows = lines(place).map(length => (isOneLine(place) ? 1 : Math.ceil(length / 100)));
    return Math.max(40, rows.reduce((sum, row) => sum + row, 0) * letter(place));
  });
  layouts = 0;
  root = createRoot(document.body);
});
afterEach(() => {
  act(() => root.unmount());
  vi.restoreAllMocks();
  vi.unstubAllGlobals();
});

const Text = ({
  text,
  className,
  letterSpacing,
}: {
  text: string;
  className?: string;
  letterSpacing?: string;
}) => (
  <p ref={useFittedText()} className={className} style={{ letterSpacing }}>
    {text.includes('\u200b') ? <span className="tx-word">{text}</span> : text}
  </p>
);
/**
 * The class is also the key, so another class mounts a new paragraph, while the same one draws
 * again in the old element with whatever the last fit left on it.
 */
const draw = async (text: string, className?: string, letterSpacing?: string) => {
  await act(async () => root.render(<Text key={className} {...{ text, className, letterSpacing }} />));
  const { style } = document.querySelector('p')!;
  return { whiteSpace: style.whiteSpace, share: Number(style.getPropertyValue('--fit')) };
};

// The bounds follow from the place: 12 letters need 100 / 120, about 0.83, to stay on one line,
// and five lines of 10 pixels need 40 / 50, which is 0.8. With 100 letters, a share of 0.6 gives 6
// rows of 6 pixels, 36 in all, but 0.63 already needs a seventh row and 44 pixels.
test.each([
  ['short words keep their size', 'א'.repeat(8), 'nowrap', 1, 1],
  ['somewhat longer ones shrink to stay on one line', 'א'.repeat(12), 'nowrap', 0.8, 0.834],
  ['long ones take more lines', 'א'.repeat(30), '', 0.95, 1],
  ['very long ones shrink, too', 'א'.repeat(100), '', 0.55, 0.63],
  ['short lines shrink when there are too many', 'א/א/א/א/א', 'nowrap', 0.77, 0.8],
])('%s', async (_, text, whiteSpace, least, most) => {
  for (const className of ['', 'centred', 'against the page']) {
    const drawn = await draw(text, className);
    expect(drawn.whiteSpace).toBe(whiteSpace);
    expect(drawn.share).toBeGreaterThanOrEqual(least);
    expect(drawn.share).toBeLessThanOrEqual(most);
  }
});

test('a word of the streamer’s goes on after a hyphen before it gets too small, and not as long as it can be read', async () => {
  const parts: [boolean, number][] = [];
  // The hyphen counts as a letter here. Whole, the first word is 22 long and would shrink to about
  // 0.45, so it parts and its 12 letters fit at 0.8. The second is 15 long and fits whole at 0.65.
  for (const text of [`${'א'.repeat(12)}\u00ad${'א'.repeat(9)}`, `${'א'.repeat(8)}\u00ad${'א'.repeat(6)}`]) {
    const { share } = await draw(text, 'of whole words');
    parts.push([document.querySelector('p')!.hasAttribute('data-hyphens'), share]);
  }
  expect(parts).toEqual([
    [true, 0.8],
    [false, 0.65],
  ]);
});

test('a word parts where its words meet as soon as it is longer than its line', async () => {
  const { share } = await draw(`${'א'.repeat(9)}\u200b${'א'.repeat(9)}`, 'of whole words');
  expect([document.querySelector('p')!.hasAttribute('data-seams'), share]).toEqual([true, 1]);
  // The joined word is 9 long with its seam, 90 pixels, and fits whole, so no seam is opened.
  const two = await draw(`${'א'.repeat(8)}/${'א'.repeat(4)}\u200b${'א'.repeat(4)}`, 'of whole words');
  expect([document.querySelector('p')!.hasAttribute('data-seams'), two.share]).toEqual([false, 1]);
});

test('a text that has too many words for any letters says so, until a shorter one comes', async () => {
  const isOver = () => document.querySelector('p')!.hasAttribute('data-overfull');
  const over: boolean[] = [];
  // With 4000 letters the rows would only fit at about a tenth of the full size. The 100 letters
  // between them show that the mark is taken off again in the same element.
  for (const text of ['א'.repeat(4000), 'א'.repeat(100), 'א'.repeat(4000)]) {
    await draw(text);
    over.push(isOver());
  }
  expect(over).toEqual([true, false, true]);
});

test('a drawing that changes nothing fits nothing again', async () => {
  await draw('א'.repeat(12));
  const before = layouts;
  await draw('א'.repeat(12));
  expect(layouts).toBe(before);
  // A new text does get measured, and the smaller share of the one before doesn't stick to it.
  expect((await draw('א')).share).toBe(1);
});

test('the same words fit anew in a look that sets them wider, and in the one before', async () => {
  const shares: number[] = [];
  // At full size 10 letters fill the 100 pixels exactly. With 2 pixels between them they take 100
  // times the share plus 20, which leaves 0.8.
  for (const spacing of ['', '2px', '']) shares.push((await draw('ב'.repeat(10), '', spacing)).share);
  expect(shares).toEqual([1, 0.8, 1]);
});

test('words keep their size while a figure in them counts', async () => {
  const { share } = await draw('12 לייקים');
  const before = layouts;
  expect((await draw('13 לייקים')).share).toBe(share);
  expect(layouts).toBe(before);
  // The size was kept, yet the new figure has to be on the page.
  expect(document.querySelector('p')!.textContent).toBe('13 לייקים');
  // Four more characters make 13, or 130 pixels, so the kept size no longer holds.
  expect((await draw('13,000 לייקים')).share).toBeLessThan(share);
});

test('a font that comes late is waited for by the texts that are written in it', async () => {
  const fonts = new EventTarget();
  Object.defineProperty(document, 'fonts', { value: fonts, configurable: true });
  await draw('א'.repeat(12));
  document.querySelector('p')!.style.fontFamily = '"Russo One", Rubik';
  // One letter more makes the place measure anew, so that the fit it remembers names the fonts set
  // just above.
  await draw('א'.repeat(13));
  const arrives = async (family: string) => {
    const before = layouts;
    fonts.dispatchEvent(Object.assign(new Event('loadingdone'), { fontfaces: [{ family }] }));
    // The fitting doesn't run within the event itself, so the count is only compared after a
    // microtask.
    await Promise.resolve();
    return layouts > before;
  };
  expect([await arrives('Cinzel'), await arrives('"Russo One"'), await arrives('Rubik')]).toEqual([
    false,
    true,
    true,
  ]);
  // Each is used as soon as it is there, whatever else is still on its way.
  let comes = () => {};
  const loaded = new Promise<void>(resolve => {
    comes = resolve;
  });
  const rubik = { family: 'Rubik', status: 'loading', loaded };
  // A font set that is still loading, with one face on its way. No `loadingdone` is sent from here
  // on, so only the promise of that face can cause the next fitting.
  Object.assign(fonts, { status: 'loading', [Symbol.iterator]: () => [rubik].values() });
  await draw('א'.repeat(14));
  const before = layouts;
  comes();
  await new Promise(resolve => setTimeout(resolve));
  expect(layouts).toBeGreaterThan(before);
  // Works because the property was defined as configurable.
  Reflect.deleteProperty(document, 'fonts');
});
