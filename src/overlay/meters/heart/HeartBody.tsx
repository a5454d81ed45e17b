/*
 * Builds the heart from back to front: a back fill, the children clipped to the outline, then
 * shading, highlights and edge. The look chooses between glass and solid versions of these layers,
 * and the theme gives the colours of the back and of the plain edges.
 */
import type { ReactNode } from 'react';
import { Trimmed } from '../liquid/Trimmed';
import { heartArea, heartPath, heartPlace } from './heartShape';
import { darkenHex, type HeartLook, type HeartTheme } from './heartThemes';

interface HeartBodyProps {
  theme: HeartTheme;
  look: HeartLook;
  /**
   * Prefix for the ids of the clip path and gradients. Ids count for the whole page, so two hearts
   * with the same one would share definitions.
   */
  id: string;
  /** What is in the heart, drawn in the picture's own frame. */
  children: ReactNode;
}

/** The heart's skin: what is behind the liquid, and the light and the edge over it. */
export function HeartBody({ theme, look, id, children }: HeartBodyProps) {
  const glass = look === 'glass';
  // The clip path carries `heartPlace` itself, because the children are drawn in the picture's
  // frame; shade, lights and edge use the heart's own coordinates inside a placed group. Glass is
  // clear up to 45% of the radius and whitens to 0.42 at the rim, over a back of 0.1 opacity.
  // Solid is lit from the upper left, darkens to 0.38 black, and has an opaque back.
  return (
    <>
      <clipPath id={`${id}heart`}>
        <path d={heartPath} transform={heartPlace} />
      </clipPath>
      <radialGradient id={`${id}shade`} {...(glass ? {} : { cx: '34%', cy: '26%', r: '82%' })}>
        {glass ? (
          <>
            <stop offset="45%" stopColor="#fff" stopOpacity={0} />
            <stop offset="68%" stopColor="#fff" stopOpacity={0.05} />
            <stop offset="100%" stopColor="#fff" stopOpacity={0.42} />
          </>
        ) : (
          <>
            <stop stopColor="#fff" stopOpacity={0.5} />
            <stop offset="38%" stopColor="#fff" stopOpacity={0} />
            <stop offset="60%" stopColor="#000" stopOpacity={0} />
            <stop offset="82%" stopColor="#000" stopOpacity={0.12} />
            <stop offset="100%" stopColor="#000" stopOpacity={0.38} />
          </>
        )}
      </radialGradient>
      <path
        d={heartPath}
        transform={heartPlace}
        fill={glass ? theme.back : darkenHex(theme.front, 0.42)}
        fillOpacity={glass ? 0.1 : 1}
      />
      <g clipPath={`url(#${id}heart)`}>
        <Trimmed area={heartArea}>{children}</Trimmed>
      </g>
      <g transform={heartPlace}>
        <path d={heartPath} fill={`url(#${id}shade)`} />
        {glass ? <GlassLight /> : <SolidLight />}
        <HeartEdge theme={theme} look={look} id={id} />
      </g>
    </>
  );
}

/**
 * The bright spots lie at the upper left, where the solid gradient has its centre. The curve turns
 * off the group's white fill, or it would be drawn as a filled shape.
 */
const SolidLight = () => (
  <g fill="#fff">
    <ellipse cx={-54} cy={-46} rx={17} ry={9} fillOpacity={0.8} transform="rotate(-38 -54 -46)" />
    <circle cx={-34} cy={-60} r={4.4} fillOpacity={0.8} />
    <path
      d="M40 42C56 32 68 18 75 4"
      fill="none"
      stroke="#fff"
      strokeOpacity={0.28}
      strokeWidth={6}
      strokeLinecap="round"
    />
  </g>
);

/**
 * Here the group is set up for strokes, so the ellipse turns fill on and stroke off for itself.
 */
const GlassLight = () => (
  <g fill="none" stroke="#fff" strokeLinecap="round">
    <ellipse
      cx={56}
      cy={-48}
      rx={11}
      ry={6}
      fill="#fff"
      fillOpacity={0.75}
      stroke="none"
      transform="rotate(38 56 -48)"
    />
    <path d="M-77 -12C-80 -36 -68 -56 -50 -61" strokeOpacity={0.75} strokeWidth={8} />
  </g>
);

/**
 * Glass and `tiktok` return early with one plain line; any other look gets the gold rim, so its
 * gradient is defined only there. The pale line is the same path scaled to 0.945 about the heart's
 * origin, which moves it inwards.
 */
function HeartEdge({ theme, look, id }: Pick<HeartBodyProps, 'theme' | 'look' | 'id'>) {
  // Without `fill: 'none'` SVG would fill the path black and hide the liquid.
  const edge = { d: heartPath, fill: 'none', strokeLinejoin: 'round' } as const;
  if (look === 'glass') return <path {...edge} stroke={theme.outline} strokeWidth={6.5} />;
  if (look === 'tiktok') return <path {...edge} stroke={darkenHex(theme.front, 0.4)} strokeWidth={3.5} />;
  return (
    <>
      <linearGradient id={`${id}gold`} x2="0.4" y2="1">
        <stop stopColor="#fff4b8" />
        <stop offset="35%" stopColor="#ffcf3a" />
        <stop offset="70%" stopColor="#e39a00" />
        <stop offset="100%" stopColor="#ffe27a" />
      </linearGradient>
      <path {...edge} stroke={`url(#${id}gold)`} strokeWidth={11} />
      <path {...edge} stroke="#fff8d8" strokeOpacity={0.75} strokeWidth={1.6} transform="scale(0.945)" />
    </>
  );
}
