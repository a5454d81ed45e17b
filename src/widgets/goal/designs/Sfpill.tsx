/*
 * Draws a flat goal bar with a medal at its left end, split between one main drawing and the
 * layers laid over it. The share from fillOf sets the length of the bar, the place of its bright
 * tip and the clip of the sheen, so the three agree. A new pulse pops the medal, restarts the ring
 * at the tip and is handed on to FanPulse. The sheen's gradient is defined in the main drawing but
 * used from a layer, so both must build its id from the same prefix.
 */
import { type CSSProperties, useRef } from 'react';
import { useDrawingId } from '@/overlay/meters/useDrawingId';
import { usePulsePop } from '@/overlay/meters/usePulsePop';
import { BreathingBloom } from './kit/BreathingBloom';
import { BurstRing } from './kit/BurstRing';
import { DesignArt } from './kit/DesignArt';
import { DesignCount } from './kit/DesignCount';
import { DesignLayer } from './kit/DesignLayer';
import { DesignPivot } from './kit/DesignPivot';
import { DesignTitle } from './kit/DesignText';
import { FillClip } from './kit/FillClip';
import { fillOf, type GoalDesignProps, useGoalPulse } from './kit/goalDesignProps';
import { SheenGradient } from './kit/SheenGradient';
import { Crown, crestPath, GoldStar } from './superfans/emblem';
import { FanPulse } from './superfans/FanPulse';
import { SuperfanGradients } from './superfans/SuperfanGradients';
import { LeftText } from './superfans/SuperfanText';
import { badgePop, superfanPalette } from './superfans/superfanPalette';
import './Sfpill.css';

const { gold, ink } = superfanPalette;
/**
 * The bar runs from x 58 to 244, and the texts above it keep to the same two edges. Its middle is
 * y 37, where the circles and the ring of the tip are centred with a number of their own. The clip
 * of the sheen repeats the track too, one unit larger above and below, so a change here has to be
 * carried to both.
 */
const track = { x: 58, y: 34, width: 186, height: 6 };

/** A pill with a medal and a thin track. */
export default function Sfpill(goal: GoalDesignProps) {
  const { title, done, glow } = goal;
  const id = useDrawingId('sp');
  // At 0.5 the bar is scaled to half from its left end, and the tip is moved to 58 + 186 * 0.5 =
  // 151, which is where the bar ends. At 0 the tip is left out.
  const fill = fillOf(goal);
  const { n: pulse } = useGoalPulse(goal);
  const medal = useRef<HTMLDivElement>(null);
  usePulsePop(medal, pulse, badgePop.frames, badgePop.ms);
  // Lets the text on the right be laid out beside the number. With the numbers hidden DesignCount
  // draws nothing, and the ref stays null.
  const count = useRef<SVGTextElement>(null);

  // Later layers cover earlier ones. FanPulse stands outside the pivot, so the pop of the medal
  // does not scale it.
  const over = (
    <>
      <FillClip track={{ x: 58, y: 33, w: 186, h: 8 }} k={fill}>
        <DesignLayer
          className="gd-sweep gd-sfpill-sheen"
          x={28}
          y={33}
          w={30}
          h={8}
          // 230 units, of a layer that is 30 wide.
          style={{ '--way': '767%' } as CSSProperties}
        >
          <rect x={28} y={33} width={30} height={8} fill={`url(#${id}sheen)`} />
        </DesignLayer>
      </FillClip>
      <BreathingBloom cx={30} cy={30} r={34} gradient={`${id}bloom`} opacity={0.4 + 0.6 * glow} />
      <DesignPivot ref={medal} origin={{ x: 30, y: 30 }}>
        <DesignLayer x={4} y={-6} w={52} h={62}>
          <circle cx={30} cy={30} r={24} fill={ink} stroke={gold} strokeWidth={2.5} />
          <path
            d={crestPath(30, 30, 0.62)}
            fill={`url(#${id}crest)`}
            stroke="#fff"
            strokeOpacity={0.45}
            strokeWidth={1.2}
          />
          <GoldStar x={30} y={29} r={8.5} id={id} />
          {done && <Crown x={30} y={-2} id={id} />}
        </DesignLayer>
      </DesignPivot>
      <DesignLayer x={0} y={0} w={260} h={60}>
        <FanPulse pulse={pulse} cx={30} cy={30} r={24} textY={6} />
      </DesignLayer>
    </>
  );
  return (
    <DesignArt w={260} h={60} title={title} font="russo" over={over}>
      <SuperfanGradients id={id} />
      <SheenGradient id={`${id}sheen`} strength={0.7} />
      <rect
        data-glow-part="art"
        x={24}
        y={13}
        width={232}
        height={34}
        rx={17}
        fill={`url(#${id}ink)`}
        stroke={`url(#${id}rim)`}
        strokeOpacity={0.85}
        strokeWidth={1.5}
      />
      <DesignCount ref={count} goal={goal} x={58} y={28} size={13} room={120} />
      {done ? (
        <LeftText goal={goal} x={244} y={28} room={track.width} beside={count} />
      ) : (
        <DesignTitle goal={goal} x={244} y={28} size={12} align="right" room={track.width} beside={count} />
      )}
      <rect {...track} rx={3} fill="#fff" fillOpacity={0.12} />
      <rect
        className="gd-move"
        {...track}
        rx={3}
        fill={`url(#${id}rim)`}
        style={{ transform: `scaleX(${fill})`, transformOrigin: `${track.x}px 0` }}
      />
      {fill > 0 && (
        <g className="gd-move" style={{ transform: `translateX(${track.x + track.width * fill}px)` }}>
          <circle cy={37} r={9} fill={`url(#${id}bloom)`} opacity={0.5 + 0.5 * glow} />
          <circle cy={37} r={3.2} fill="#fff" />
          <BurstRing pulse={pulse} cx={0} cy={37} r={4} color="#fff" width={1.5} />
        </g>
      )}
    </DesignArt>
  );
}
