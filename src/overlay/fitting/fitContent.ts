import type { DesignBox } from '@/core/model/widgets/designBox';
import { setUnit, watchSize } from '@/overlay/stage/watchSize';

/** Against the stage's unit. */
const least = 0.1;
const most = 8;
/** A smaller change can't be seen, and would make a line of digits breathe while it counts. */
const tolerance = 0.004;
/** Borders and letters don't grow quite evenly, so the first try is a little off. */
const mostTriesToFill = 4;
const triesAtFirst = 2;

/** In units. */
type Size = Pick<DesignBox, 'w' | 'h'>;

/** What is known of the content before it is laid out. */
interface FirstGuess {
  drawnFor?: Size;
  /** The part of the stage's unit that it mostly comes to. */
  usual?: number;
}

interface Fitting {
  /** For whoever has just changed the content, and doesn't wait until the browser tells of its new size. */
  fit: () => void;
  end: () => void;
}

/**
 * Keeps the content as large as the box allows, by a unit of its own. Content that is drawn for a certain size has it at
 * once.
 */
export function fitContent(
  box: HTMLElement,
  content: HTMLElement,
  shrink: boolean,
  minWidth = 0,
  { drawnFor, usual = 1 }: FirstGuess = {},
): Fitting {
  let fitted = '';
  let share = usual;
  const fit = () => {
    const stageUnit = unitOf(box);
    const state = () => [stageUnit, ...sizeOf(box), ...sizeOf(content)].join(' ');
    // The observer also tells of what the fit itself has done.
    if (state() === fitted) return;
    if (shrink) {
      const largest = largestOfList(stageUnit, sizeOf(box)[0], minWidth);
      share = shrinkToHeight(box, content, largest, share);
    } else fill(box, content, stageUnit, mostTriesToFill);
    fitted = state();
  };
  const isNew = !content.style.getPropertyValue('--u');
  if (isNew && (shrink || drawnFor || usual !== 1)) begin(box, content, minWidth, { drawnFor, usual });
  if (shrink || !isNew) fit();
  // The observer looks at it once more before the first picture, when it is laid out anyway.
  else if (!drawnFor) fill(box, content, unitOf(box), triesAtFirst);
  const ends = [watchSize(box, fit), watchSize(content, fit)];
  return {
    fit,
    end: () => {
      for (const end of ends) end();
    },
  };
}

/**
 * Finds the unit to begin with before anything in the content is laid out: letters in a size that is soon replaced take
 * the browser longer than all the rest.
 */
function begin(
  box: HTMLElement,
  content: HTMLElement,
  minWidth: number,
  { drawnFor, usual = 1 }: FirstGuess,
): void {
  content.style.display = 'none';
  const stageUnit = unitOf(box);
  const [width, height] = sizeOf(box);
  const unit = drawnFor
    ? Math.min(width / drawnFor.w, height / drawnFor.h)
    : usual * largestOfList(stageUnit, width, minWidth);
  // Else the box isn't laid out just now.
  if (unit > 0) setUnit(content, '--u', withinLimits(unit, stageUnit));
  content.style.display = '';
}

const largestOfList = (stageUnit: number, width: number, minWidth: number): number =>
  Math.min(stageUnit, width / minWidth || stageUnit);

const withinLimits = (unit: number, stageUnit: number): number =>
  Math.min(most * stageUnit, Math.max(least * stageUnit, unit));

function fill(box: HTMLElement, content: HTMLElement, stageUnit: number, tries: number): void {
  let unit = unitOf(content);
  for (let tried = 0; tried < tries; tried++) {
    const [width, height] = sizeOf(box);
    const [contentWidth, contentHeight] = sizeOf(content);
    const room = Math.min(width / contentWidth, height / contentHeight);
    // Not laid out just now, or nothing to show.
    if (!(room > 0 && room < Number.POSITIVE_INFINITY)) return;
    const next = withinLimits(unit * room, stageUnit);
    if (Math.abs(next / unit - 1) < tolerance) return;
    unit = next;
    setUnit(content, '--u', unit);
  }
}

/** A list that fills so much of its height is as large as it can be. */
const filled = 0.95;
const mostTries = 8;
/** Few sizes: each new one makes the browser build its fonts anew, which takes longer than to lay out the list. */
const step = 0.025;
const onStep = (share: number): number => Math.floor(share / step + 0.001) * step;

/**
 * By trial, since smaller letters need fewer lines. Each trial lays out the whole list, which takes long where it is
 * full of names and pictures. So the first one keeps the size that it has, which does for most new rows, and its height
 * tells the next one.
 */
function shrinkToHeight(box: HTMLElement, content: HTMLElement, largest: number, last: number): number {
  const room = sizeOf(box)[1];
  let [share, fits, tooLarge] = [last, least, 1 + step];
  for (let tried = 0; tried < mostTries; tried++) {
    setUnit(content, '--u', share * largest);
    const height = sizeOf(content)[1];
    if (height > room) tooLarge = share;
    else if (share === 1 || height >= filled * room) return share;
    else fits = share;
    if (tooLarge - fits < 1.5 * step) break;
    // A little less, for borders don't shrink.
    const next = Math.min(1, onStep((0.975 * share * room) / height));
    share = next > fits && next < tooLarge ? next : onStep((fits + tooLarge) / 2);
  }
  setUnit(content, '--u', fits * largest);
  return fits;
}

const unitOf = (element: HTMLElement): number =>
  Number.parseFloat(getComputedStyle(element).getPropertyValue('--u')) || 1;

/** As laid out, whatever an entrance does to the widget meanwhile. */
function sizeOf(element: HTMLElement): [width: number, height: number] {
  const { width, height } = getComputedStyle(element);
  return [Number.parseFloat(width), Number.parseFloat(height)];
}
