/*
 * Draws the mouth that fits the mood: a small dot, a curved line, or an open mouth whose teeth and
 * tongue are cut to the lips by a clip shape.
 */
import { useDrawingId } from '../useDrawingId';
import { faceInk, type HeartMood } from './heartShape';

export function HeartMouth({ mood }: { mood: HeartMood }) {
  if (mood === 'sleepy') return <ellipse cy={19} rx={5} ry={4} fill={faceInk} />;
  if (mood === 'smile')
    return (
      <path d="M-13 14Q0 27 13 14" fill="none" stroke={faceInk} strokeWidth={4.5} strokeLinecap="round" />
    );
  // 'joy' and 'star' share the larger one.
  return mood === 'grin' ? <OpenMouth width={22} depth={46} /> : <OpenMouth width={25} depth={52} />;
}

function OpenMouth({ width, depth }: { width: number; depth: number }) {
  // With a shared id, a mouth could be clipped by another one's lips.
  const id = useDrawingId('hm');
  // A quadratic curve gets only halfway to its control point: at depth 46 the lip's lowest point
  // is 6.5 + 23 = 29.5. The tongue, centred at 32, therefore shows only its top.
  const lips = `M${-width} 13Q0 19 ${width} 13Q0 ${depth} ${-width} 13Z`;
  return (
    <>
      <clipPath id={id}>
        <path d={lips} />
      </clipPath>
      <g clipPath={`url(#${id})`}>
        <path d={lips} fill="#7a1226" />
        <path d={`M${-width} 10H${width}V19Q0 24 ${-width} 19Z`} fill="#fff" />
        <ellipse cy={0.5 * depth + 9} rx={0.5 * width} ry={7} fill="#ff7187" />
      </g>
      <path d={lips} fill="none" stroke={faceInk} strokeWidth={3.2} strokeLinejoin="round" />
    </>
  );
}
