/*
 * Places cheeks, eyes and mouth around the heart's middle and hands one mood to eyes and mouth, so
 * that they change together. Only the eyes sit in `hm-gaze`, so moving that group leaves the rest
 * in place.
 */
import { HeartEye } from './HeartEye';
import { HeartMouth } from './HeartMouth';
import type { HeartMood } from './heartShape';

export function HeartFace({ mood }: { mood: HeartMood }) {
  return (
    <>
      <g fill="#ff7d9c" fillOpacity={0.6}>
        <ellipse cx={-46} cy={14} rx={11} ry={7} />
        <ellipse cx={46} cy={14} rx={11} ry={7} />
      </g>
      <g className="hm-gaze">
        <HeartEye x={-28} mood={mood} />
        <HeartEye x={28} mood={mood} />
      </g>
      <HeartMouth mood={mood} />
      {mood === 'sleepy' && (
        <text className="hm-z" x={52} y={-34}>
          z
        </text>
      )}
    </>
  );
}
