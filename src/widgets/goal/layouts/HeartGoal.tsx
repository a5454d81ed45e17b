/*
 * Draws the heart meter with an optional title above it and an optional pill of numbers. The
 * settings are read through the goal's table for the heart's own options, while `pct` drives the
 * fill and `value` is passed on beside it. The theme's glow is replaced by the drawing's
 * `glowColor`, so the heart shines in the colour handed to the layout.
 */
import { readSettings } from '@/core/model/widgets/settingTable';
import { HeartMeter } from '@/overlay/meters/heart/HeartMeter';
import { heartLook } from '@/overlay/meters/heart/heartThemes';
import { TextLine } from '@/overlay/text/TextLine';
import { goalNumbersText } from '../designs/kit/goalDesignProps';
import { goalHeartTheme } from '../goalGlow';
import { goalSettings } from '../settings';
import type { GoalDrawing } from './goalDrawing';
import './HeartGoal.css';

/** The heart with a face. It rejoices at every gain, so it also gets what has really come. */
export function HeartGoal({ value, ...goal }: GoalDrawing & { value: number }) {
  const { settings, title, showTitle, showNumbers, pct, scene } = goal;
  const heart = readSettings(goalSettings, settings);
  // The percent is rounded down, so 99.9 reads 99%. Otherwise `countdown: false` makes
  // `goalNumbersText` write the pair, such as 30 / 100, even for a goal that counts down.
  const pill =
    heart.heartPill === 'percent' ? `${Math.floor(pct)}%` : goalNumbersText({ ...goal, countdown: false });
  return (
    <>
      {showTitle && <TextLine className="x-goal-title x-goal-over" text={title} />}
      <HeartMeter
        pct={pct}
        value={value}
        scene={scene}
        theme={{ ...goalHeartTheme(settings), glow: goal.glowColor }}
        pill={showNumbers ? pill : ''}
        pillSize="calc(var(--u) * 12 * var(--x-text))"
        face={heart.heartFace}
        crown={heart.heartCrown}
        sparkles={heart.heartSparkles}
        react={heart.heartReact}
        arms={heart.heartArms}
        look={heartLook(settings.heartLook)}
      />
    </>
  );
}
