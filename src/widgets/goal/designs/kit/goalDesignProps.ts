import type { GoalDesignId } from '@/core/model/goals/goalDesigns';
import { useGainPulse } from '@/overlay/meters/gainPulse';

/** What an illustrated design is drawn from. */
export interface GoalDesignProps {
  design: GoalDesignId;
  title: string;
  showTitle: boolean;
  showNumbers: boolean;
  /** The number to display, on its way to `counted`: what has come, or while counting down what is still missing. */
  shown: number;
  counted: number;
  /** What is counted and towards what; another text is no gain, whatever the number does. */
  scene: string;
  /** Where the fill begins: a growing goal's last target. */
  from: number;
  target: number;
  /** The fill in percent; while counting down the share that is still missing. */
  pct: number;
  done: boolean;
  countdown: boolean;
  format: (value: number) => string;
  /** The family of the title. */
  font: string;
  /** As `#rrggbb`. */
  color: string;
  glowColor: string;
  /** How strongly the design's own lights shine, from 0 to 1. */
  glow: number;
  /** While a passed target is celebrated. */
  levelUp: boolean;
}

export const fillOf = ({ pct }: Pick<GoalDesignProps, 'pct'>): number =>
  Math.min(100, Math.max(0, pct)) / 100;

export const percentText = ({ pct }: Pick<GoalDesignProps, 'pct'>): string =>
  `${Math.floor(Math.min(100, Math.max(0, pct)))}%`;

/** How far one of a row of lights is lit, when they light one after the other; the one being reached shines partly. */
export const lightOf = (fill: number, count: number, index: number): number =>
  Math.min(1, Math.max(0, fill * count - index));

/** What is left is never written beside the target. */
export const goalNumbersText = ({
  shown,
  target,
  countdown,
  format,
}: Pick<GoalDesignProps, 'shown' | 'target' | 'countdown' | 'format'>): string =>
  countdown ? format(shown) : `${format(shown)} / ${format(target)}`;

/** A pulse for whatever brings the goal nearer. It follows the real number: the displayed one rises in many steps. */
export const useGoalPulse = ({ counted, countdown, scene }: GoalDesignProps, pauseMs?: number) =>
  useGainPulse(countdown ? -Math.ceil(counted) : Math.floor(counted), { scene, pauseMs });
