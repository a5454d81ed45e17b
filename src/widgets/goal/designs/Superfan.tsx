/*
 * Draws the goal as a card in one SVG, with a crest inside a progress ring on the left and a
 * column of texts on the right. The share from fillOf decides how much of the ring is drawn, glow
 * strengthens the light behind the crest, and done adds the crown.
 */
import { useDrawingId } from '@/overlay/meters/useDrawingId';
import { drawnTo, ringPath } from './kit/arcs';
import { BloomGradient } from './kit/BloomGradient';
import { CardSheen } from './kit/CardSheen';
import { DesignCount } from './kit/DesignCount';
import { DesignDrawing } from './kit/DesignDrawing';
import { DesignTitle } from './kit/DesignText';
import { fillOf, type GoalDesignProps } from './kit/goalDesignProps';
import { Crown, crestPath, GoldStar } from './superfans/emblem';
import { SuperfanGradients } from './superfans/SuperfanGradients';
import { Kicker, LeftText } from './superfans/SuperfanText';
import { superfanPalette } from './superfans/superfanPalette';

const { pink, ink } = superfanPalette;
/**
 * One shape serves as the clip, the background and the rim, so the three cannot drift apart. The
 * clip is needed because the pink light, 70 in radius about x 58, would reach to x -12. The rim is
 * drawn after the clipped group, so the lights do not cover it.
 */
const card = { x: 3, y: 3, width: 254, height: 114, rx: 16 };
/**
 * The faint full ring and the bright part over it share this path, so they lie exactly on each
 * other.
 */
const ring = ringPath(58, 60, 40);

/** A badge card whose crest is ringed by the progress. */
export default function Superfan(goal: GoalDesignProps) {
  const { title, done, glow } = goal;
  // The gradients and the clip are found by ids that start with this, so a definition and its
  // url(#...) must change together.
  const id = useDrawingId('sf');
  return (
    <DesignDrawing w={260} h={120} title={title} font="russo">
      <SuperfanGradients id={id} />
      <BloomGradient id={`${id}pink`} color={pink} />
      <clipPath id={`${id}card`}>
        <rect {...card} />
      </clipPath>
      <rect data-glow-part="art" {...card} fill={`url(#${id}ink)`} />
      <g clipPath={`url(#${id}card)`}>
        <circle cx={58} cy={60} r={70} fill={`url(#${id}pink)`} opacity={0.35 + 0.4 * glow} />
        <CardSheen id={id} cx={130} cy={60} width={70} strength={0.22} everySeconds={5.6} />
      </g>
      <rect {...card} fill="none" stroke={`url(#${id}rim)`} strokeWidth={2.5} />
      <path d={ring} fill="none" stroke="#fff" strokeOpacity={0.12} strokeWidth={7} />
      <path d={ring} stroke={`url(#${id}rim)`} strokeWidth={7} {...drawnTo(fillOf(goal))} />
      <path
        d={crestPath(58, 61, 1)}
        fill={`url(#${id}crest)`}
        stroke="#fff"
        strokeOpacity={0.5}
        strokeWidth={1.5}
      />
      <GoldStar className="gd-sf-star" x={58} y={58} r={15} id={id} />
      {done && <Crown x={58} y={16} id={id} />}
      <Kicker x={112} y={30} gradient={`${id}rim`} />
      <DesignTitle goal={goal} x={246} y={50} size={13} align="right" room={134} />
      <DesignCount goal={goal} x={112} y={84} size={30} room={134} ink={ink} />
      <LeftText goal={goal} x={246} y={104} room={134} />
    </DesignDrawing>
  );
}
