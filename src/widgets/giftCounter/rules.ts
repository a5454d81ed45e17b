/** Which challenge stands where, in which shape, and what it says. */
import {
  type GiftChallengeView,
  isChallengeRevealed,
  ladderPosition,
  ladderStageCount,
} from '@/core/model/challenges/giftChallenges';
import { twoDigits } from '@/core/model/text/format';
import { isolateText } from '@/core/model/text/textDirection';
import { translate } from '@/core/model/text/translate';
import type { ChallengeLook } from './settings';
import type { TileShape } from './themes';

export const tileShape = ({ tile, mode }: Pick<ChallengeLook, 'tile' | 'mode'>): TileShape =>
  tile !== 'auto' ? tile : mode === 'bar' ? 'card' : 'stack';

/** The next ones after that with this id, all the way round; never that one itself. */
export function nextItems<Item extends { id: string }>(
  items: readonly Item[],
  id: string,
  count: number,
): Item[] {
  const place = items.findIndex(item => item.id === id);
  return Array.from(
    { length: Math.max(0, Math.min(count, items.length - 1)) },
    (_, step) => items[(place + 1 + step) % items.length]!,
  );
}

/** A part of a circle, for a drawing. Angles in degrees clockwise from the top. */
export function arcPath(cx: number, cy: number, radius: number, from: number, to: number): string {
  const pointAt = (angle: number) => {
    const turned = ((angle - 90) * Math.PI) / 180;
    return `${(cx + radius * Math.cos(turned)).toFixed(2)} ${(cy + radius * Math.sin(turned)).toFixed(2)}`;
  };
  return `M${pointAt(from)} A${radius} ${radius} 0 ${to - from > 180 ? 1 : 0} 1 ${pointAt(to)}`;
}

/** Two animations that look the same: turning from one to the other plays it again, also in the middle of its run. */
export const hitParity = (hits: number): 'a' | 'b' | undefined =>
  hits === 0 ? undefined : hits % 2 ? 'a' : 'b';

// ---- Texts ------------------------------------------------------------------------------------------

export const allGiftsText = ({ countBy }: Pick<GiftChallengeView, 'countBy'>): string =>
  countBy === 'coins' ? translate('מטבעות מכל המתנות') : translate('כל המתנות');

export function shownChallengeTitle(view: GiftChallengeView): string {
  if (!isChallengeRevealed(view)) return translate('מתנה מסתורית');
  const name = view.name.trim();
  return name ? translate(name) : view.gift || allGiftsText(view);
}

export const tugTitle = (view: GiftChallengeView): string =>
  view.name.trim() ? shownChallengeTitle(view) : translate('משיכת חבל');

/** The sides of a tug by their gifts. */
export const tugSideNames = (view: GiftChallengeView): { a: string; b: string } => ({
  a: isChallengeRevealed(view) ? view.gift || translate('כל המתנות') : '?',
  b: view.rival || '?',
});

export const tugWinText = (view: GiftChallengeView): string =>
  translate('{0} ניצח!', isolateText(tugSideNames(view)[view.winner || 'a']));

/** The time left as 1:05:09 or 4:07; a second shows until it is over. */
export function formatClock(ms: number): string {
  const total = Math.max(0, Math.ceil(ms / 1000));
  const hours = Math.floor(total / 3600);
  const minutes = Math.floor(total / 60) % 60;
  const start = hours > 0 ? `${hours}:${twoDigits(minutes)}` : String(minutes);
  return `${start}:${twoDigits(total % 60)}`;
}

export function ladderStageText(view: GiftChallengeView): string {
  const { stage, count } = ladderPosition(view.value, view.target, ladderStageCount(view));
  return stage >= count ? translate('כל השלבים הושלמו') : translate('שלב {0}/{1}', stage + 1, count);
}

// ---- The strip --------------------------------------------------------------------------------------

const largestScale = 8;
/** A row that would have to be smaller than this to fit in its box is easier to read as it passes by. */
const stripMarqueeRatio = 0.6;
const stripSecondsPerHeight = 1.25;

interface Size {
  width: number;
  height: number;
}

export interface StripFit {
  /** Against the size that the row was measured in. */
  scale: number;
  scrolls: boolean;
}

export function fitStrip(
  box: Size,
  row: Size,
  { marquee, autoFit }: Pick<ChallengeLook, 'marquee' | 'autoFit'>,
  /** The scale at which the row was measured. */
  measuredAt = 1,
): StripFit {
  const highest = Math.min(largestScale / measuredAt, box.height / row.height);
  const fitting = Math.min(highest, box.width / row.width);
  const isTooLong = row.width * highest > box.width;
  const scrolls = marquee && isTooLong && (!autoFit || fitting < stripMarqueeRatio * highest);
  return { scale: scrolls || !autoFit ? highest : fitting, scrolls };
}

/** So that a row moves by its own height in the same time, whatever its size. */
export const marqueeSeconds = (travel: number, height: number): number =>
  (travel / height) * stripSecondsPerHeight;
