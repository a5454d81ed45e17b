/*
 * Assembles the heart meter from a percentage and a value. The percentage sets the liquid's level,
 * the crown and the resting mood; a gain in the value becomes a numbered pulse that squashes the
 * body, sloshes the liquid, gladdens the face and sends up a float. Becoming full is turned into a
 * pulse of its own, which shows the burst for a while. Theme colours reach the stylesheet as
 * custom properties and the drawing as attributes.
 */
import { type CSSProperties, useRef } from 'react';
import { useUnit } from '@/overlay/stage/useUnit';
import { fitScale } from '@/overlay/text/fitScale';
import { useFontNews } from '@/overlay/text/fontNews';
import { useGainPulse } from '../gainPulse';
import { useDrawingId } from '../useDrawingId';
import { usePulsePop } from '../usePulsePop';
import { useRiseFlag } from '../useRiseFlag';
import { HeartArms } from './HeartArms';
import { HeartBody } from './HeartBody';
import { HeartBurst } from './HeartBurst';
import { HeartCrown } from './HeartCrown';
import { HeartFace } from './HeartFace';
import { HeartFloats } from './HeartFloats';
import { HeartLiquid } from './HeartLiquid';
import { HeartSparkles } from './HeartSparkles';
import { type HeartMood, heartPath, heartPlace } from './heartShape';
import { darkenHex, type HeartLook, type HeartTheme } from './heartThemes';
import './HeartMeter.css';

interface HeartMeterProps {
  pct: number;
  /** The heart bounces when it rises. */
  value: number;
  /** What the value tells of: another thing's higher value is nothing to rejoice at. */
  scene?: string;
  theme: HeartTheme;
  /** Nothing when empty. */
  pill: string;
  face?: boolean;
  crown?: boolean;
  sparkles?: boolean;
  react?: boolean;
  arms?: boolean;
  /**
   * 'glass' leaves out the arms even when `arms` is true, and is the only look with the plain
   * smile.
   */
  look?: HeartLook;
  /** Of its letters, as long as they have room. */
  pillSize?: string;
}

const picture = { width: 300, height: 300 };
const percentOfWidth = { width: 100 };
/**
 * Longer than the body's squash of 560 ms, so the glad face outlasts the bounce.
 */
const joyMs = 900;
const burstMs = 1650;
/**
 * `--hm-letters` stops counting here: a pill of 20 letters still gives 12, and `fitScale` gets the
 * same limit for the rest.
 */
const pillLetters = 12;

const squash = ['scale(1)', 'scale(1.09, 0.93)', 'scale(0.96, 1.05)', 'scale(1)'].map(transform => ({
  transform,
}));

/** From the widest to the narrowest, each stronger than the one before. */
const glowStrokes = [
  [70, 0.06],
  [52, 0.1],
  [36, 0.16],
  [22, 0.26],
  [12, 0.4],
] as const;

/**
 * The order of the checks is their priority: a full heart keeps its star eyes even during a gain,
 * and a gain at 3 percent shows joy instead of sleep. With 'glass', 30 gives 'smile' and 60 gives
 * 'grin'; the other looks grin from 8 on.
 */
function moodOf(pct: number, look: HeartLook, joyful: boolean): HeartMood {
  if (pct >= 100) return 'star';
  if (joyful) return 'joy';
  if (pct < 8) return 'sleepy';
  return pct < 60 && look === 'glass' ? 'smile' : 'grin';
}

/** A heart of glass with a face, which fills with liquid and rejoices at whatever comes. */
export function HeartMeter({
  pct,
  value,
  scene,
  theme,
  pill,
  face = true,
  crown = true,
  sparkles = true,
  react = true,
  arms = true,
  look = 'tiktok',
  pillSize = '1em',
}: HeartMeterProps) {
  const id = useDrawingId('hm');
  const box = useRef<HTMLDivElement>(null);
  const body = useRef<HTMLDivElement>(null);
  useUnit(box, picture, '--hm');
  useUnit(box, percentOfWidth, '--hm-across');
  useFontNews();
  // `HeartLiquid` and `moodOf` count on 0 to 100: 130 is drawn as 100 and -5 as 0.
  const fill = Math.min(100, Math.max(0, pct));
  const full = fill >= 100;
  // The one source of all that a gain sets off. Body, liquid and face watch only the number `n`,
  // while `HeartFloats` watches the whole object.
  const pulse = useGainPulse(value, { enabled: react, scene });
  usePulsePop(body, pulse.n, squash, 560, 'cubic-bezier(0.3, 0.7, 0.3, 1)');
  // A pulse within the 900 ms starts them anew, so a run of gains keeps the glad face on without a
  // break.
  const joyful = useRiseFlag(pulse.n, joyMs);
  // Reduced to 0 or 1, so that only becoming full counts as a gain: going from 95 to 100 raises
  // it, going from 100 to 120 leaves it at 1.
  const { n: burst } = useGainPulse(full ? 1 : 0);
  // The number is also the key of `HeartBurst`: filling again while a burst still shows mounts a
  // new one, which starts from the beginning.
  const bursting = useRiseFlag(burst, burstMs);

  // `CSSProperties` knows no custom properties, hence the cast.
  const colors = {
    '--hm-front': theme.front,
    '--hm-glow': theme.glow,
    '--hm-pill': theme.pill,
    '--hm-pill-edge': theme.pillBorder,
    '--hm-pill-text': theme.pillText,
  } as CSSProperties;
  const front = theme.front;
  return (
    <div ref={box} className="hm" style={colors}>
      <div className="hm-square">
        <div ref={body} className="hm-body">
          <svg className="hm-drawing" viewBox="0 0 300 300" aria-hidden="true">
            <linearGradient id={`${id}front`} x2="0" y2="1">
              <stop stopColor={front} />
              <stop offset="60%" stopColor={darkenHex(front, 0.35)} />
            </linearGradient>
            <g
              className="hm-glow"
              data-glow-part="art"
              fill="none"
              stroke={theme.glow}
              strokeLinejoin="round"
              opacity={0.7}
            >
              {glowStrokes.map(([width, opacity]) => (
                <path
                  key={width}
                  d={heartPath}
                  transform={heartPlace}
                  strokeWidth={width}
                  strokeOpacity={opacity}
                />
              ))}
            </g>
            {arms && look !== 'glass' && <HeartArms fill={front} edge={darkenHex(front, 0.45)} />}
            <HeartBody theme={theme} look={look} id={id}>
              <HeartLiquid pct={fill} back={theme.back} front={`url(#${id}front)`} pulse={pulse.n} />
            </HeartBody>
            {face && (
              <g transform={heartPlace}>
                <HeartFace mood={moodOf(fill, look, joyful)} />
              </g>
            )}
            {crown && <HeartCrown raised={full} />}
            {sparkles && <HeartSparkles />}
          </svg>
        </div>
        <HeartFloats pulse={pulse} />
        {bursting && <HeartBurst key={`burst ${burst}`} />}
        {pill && (
          <div
            className="hm-pill"
            style={
              {
                '--size': pillSize,
                '--hm-letters': Math.min(pill.length, pillLetters),
                '--fit': fitScale(pill, pillLetters),
              } as CSSProperties
            }
          >
            <span data-own-color="">{pill}</span>
          </div>
        )}
      </div>
    </div>
  );
}
