import type { DesignBox } from '@/core/model/widgets/designBox';
import { setUnit, watchSize } from '@/overlay/stage/watchSize';

/** Against the stage's unit. */
const least = 0.1;
const most = 8;
/** A smaller change can't be seen, and would make a line of digits breathe while it counts. */
const tolerance = 0.004;
/** Borders and letters don't grow quite evenly, so the first try is a little off. */
const tries = 4;

/** In units. */
type Size = Pick<DesignBox, 'w' | 'h'>;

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
  drawnFor?: Size,
): Fitting {
  let fitted = '';
  let share = 1;
  const fit = () => {
    const stageUnit = unitOf(box);
    const state = () => [stageUnit, ...sizeOf(box), ...sizeOf(content)].join(' ');
    // The observer also tells of what the fit itself has done.
    if (state() === fitted) return;
    const largest = Math.min(stageUnit, sizeOf(box)[0] / minWidth || stageUnit);
    if (shrink) share = shrinkToHeight(box, content, largest, share);
    else fill(box, content, stageUnit);
    fitted = state();
  };
  // What the browser tells as it begins to watch them then finds nothing to do.
  if (!drawnFor || !beginAtSize(box, content, drawnFor)) fit();
  const ends = [watchSize(box, fit), watchSize(content, fit)];
  return {
    fit,
    end: () => {
      for (const end of ends) end();
    },
  };
}

/** Before anything in the content is laid out: to do so in the stage's unit first would take as long as all the rest. */
function beginAtSize(box: HTMLElement, content: HTMLElement, { w, h }: Size): boolean {
  // Later its movements would begin anew.
  if (content.style.getPropertyValue('--u')) return false;
  content.style.display = 'none';
  const stageUnit = unitOf(box);
  const [width, height] = sizeOf(box);
  const unit = Math.min(width / w, height / h);
  if (unit > 0) setUnit(content, '--u', withinLimits(unit, stageUnit));
  content.style.display = '';
  return unit > 0;
}

const withinLimits = (unit: number, stageUnit: number): number =>
  stageUnit * Math.min(most, Math.max(least, unit / stageUnit));

function fill(box: HTMLElement, content: HTMLElement, stageUnit: number): void {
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
