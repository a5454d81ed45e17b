/*
 * Draws a goal as a horizontal track that fills from the left, with a heart badge riding on the
 * end of the filled part. One fraction, fillOf(goal), gives both the length of the filling and the
 * position called head, which moves the badge, its bloom, the rising hearts and the burst. Pulses
 * from useGoalPulse pop the badge and feed the burst. Filling and words are children of DesignArt;
 * sheen and badge go over them.
 */
import { type CSSProperties, useRef } from 'react';
import { useDrawingId } from '@/overlay/meters/useDrawingId';
import { usePulsePop } from '@/overlay/meters/usePulsePop';
import { BreathingBloom } from './kit/BreathingBloom';
import { ColorStops } from './kit/ColorStops';
import { DesignArt } from './kit/DesignArt';
import { DesignCount } from './kit/DesignCount';
import { DesignFollower } from './kit/DesignFollower';
import { DesignLayer } from './kit/DesignLayer';
import { DesignPivot } from './kit/DesignPivot';
import { DesignTitle } from './kit/DesignText';
import { FillClip } from './kit/FillClip';
import { fillOf, type GoalDesignProps, useGoalPulse } from './kit/goalDesignProps';
import { SheenGradient } from './kit/SheenGradient';
import { HeartIcon } from './likes/HeartIcon';
import { LikeBloom } from './likes/LikeBloom';
import { LikeBurst } from './likes/LikeBurst';
import { heartPop, heartPopMs, likePalette } from './likes/likePalette';
import './Likestream.css';

const { red, pink, blush, ink } = likePalette;
/**
 * The track reaches from x 12 to 288 and from y 40 to 54. The sheen, the badge and the words have
 * matching numbers written in, so a change here has to be carried over to them.
 */
const track = { x: 12, y: 40, w: 276, h: 14 };
const trackBox = { x: track.x, y: track.y, width: track.w, height: track.h };

/**
 * The drift is in drawing units and doubles as the React key, so no two entries may share one. The
 * position in the list gives the colour, pink for even and blush for odd, and the value of
 * --place.
 */
const floating = [
  { scale: 0.42, drift: -9 },
  { scale: 0.32, drift: 7 },
  { scale: 0.5, drift: -3 },
  { scale: 0.36, drift: 11 },
];

/** A track of likes, with hearts rising from where it has come to. */
export default function Likestream(goal: GoalDesignProps) {
  const { title, format, glow } = goal;
  const id = useDrawingId('ls');
  const fill = fillOf(goal);
  const pulse = useGoalPulse(goal);
  const badge = useRef<HTMLDivElement>(null);
  // Lets the title know the count's text element: both stand on the line at y 26, the count from
  // the left and the title from the right.
  const count = useRef<SVGTextElement>(null);
  usePulsePop(badge, pulse.n, heartPop, heartPopMs);
  // With a fill of 0.5 this is 12 + 138 = 150, just where the scaled filling ends. What follows it
  // is drawn about x 0 and then shifted by this much.
  const head = track.x + track.w * fill;

  // The sheen's layer waits at -28 to 12, left of the track; a way of 330 takes it to 302, beyond
  // the right end, and FillClip keeps it to the filled part. The hearts appear only when there is
  // some fill. A drift of -9 becomes -75%, as percentages count against the layer's width of 12.
  const over = (
    <>
      <FillClip track={track} k={fill}>
        <DesignLayer
          className="gd-sweep gd-likestream-sheen"
          x={-28}
          y={40}
          w={40}
          h={14}
          // 330 units, of a layer that is 40 wide.
          style={{ '--way': '825%' } as CSSProperties}
        >
          <rect x={-28} y={40} width={40} height={14} fill={`url(#${id}sheen)`} />
        </DesignLayer>
      </FillClip>
      <DesignFollower dx={head}>
        <BreathingBloom cx={0} cy={47} r={20} gradient={`${id}bloom`} opacity={0.45 + 0.55 * glow} />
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
              style={{ '--drift': `${(drift / 12) * 100}%`, '--place': i } as CSSProperties}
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
  // The filling is scaled about the track's left end; about 0, half a fill would start at 6
  // instead of 12. Its round corners come from the clip path, because corners of the scaled
  // rectangle itself would be squeezed along with it.
  return (
    <DesignArt w={300} h={72} title={title} font="russo" over={over}>
      <defs>
        <linearGradient id={`${id}fill`}>
          <ColorStops colors={[red, [pink, 65], blush]} />
        </linearGradient>
        <SheenGradient id={`${id}sheen`} strength={0.55} />
        <LikeBloom id={`${id}bloom`} />
        <clipPath id={`${id}track`}>
          <rect {...trackBox} rx={7} />
        </clipPath>
      </defs>
      <DesignCount ref={count} goal={goal} x={12} y={26} size={15} room={200} ink={ink} />
      <DesignTitle goal={goal} x={288} y={26} size={12} align="right" room={276} beside={count} />
      <rect
        data-glow-part="art"
        {...trackBox}
        rx={7}
        fill="#0e060c"
        fillOpacity={0.72}
        stroke="#fff"
        strokeOpacity={0.16}
      />
      <g clipPath={`url(#${id}track)`}>
        <rect
          className="gd-move"
          {...trackBox}
          fill={`url(#${id}fill)`}
          style={{ transform: `scaleX(${fill})`, transformOrigin: `${track.x}px 0` }}
        />
      </g>
      <g className="gd-move" style={{ transform: `translateX(${head}px)` }}>
        {/* Below the track: above it stand the words. */}
        <LikeBurst pulse={pulse} format={format} cx={0} cy={47} radius={11} textY={71} />
      </g>
    </DesignArt>
  );
}
