import { type CSSProperties, type RefObject, useRef } from 'react';
import { catalogFontStack, useFontLoad } from '@/overlay/art';
import { useDrawingId } from '@/overlay/meters/useDrawingId';
import { usePulsePop } from '@/overlay/meters/usePulsePop';
import { DesignArt } from './kit/DesignArt';
import { DesignFollower } from './kit/DesignFollower';
import { DesignLayer } from './kit/DesignLayer';
import { DesignPivot } from './kit/DesignPivot';
import { DesignNumber, DesignTitle } from './kit/DesignText';
import { FillClip } from './kit/FillClip';
import { fillOf, type GoalDesignProps, useGoalPulse } from './kit/goalDesignProps';
import { SheenGradient } from './kit/SheenGradient';
import { HeartIcon } from './likes/HeartIcon';
import { LikeBurst } from './likes/LikeBurst';
import { heartPop, heartPopMs, likePalette } from './likes/likePalette';
import './Likestream.css';

const { red, pink, blush, ink } = likePalette;
const track = { x: 12, y: 40, w: 276, h: 14 };

const floating = [
  { scale: 0.42, drift: -9 },
  { scale: 0.32, drift: 7 },
  { scale: 0.5, drift: -3 },
  { scale: 0.36, drift: 11 },
];

/** A track of likes, with hearts rising from where it has come to. */
export default function Likestream(props: GoalDesignProps) {
  const { title, font, showTitle, showNumbers, countdown, format, shown, target, glow } = props;
  const id = useDrawingId('ls');
  useFontLoad('russo');
  const fontFamily = catalogFontStack('russo');
  const fill = fillOf(props);
  const pulse = useGoalPulse(props);
  const badge = useRef<HTMLDivElement>(null);
  usePulsePop(badge as RefObject<Element | null>, pulse.n, heartPop, heartPopMs);
  const head = track.w * fill;

  const over = (
    <>
      <FillClip track={track} k={fill}>
        <DesignLayer className="gd-likestream-sheen" x={-28} y={40} w={40} h={14}>
          <rect x={-28} y={40} width={40} height={14} fill={`url(#${id}sheen)`} />
        </DesignLayer>
      </FillClip>
      <DesignFollower dx={track.x + head}>
        <DesignLayer x={-20} y={27} w={40} h={40} style={{ opacity: 0.45 + 0.55 * glow }}>
          <circle className="gd-breathe" cy={47} r={20} fill={`url(#${id}bloom)`} />
        </DesignLayer>
        {fill > 0 &&
          floating.map(({ scale, drift }, i) => (
            <DesignLayer
              key={drift}
              className="gd-likestream-heart"
              x={-6}
              y={33}
              w={12}
              h={12}
              // Of the layer, which is 12 units wide.
              style={{ '--drift': `${(drift / 12) * 100}%`, animationDelay: `${0.65 * i}s` } as CSSProperties}
            >
              <HeartIcon cx={0} cy={39} scale={scale} fill={i % 2 ? blush : pink} />
            </DesignLayer>
          ))}
        <DesignPivot ref={badge} origin={{ x: 0, y: 47 }}>
          <DesignLayer x={-13} y={34} w={26} h={26}>
            <circle cy={47} r={11} fill="#fff" stroke={red} strokeWidth={2} />
            <HeartIcon cx={0} cy={47.5} scale={0.62} fill={red} />
          </DesignLayer>
        </DesignPivot>
      </DesignFollower>
    </>
  );
  return (
    <DesignArt w={300} h={72} title={title} over={over}>
      <defs>
        <linearGradient id={`${id}fill`}>
          <stop stopColor={red} />
          <stop offset="65%" stopColor={pink} />
          <stop offset="100%" stopColor={blush} />
        </linearGradient>
        <SheenGradient id={`${id}sheen`} strength={0.55} />
        <radialGradient id={`${id}bloom`}>
          <stop stopColor={pink} stopOpacity={0.85} />
          <stop offset="50%" stopColor={red} stopOpacity={0.3} />
          <stop offset="100%" stopColor={red} stopOpacity={0} />
        </radialGradient>
        <clipPath id={`${id}track`}>
          <rect x={track.x} y={track.y} width={track.w} height={track.h} rx={7} />
        </clipPath>
      </defs>
      {showNumbers && (
        <DesignNumber
          x={12}
          y={26}
          size={15}
          fill="#fff"
          stroke={ink}
          strokeWidth={2}
          paintOrder="stroke"
          style={{ fontFamily }}
        >
          {format(shown)}
          {!countdown && (
            <tspan fill="#fff" fillOpacity={0.7} fontSize={0.55 * 15}>
              {` / ${format(target)}`}
            </tspan>
          )}
        </DesignNumber>
      )}
      {showTitle && <DesignTitle {...{ title, font }} x={288} y={26} size={12} align="right" room={170} />}
      <rect
        data-glow-part="art"
        x={track.x}
        y={track.y}
        width={track.w}
        height={track.h}
        rx={7}
        fill="#0e060c"
        fillOpacity={0.72}
        stroke="#fff"
        strokeOpacity={0.16}
      />
      <g clipPath={`url(#${id}track)`}>
        <rect
          className="gd-move"
          x={track.x}
          y={track.y}
          width={track.w}
          height={track.h}
          fill={`url(#${id}fill)`}
          style={{ transform: `scaleX(${fill})`, transformOrigin: `${track.x}px 0` }}
        />
      </g>
      <g className="gd-move" style={{ transform: `translateX(${track.x + head}px)` }}>
        <LikeBurst pulse={pulse} format={format} cx={0} cy={47} radius={11} textY={31} />
      </g>
    </DesignArt>
  );
}
