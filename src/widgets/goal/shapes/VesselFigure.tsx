/*
 * Turns a percentage into a height inside the chosen vessel and draws the vessel twice, as a glow
 * and as the figure itself. The glow takes the whole percent and a flat block of colour, so the
 * waves do not make its blur be worked out anew. The figure takes the exact fill, with waves and
 * bubbles cut to the inside of the vessel. In both, the order is back, liquid, front, label, so
 * that the front and the writing stay above the liquid.
 */
import { Bubbles } from '@/overlay/meters/liquid/Bubbles';
import { Trimmed } from '@/overlay/meters/liquid/Trimmed';
import { Wave } from '@/overlay/meters/liquid/Wave';
import { useDrawingId } from '@/overlay/meters/useDrawingId';
import { VesselGradients } from '@/overlay/meters/vessel/VesselGradients';
import { wavePath } from '@/overlay/meters/wavePath';
import type { ShapeProps } from './GoalShape';
import { ShapeGlow } from './ShapeGlow';
import { ShapeLabel } from './ShapeLabel';
import { shapeRecord } from './shapeRecord';

const viewBox = '0 0 200 240';
/**
 * The waves reach 200 units past both sides of the drawing. Their lengths of 100 and 50 both go
 * evenly into the way of 100 given to each wave, so that a shift by it ends on the same picture.
 */
const reach = { from: -200, to: 400, floor: 260 };
const backWave = wavePath({ ...reach, length: 100, height: 6, surface: -2 });
const frontWave = wavePath({ ...reach, length: 50, height: 5, surface: 0 });

const bubbles = [46, 82, 118, 150].map((x, i) => ({ x, r: i % 2 ? 5 : 3 }));

/** A vessel that fills with a moving liquid. */
export function VesselFigure({ kind, pct, color, label }: ShapeProps) {
  const id = useDrawingId('gs');
  const { inside, area, Back, Front } = shapeRecord(kind);
  const { top, bottom } = area;
  // Heights count downwards, so a fuller vessel has a smaller one. With a top of 50 and a bottom
  // of 226, a fill of 50 lies at 138.
  const levelOf = (fill: number) => bottom - ((bottom - top) * fill) / 100;
  const level = levelOf(pct);
  // Empty or full, there is no surface to see moving: the waves are told to stand still and the
  // bubbles are left out.
  const still = pct <= 0 || pct >= 100;
  const whole = Math.floor(pct);
  const glowLevel = levelOf(whole);
  // Sits 16 below the middle, but at least 18 above the bottom, which matters only where the area
  // is less than 68 high.
  const written = <ShapeLabel y={Math.min(bottom - 18, (top + bottom) / 2 + 16)}>{label}</ShapeLabel>;
  // The clip path is defined in the main drawing, and the glow uses it from there by its id.
  const clip = `url(#${id}inside)`;
  // Bubbles start 6 above the bottom and rise to 2 below the surface: with a bottom of 226 and a
  // level of 138 they rise 80. Near empty the difference would be negative, so it stops at 0.
  return (
    <>
      <ShapeGlow id={id} color={color} viewBox={viewBox} pct={whole}>
        <Back color={color} id={id} />
        {whole > 0 && (
          <rect clipPath={clip} y={glowLevel} width={200} height={bottom - glowLevel} fill={color} />
        )}
        <Front color={color} id={id} />
        {written}
      </ShapeGlow>
      <svg className="x-shape-main" viewBox={viewBox} aria-hidden="true">
        <defs>
          <VesselGradients color={color} id={id} />
          <linearGradient id={`${id}liquid`} x2="0" y2="1">
            <stop stopColor={color} stopOpacity={0.95} />
            <stop offset="100%" stopColor={color} stopOpacity={0.7} />
          </linearGradient>
          <clipPath id={`${id}inside`}>
            <path d={inside} />
          </clipPath>
        </defs>
        <Back color={color} id={id} />
        <g clipPath={clip}>
          <Trimmed area={area}>
            {/* Also there when empty, though not seen: what has just been emptied rises from the bottom again. */}
            <g className="x-level" style={{ transform: `translateY(${level}px)` }} opacity={pct > 0 ? 1 : 0}>
              <Wave
                d={backWave}
                fill={color}
                fillOpacity={0.45}
                way={100}
                seconds={4.6}
                reverse
                still={still}
              />
              <Wave d={frontWave} fill={`url(#${id}liquid)`} way={100} seconds={3.2} still={still} />
            </g>
            {!still && (
              <Bubbles
                places={bubbles}
                y={bottom - 6}
                rise={Math.max(0, bottom - level - 8)}
                seconds={2.8}
                apart={0.7}
              />
            )}
          </Trimmed>
        </g>
        <Front color={color} id={id} />
        {written}
      </svg>
    </>
  );
}
