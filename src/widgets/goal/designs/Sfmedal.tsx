/*
 * Draws a goal as a medal on two ribbons, with a ring around its disc that closes as the goal
 * fills. The picture is layered through DesignArt: bloom and sparkles under, the ribbons as
 * children, medal and banner over. A pulse from useGoalPulse pops the medal through its ref and is
 * also handed to FanPulse, which stays outside the popping part. The ids of all gradients share
 * one prefix, so the layers can use what is declared among the children.
 */
import { useRef } from 'react';
import { sparklePath } from '@/overlay/meters/sparklePath';
import { useDrawingId } from '@/overlay/meters/useDrawingId';
import { usePulsePop } from '@/overlay/meters/usePulsePop';
import { drawnTo, ringPath } from './kit/arcs';
import { BreathingBloom } from './kit/BreathingBloom';
import { ColorStops } from './kit/ColorStops';
import { DesignArt } from './kit/DesignArt';
import { DesignLayer } from './kit/DesignLayer';
import { DesignPivot } from './kit/DesignPivot';
import { DesignNumber, DesignTitle } from './kit/DesignText';
import { fillOf, type GoalDesignProps, useGoalPulse } from './kit/goalDesignProps';
import { Crown, GoldStar } from './superfans/emblem';
import { FanPulse } from './superfans/FanPulse';
import { SuperfanGradients } from './superfans/SuperfanGradients';
import { Kicker, superfanLeftText } from './superfans/SuperfanText';
import { crestPop, superfanPalette } from './superfans/superfanPalette';
import './Sfmedal.css';

const { purple, pink, gold, ink } = superfanPalette;
/**
 * Used for the ring, the sparkles and the pivots. The circles and texts of the medal repeat 70 and
 * 66 as plain numbers and would not move along.
 */
const center = { x: 70, y: 66 };
/**
 * With its stroke of 7 the ring covers radius 42.5 to 49.5, between the inner disc of 38 and the
 * medal's edge at 55.
 */
const ring = ringPath(center.x, center.y, 46);

/**
 * Twelve sparkles, 30 degrees apart, on a circle of radius 62, just outside the medal. They are
 * worked out once, as they depend on no goal.
 */
const sparkles = Array.from({ length: 12 }, (_, i) => {
  const angle = (i * Math.PI) / 6;
  // Every third one, so the large sparkles stand at the right, bottom, left and top; the first is
  // at 132 66.
  const isLarge = i % 3 === 0;
  const [x, y] = [center.x + 62 * Math.cos(angle), center.y + 62 * Math.sin(angle)];
  // The path is also the React key, which works because no two sparkles share a place.
  return { d: sparklePath(x, y, isLarge ? 3.6 : 2), opacity: isLarge ? 0.9 : 0.55 };
});

/** A medal on ribbons, ringed by the progress. */
export default function Sfmedal(goal: GoalDesignProps) {
  const { title, showTitle, showNumbers, shown, target, countdown, format, done, glow, font } = goal;
  // Stands in for the goal in the banner's DesignTitle. When the title is switched off the banner
  // shows what superfanLeftText gives instead, and showTitle is set to true so that this text is
  // not switched off as well.
  const banner = { font, showTitle: true, title: showTitle ? title : superfanLeftText(goal) };
  const id = useDrawingId('sm');
  const { n: pulse } = useGoalPulse(goal);
  const medal = useRef<HTMLDivElement>(null);
  usePulsePop(medal, pulse, crestPop.frames, crestPop.ms);

  // The sparkles lie in a pivot of their own about the medal's middle, so that their class can
  // move them as one without touching the bloom.
  const under = (
    <>
      <BreathingBloom cx={70} cy={66} r={74} gradient={`${id}bloom`} opacity={0.35 + 0.55 * glow} />
      <DesignPivot className="gd-sfmedal-sparkles" origin={center}>
        <DesignLayer x={0} y={0} w={140} h={170}>
          {sparkles.map(({ d, opacity }) => (
            <path key={d} d={d} fill={gold} opacity={opacity} />
          ))}
        </DesignLayer>
      </DesignPivot>
    </>
  );
  // The order matters: dark medal, faint full ring, coloured part of the ring, disc, then the
  // words. Without numbers a star takes their place, and in a countdown the target is left out.
  // The crown is inside the pivot and pops with the medal; the banner comes later, in a layer that
  // does not.
  const over = (
    <>
      <DesignPivot ref={medal} origin={center}>
        <DesignLayer x={0} y={0} w={140} h={170}>
          <circle
            data-glow-part="art"
            cx={70}
            cy={66}
            r={55}
            fill={`url(#${id}ink)`}
            stroke={gold}
            strokeWidth={2.5}
          />
          <path d={ring} fill="none" stroke="#fff" strokeOpacity={0.12} strokeWidth={7} />
          <path
            className="gd-arc"
            d={ring}
            stroke={`url(#${id}rim)`}
            strokeWidth={7}
            {...drawnTo(fillOf(goal))}
          />
          <circle cx={70} cy={66} r={38} fill={`url(#${id}disc)`} />
          <ellipse cx={60} cy={46} rx={16} ry={7} fill="#fff" fillOpacity={0.16} />
          <Kicker x={70} y={52} gradient={`${id}gold`} small align="middle" />
          {showNumbers ? (
            <>
              <DesignNumber
                x={70}
                y={76}
                size={24}
                align="middle"
                room={66}
                fill="#fff"
                stroke={ink}
                strokeWidth={2}
                paintOrder="stroke"
              >
                {format(shown)}
              </DesignNumber>
              {!countdown && (
                <DesignNumber x={70} y={90} size={9} align="middle" room={52} fill="#fff" fillOpacity={0.75}>
                  {`/ ${format(target)}`}
                </DesignNumber>
              )}
            </>
          ) : (
            <GoldStar x={70} y={70} r={16} id={id} />
          )}
          {done && <Crown x={70} y={2} id={id} />}
        </DesignLayer>
      </DesignPivot>
      <DesignLayer x={0} y={0} w={140} h={170}>
        <FanPulse pulse={pulse} cx={70} cy={66} r={46} textY={6} />
        <path
          d="M12 112H128L120 124L128 136H12L20 124Z"
          fill={`url(#${id}gold)`}
          stroke="#8a5a12"
          strokeLinejoin="round"
        />
        <DesignTitle
          goal={banner}
          x={70}
          y={128}
          size={11}
          align="middle"
          room={94}
          fill="#2a0d3d"
          outline="none"
        />
      </DesignLayer>
    </>
  );
  // The ribbons begin at y 100, while the medal reaches down to 121, so their upper ends are
  // hidden behind it. Only the disc's gradient is declared here by itself, its bright spot up and
  // to the left; the others come from SuperfanGradients under the same id.
  return (
    <DesignArt w={140} h={170} title={title} font="russo" under={under} over={over}>
      <SuperfanGradients id={id} />
      <radialGradient id={`${id}disc`} cx="40%" cy="30%" r="75%">
        <ColorStops colors={['#ff5fb0', [purple, 55], '#3a0f6e']} />
      </radialGradient>
      <path d="M36 100H66L56 167L43 157L28 162Z" fill={purple} />
      <path d="M104 100H74L84 167L97 157L112 162Z" fill={pink} />
    </DesignArt>
  );
}
