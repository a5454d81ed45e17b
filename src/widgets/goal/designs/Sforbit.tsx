/*
 * Draws a goal as a crest that fills from below while three stars circle it. The filling is a
 * rectangle as high as the crest that is pushed down by the empty part and cut off at the crest's
 * outline. A pulse from useGoalPulse pops the crest through its ref, shoots off a star and floats
 * up a gain. The orbit's line is a child of DesignArt, while crest and stars go over it.
 */
import { type CSSProperties, useRef } from 'react';
import { Trimmed } from '@/overlay/meters/liquid/Trimmed';
import { starPath } from '@/overlay/meters/starPath';
import { useDrawingId } from '@/overlay/meters/useDrawingId';
import { usePulsePop } from '@/overlay/meters/usePulsePop';
import { BreathingBloom } from './kit/BreathingBloom';
import { DesignArt } from './kit/DesignArt';
import { DesignCount } from './kit/DesignCount';
import { DesignLayer } from './kit/DesignLayer';
import { DesignPivot } from './kit/DesignPivot';
import { DesignTitle } from './kit/DesignText';
import { FloatingGain } from './kit/FloatingGain';
import { fillOf, type GoalDesignProps, useGoalPulse } from './kit/goalDesignProps';
import { Crown, crestPath, GoldStar } from './superfans/emblem';
import { SuperfanGradients } from './superfans/SuperfanGradients';
import { LeftText } from './superfans/SuperfanText';
import { crestPop, superfanPalette } from './superfans/superfanPalette';
import './Sforbit.css';

const { gold, ink } = superfanPalette;
/**
 * The numbers below describe this path's box, 45 to 105 wide and 35.25 to 112.75 high, with 75 74
 * in its middle. They are not worked out from it, so another place or scale has to be entered
 * there as well.
 */
const crest = crestPath(75, 74, 1.25);
const crestTop = 35.25;
const crestHeight = 77.5;
const crestArea = { left: 45, right: 105, top: crestTop, bottom: crestTop + crestHeight };
/**
 * Lower than the crest's middle, so that the orbit passes around its lower half.
 */
const orbitCenter = { x: 75, y: 92 };

/** A crest that fills up, with stars on an orbit around it. */
export default function Sforbit(goal: GoalDesignProps) {
  const { title, showTitle, showNumbers, done, glow } = goal;
  const id = useDrawingId('so');
  const { n: pulse } = useGoalPulse(goal);
  const emblem = useRef<HTMLDivElement>(null);
  usePulsePop(emblem, pulse, crestPop.frames, crestPop.ms);
  // Nothing when full. Half full it is 38.75, and at a fill of 0 it is 77.5, which puts the
  // filling's top edge at the very bottom of the crest.
  const empty = (1 - fillOf(goal)) * crestHeight;

  const under = (
    <BreathingBloom cx={75} cy={74} r={66} gradient={`${id}bloom`} opacity={0.35 + 0.55 * glow} />
  );
  // The filling is a little larger than the crest, 2 at each side and 4 below, so no gap shows at
  // the edges. The shot star gets the pulse as its key and is thus made anew each time; at 0 there
  // is none. Each orbiting star sits in two pivots with the same --behind, which keeps their two
  // movements in step. Its key is the index because gold occurs twice.
  const over = (
    <>
      <DesignPivot ref={emblem} origin={{ x: 75, y: 74 }}>
        <DesignLayer x={0} y={0} w={150} h={160}>
          <clipPath id={`${id}inside`}>
            <path d={crest} />
          </clipPath>
          <path data-glow-part="art" d={crest} fill={ink} />
          <g clipPath={`url(#${id}inside)`}>
            <Trimmed area={crestArea}>
              <g className="gd-move" style={{ transform: `translateY(${empty}px)` }}>
                <rect x={43} y={crestTop} width={64} height={81.5} fill={`url(#${id}crest)`} />
                <rect x={43} y={crestTop} width={64} height={2} fill="#fff" fillOpacity={0.55} />
              </g>
            </Trimmed>
          </g>
          <path d={crest} fill="none" stroke={`url(#${id}gold)`} strokeWidth={2.2} strokeLinejoin="round" />
          <GoldStar x={75} y={70} r={15} id={id} />
          {done && <Crown x={75} y={21.25} id={id} />}
        </DesignLayer>
      </DesignPivot>
      <DesignLayer x={0} y={0} w={150} h={160}>
        {pulse > 0 && (
          <g key={pulse} transform="translate(75 70)">
            <path className="gd-sforbit-shot" d={starPath(0, 0, 8)} fill={gold} />
          </g>
        )}
        <FloatingGain pulse={pulse} x={105} y={39.25} color={gold}>
          +1
        </FloatingGain>
        {showNumbers && (
          <rect
            x={37}
            y={130}
            width={76}
            height={24}
            rx={12}
            fill={ink}
            stroke={`url(#${id}rim)`}
            strokeWidth={1.5}
          />
        )}
        <DesignCount goal={goal} x={75} y={147} size={13} align="middle" room={66} />
      </DesignLayer>
      {[gold, '#fff', gold].map((color, i) => (
        <DesignPivot key={i} className="gd-sforbit-across" origin={orbitCenter} style={behind(i)}>
          <DesignPivot className="gd-sforbit-around" origin={orbitCenter} style={behind(i)}>
            <DesignLayer x={69} y={86} w={12} h={12}>
              <path d={starPath(75, 92, 5)} fill={color} />
            </DesignLayer>
          </DesignPivot>
        </DesignPivot>
      ))}
    </>
  );
  // The line above the crest is never given up: with the title off, LeftText takes its place. The
  // ellipse shares orbitCenter with the stars' pivots, so line and stars move together if that
  // point changes.
  return (
    <DesignArt w={150} h={160} title={title} font="russo" under={under} over={over}>
      <SuperfanGradients id={id} />
      {showTitle ? (
        <DesignTitle goal={goal} x={75} y={13} size={12} align="middle" room={148} />
      ) : (
        <g className="gd-outlined">
          <LeftText goal={goal} x={75} y={13} align="middle" room={148} />
        </g>
      )}
      <ellipse
        cx={orbitCenter.x}
        cy={orbitCenter.y}
        rx={64}
        ry={16}
        fill="none"
        stroke={`url(#${id}rim)`}
        strokeOpacity={0.45}
        strokeWidth={1.2}
      />
    </DesignArt>
  );
}

/** Each star is two seconds behind the one before. */
const behind = (i: number) => ({ '--behind': `${-2 * i}s` }) as CSSProperties;
