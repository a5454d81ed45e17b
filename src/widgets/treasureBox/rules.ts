import type { ChatUser } from '@/core/model/events/events';
import { flag, number } from '@/core/model/widgets/settingTable';
import type { WidgetSettings } from '@/core/model/widgets/widget';

/** A treasure chest that a viewer dropped in the live room. */
export interface TreasureBox {
  id: number;
  user: ChatUser;
  coins: number;
  /** When it was dropped. */
  at: number;
}

declare module '@/core/model/live/live' {
  interface Moments {
    treasureBox?: { boxes: readonly TreasureBox[] };
  }
}

/** An opened chest stays on screen for so long. */
export const treasureOpenHoldMs = 8000;
export const demoBoxSeconds = 10;
const mostSeconds = 300;
/** After this no widget shows a chest any more, whatever its countdown is. */
export const longestTreasureMs = mostSeconds * 1000 + treasureOpenHoldMs;

export const treasureBoxSettings = {
  /** Seconds until a chest opens. The room doesn't say, so the streamer does. */
  countdown: number(180, 10, mostSeconds),
  showCoins: flag(),
  showText: flag(),
};

/** How long after its drop a chest opens. */
export const treasureLifeMs = ({ countdown }: WidgetSettings): number =>
  1000 * treasureBoxSettings.countdown.read(countdown);

/** Demos carry negative numbers, and have a time of their own. */
export const boxLifeMs = ({ id }: Pick<TreasureBox, 'id'>, settings: WidgetSettings): number =>
  id < 0 ? demoBoxSeconds * 1000 : treasureLifeMs(settings);

/** When it goes. */
export const boxEnd = (box: TreasureBox, settings: WidgetSettings): number =>
  box.at + boxLifeMs(box, settings) + treasureOpenHoldMs;

/** When the last one goes, in whole seconds from the newest one's end: that one's countdown is on screen. */
export function lastBoxEnd(boxes: readonly TreasureBox[], settings: WidgetSettings): number {
  const [newest] = boxes.toSorted((one, other) => other.at - one.at);
  if (!newest) return 0;
  const shown = boxEnd(newest, settings);
  const last = Math.max(...boxes.map(box => boxEnd(box, settings)));
  return shown + 1000 * Math.ceil((last - shown) / 1000);
}

/** Those on screen or in line for it, the newest last. */
export function liveBoxes(
  boxes: readonly TreasureBox[],
  settings: WidgetSettings,
  now: number,
): TreasureBox[] {
  return boxes.filter(box => now < boxEnd(box, settings)).sort((one, other) => one.at - other.at);
}
