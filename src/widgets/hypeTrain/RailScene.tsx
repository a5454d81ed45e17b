/*
 * Draws the rail look: a night skyline, a lit stretch of track, and a train that moves right with
 * the progress and grows by level. The locomotive stands at the origin of its own layer and the
 * cars hang to its left, so a single shift of that layer moves them all. The skyline takes no
 * props and is memoized, so the frequent updates of the hype redraw only the track and the train.
 */
import { memo } from 'react';
import { unitSize } from '@/core/model/text/format';
import { MeterDrawing } from '@/overlay/meters/drawing/MeterDrawing';
import type { HypeLookProps } from './hypeLook';

/**
 * The foot of all buildings; their heights are measured upwards from here.
 */
const ground = 70;
/**
 * Left edge, width and height. The left edge is also the React key, so no two may share it. A
 * height of 30 has room for floor(26 / 9) = 2 rows of windows, one of 52 for 5.
 */
const buildings = [
  [10, 16, 30],
  [28, 12, 44],
  [42, 20, 24],
  [64, 14, 50],
  [80, 18, 34],
  [100, 12, 40],
  [114, 22, 28],
  [138, 14, 52],
  [154, 18, 36],
  [174, 12, 46],
  [188, 24, 30],
] as const;

/**
 * A car is 23 wide, which leaves a gap of 3. Its coupling reaches to 28, and so 2 units into
 * whatever runs ahead.
 */
const carLength = 26;

/** A train through the night that gets another car on every level. */
export function RailScene({ id, hype, glowColor }: HypeLookProps) {
  const { level, progress, rate } = hype;
  // Runs from 14 to 164. The nose of the locomotive is 38 further on, so it ends at 202, inside
  // the sky that reaches to 218. The lit track goes 40 beyond `x`: 54 of 216 units at the start,
  // 204 at the end.
  const x = 14 + 150 * progress;
  // The locomotive stands for level 1, so level 5 pulls four cars. Level 0 would give -1 without
  // the lower bound. The speed lines are moved back by the length of all cars, to stay behind the
  // last one.
  const cars = Math.max(0, level - 1);
  return (
    <>
      <MeterDrawing>
        <linearGradient id={`${id}rail`}>
          <stop stopColor="#ff3df2" />
          <stop offset="100%" stopColor="#3ef4ff" />
        </linearGradient>
        <Skyline />
        <rect
          className="mt-move ht-lit"
          x={2}
          y={81}
          width={216}
          height={2}
          fill={`url(#${id}rail)`}
          style={{ transform: `scaleX(${Math.max(0.02, (x + 40) / 216)})` }}
        />
      </MeterDrawing>
      <div className="mt-layer ht-window">
        <div className="mt-layer mt-move" style={{ transform: `translateX(${unitSize(x)})` }}>
          <MeterDrawing>
            <path
              className="ht-speed"
              d="M-6 66H-26M-10 72H-36M-6 78H-22"
              stroke={glowColor}
              strokeWidth={1.6}
              strokeLinecap="round"
              transform={`translate(${-carLength * cars} 0)`}
              style={{ opacity: level > 0 ? rate : 0 }}
            />
            {Array.from({ length: cars }, (_, car) => (
              <g key={car} transform={`translate(${-carLength * (car + 1)} 60)`}>
                <g className="ht-car">
                  <path d="M22 13H28" stroke="#8f86b5" strokeWidth={2} />
                  <rect width={23} height={17} rx={3} fill="#2a2050" stroke="#ff3df2" strokeWidth={1.2} />
                  <rect x={3} y={4} width={7} height={5.5} rx={1} fill="#ffe9a8" />
                  <rect x={13} y={4} width={7} height={5.5} rx={1} fill="#ffe9a8" />
                  <Wheels at={[6, 17]} />
                </g>
              </g>
            ))}
            <g transform="translate(0 60)">
              <path
                d="M3 0H22C31 1 37 7 38 14V17H3Q0 17 0 14V3Q0 0 3 0Z"
                fill="#33266b"
                stroke="#3ef4ff"
                strokeWidth={1.4}
              />
              <path d="M22 3.500C27 4.500 30.500 7 32 10H22Z" fill="#bff9ff" />
              <rect x={4} y={4} width={6} height={5.5} rx={1} fill="#ffe9a8" />
              <rect x={13} y={4} width={6} height={5.5} rx={1} fill="#ffe9a8" />
              <path d="M0 13H38" stroke="#ff3df2" strokeWidth={1.4} />
              <circle cx={36.5} cy={13.5} r={1.8} fill="#fff7c9" />
              <Wheels at={[7, 18, 29]} />
            </g>
          </MeterDrawing>
        </div>
      </div>
    </>
  );
}

/**
 * The train stands at 60, so the wheels reach down to 60 + 18.5 + 2.7 = 81.2, right onto the rail
 * at 81. The positions serve as keys and must differ within one car.
 */
const Wheels = ({ at }: { at: readonly number[] }) => (
  <g fill="#0d0920" stroke="#8f86b5" strokeWidth={1.2}>
    {at.map(x => (
      <circle key={x} cx={x} cy={18.5} r={2.7} />
    ))}
  </g>
);

/** The city behind the track never changes. */
const Skyline = memo(function Skyline() {
  // The windows are colored by remainders and not by chance, so the city looks the same on every
  // mount. In the first building, row 0 is pink and bright, row 1 cyan and dim. The last of the 22
  // sleepers ends at 6 + 9.6 * 21 + 5 = 212.6, still on the rail.
  return (
    <>
      <rect x={2} y={7} width={216} height={76} rx={12} fill="#0b0716" />
      {buildings.map(([left, width, height], building) => (
        <g key={left}>
          <rect x={left} y={ground - height} width={width} height={height} fill="#1a1233" />
          {Array.from({ length: Math.floor((height - 4) / 9) }, (_, row) => (
            <rect
              key={row}
              x={left + 3}
              y={ground - height + 4 + 9 * row}
              width={width - 6}
              height={3}
              fill={(building + row) % 3 ? '#3ef4ff' : '#ff3df2'}
              fillOpacity={(7 * building + row) % 4 ? 0.12 : 0.55}
            />
          ))}
        </g>
      ))}
      <g data-glow-part="art">
        {Array.from({ length: 22 }, (_, sleeper) => (
          <rect key={sleeper} x={6 + 9.6 * sleeper} y={82} width={5} height={3} fill="#4a3f6e" />
        ))}
        <rect x={2} y={81} width={216} height={2} fill="#6d6297" />
      </g>
    </>
  );
});
