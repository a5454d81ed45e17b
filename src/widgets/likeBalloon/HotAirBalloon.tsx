/*
 * Draws one lap as a hot-air balloon whose height and envelope size both follow the lap's
 * fraction. Gains in the lap become a pulse that stretches the flame and puffs the envelope at the
 * same moment. When the lap bursts, the envelope pops, the basket falls, and shreds, confetti and
 * the pop text appear in a drawing of their own. The shapes that do not depend on props are worked
 * out once at load.
 */
import { type CSSProperties, useRef } from 'react';
import { unitSize } from '@/core/model/text/format';
import { MeterDrawing } from '@/overlay/meters/drawing/MeterDrawing';
import { useGainPulse } from '@/overlay/meters/gainPulse';
import { shadeColor } from '@/overlay/meters/shadeColor';
import { usePulsePop } from '@/overlay/meters/usePulsePop';
import { BalloonNumber } from './BalloonNumber';
import { Bloom } from './Bloom';
import type { BalloonLookProps } from './balloonLook';
import { ConfettiBurst, within } from './ConfettiBurst';
import { envelopePath } from './envelopePath';
import { PopText } from './PopText';

/**
 * Where the strips of cloth meet, from the left edge at -1 to the right edge at 1. They are
 * narrower towards the sides, as on a round body.
 */
const edges = [-1, -0.81, -0.31, 0.31, 0.81, 1];
/**
 * Pairs each edge with the next, so six edges make five gores and neighbours share an edge without
 * a gap. The even ones take the fill colour and the odd ones gold, which leaves the fill colour on
 * both outer sides.
 */
const gores = edges.slice(1).map((edge, i) => envelopePath(edges[i]!, edge));
/**
 * The whole envelope as one shape. It clips the band, which is drawn wider than the balloon, and
 * carries the shine across all gores.
 */
const outline = envelopePath(-1, 1);
const gold = '#ffd25e';

const blast = [{}, { transform: 'scale(1.35, 1.6)', offset: 0.3 }, {}];
/**
 * Wider and flatter first, then slightly the other way, then back to rest.
 */
const puff = [
  {},
  { transform: 'scale(1.045, 0.975)', offset: 0.35 },
  { transform: 'scale(0.985, 1.02)', offset: 0.7 },
  {},
];
/**
 * Shared by flame and envelope, so that both finish together.
 */
const bumpMs = 380;

/**
 * Six scraps thrown outwards, 60 degrees apart, with 30 added downwards so that they sink as they
 * fly. The first gets 53.4px across, 50.2px down and a turn of -200deg; each next one turns 95
 * degrees more.
 */
const shreds = Array.from({ length: 6 }, (_, i) => {
  const angle = (i / 6) * 2 * Math.PI + 0.4;
  return {
    '--x': `${(58 * Math.cos(angle)).toFixed(1)}px`,
    '--y': `${(52 * Math.sin(angle) + 30).toFixed(1)}px`,
    '--turn': `${95 * i - 200}deg`,
  } as CSSProperties;
});

/** A hot-air balloon that rises as it fills; every like lets the flame blaze up. */
export function HotAirBalloon(balloon: BalloonLookProps) {
  const { id, lap, pops, fill, glow, glowColor, showNumber, popText } = balloon;
  // During the burst lap.fraction already belongs to the next balloon, so the one that bursts is
  // held at full size and height.
  const share = pops ? 1 : lap.fraction;
  // An empty envelope is 0.45 of its full size, a half full one 0.725.
  const scale = 0.45 + 0.55 * share;
  const flame = useRef<SVGGElement>(null);
  const envelope = useRef<HTMLDivElement>(null);
  // lap.into drops when a new lap begins, so the pulse is tied to the number of laps cleared.
  const { n } = useGainPulse(lap.into, { scene: String(lap.cleared) });
  // Flame and envelope get the same n and so react to the same likes, each with its own keyframes.
  usePulsePop(flame, n, blast, bumpMs);
  usePulsePop(envelope, n, puff, bumpMs);
  // The clouds are outside the moving layer, so the balloon rises against them: it starts 40 units
  // low and reaches 0 when full. That layer is also outside the keyed one and stays mounted
  // between laps, while everything inside is mounted anew at each burst and each new balloon. The
  // number lies beside the scaled envelope, not in it, so its place, size and room are computed
  // from scale: from empty to full its y goes from 96.1 to 62 and its room from 46.8 to 104. The
  // id prefix keeps gradients of several drawings on one page apart.
  return (
    <>
      <div className="mt-layer lbn-cloud">
        <MeterDrawing>
          <Cloud x={34} y={172} opacity={0.32} />
        </MeterDrawing>
      </div>
      <div className="mt-layer lbn-cloud lbn-cloud-far">
        <MeterDrawing>
          <Cloud x={128} y={30} opacity={0.24} />
        </MeterDrawing>
      </div>
      <div
        className="mt-layer mt-move"
        style={{ transform: `translateY(${unitSize(Math.round(400 * (1 - share)) / 10)})` }}
      >
        <div className="mt-layer lbn-bob">
          <div key={`${lap.cleared} ${pops}`} className={`mt-layer ${pops ? '' : 'lbn-rise'}`}>
            <div className={`mt-layer ${pops ? 'lbn-fall' : 'lbn-swing'}`}>
              <MeterDrawing>
                <radialGradient id={`${id}fire`}>
                  <stop stopColor="#ffe28a" stopOpacity={0.95} />
                  <stop offset="50%" stopColor="#ff8a3d" stopOpacity={0.45} />
                  <stop offset="100%" stopColor="#ff5a1f" stopOpacity={0} />
                </radialGradient>
                <path
                  data-glow-part="art"
                  d="M66 131L68 150M74 131L75 150M86 131L85 150M94 131L92 150"
                  stroke="#d9c9a8"
                  strokeWidth={1.1}
                />
                <circle className="lbn-fire" cx={80} cy={134} r={15} fill={`url(#${id}fire)`} />
                <g ref={flame} className="lbn-blast">
                  <g className="lbn-flame">
                    <path
                      d="M80 124C84 130 86 134 84 139C83 142 77 142 76 139C74 134 76 130 80 124Z"
                      fill="#ff8a3d"
                    />
                    <path
                      d="M80 130C82 134 83 136 82 139C81 141 79 141 78 139C77 136 78 134 80 130Z"
                      fill="#fff1b8"
                    />
                  </g>
                </g>
                <rect x={75} y={141} width={10} height={4} rx={1.5} fill="#565d6b" />
                <path d="M68 154H92L89.5 167Q89 169 87 169H73Q71 169 70.5 167Z" fill="#a0642c" />
                <path
                  d="M69 158H91M70 162H90M74 154L75.5 169M80 154V169M86 154L84.5 169"
                  stroke="#7a4719"
                  strokeWidth={0.9}
                />
                <rect x={66} y={150} width={28} height={4.5} rx={2} fill="#6e3f17" />
              </MeterDrawing>
            </div>
            <div className="mt-layer lbn-envelope" style={{ transform: `scale(${scale})` }}>
              <div className={`mt-layer ${pops ? 'lbn-burst' : 'lbn-strain'}`}>
                <div ref={envelope} className="mt-layer lbn-puff">
                  <MeterDrawing>
                    <Bloom id={id} color={glowColor} />
                    <radialGradient id={`${id}shine`} cx="36%" cy="30%" r="80%">
                      <stop stopColor="#fff" stopOpacity={0.4} />
                      <stop offset="45%" stopColor="#fff" stopOpacity={0} />
                      <stop offset="100%" stopColor="#1a0010" stopOpacity={0.45} />
                    </radialGradient>
                    <clipPath id={`${id}outline`}>
                      <path d={outline} />
                    </clipPath>
                    <ellipse cx={80} cy={66} rx={78} ry={74} fill={`url(#${id}bloom)`} opacity={0.8 * glow} />
                    {gores.map((gore, i) => (
                      <path key={gore} d={gore} fill={i % 2 ? gold : fill} />
                    ))}
                    <g clipPath={`url(#${id}outline)`}>
                      <path
                        d="M14 86Q80 98 146 86V95Q80 107 14 95Z"
                        fill={shadeColor(fill, -0.4)}
                        fillOpacity={0.75}
                      />
                      <path d="M14 97Q80 109 146 97" fill="none" stroke={gold} strokeWidth={1.6} />
                    </g>
                    <path d={outline} fill={`url(#${id}shine)`} />
                    <ellipse
                      cx={52}
                      cy={36}
                      rx={9}
                      ry={18}
                      fill="#fff"
                      fillOpacity={0.45}
                      transform="rotate(26 52 36)"
                    />
                    <path d="M63 124H97L94 132H66Z" fill={shadeColor(fill, -0.45)} />
                  </MeterDrawing>
                </div>
              </div>
            </div>
            {showNumber && !pops && (
              <MeterDrawing>
                <BalloonNumber
                  lap={lap}
                  y={124 - 62 * scale}
                  size={13 + 11 * scale}
                  below={8 + 10 * scale}
                  room={104 * scale}
                />
              </MeterDrawing>
            )}
          </div>
        </div>
      </div>
      {pops && (
        <MeterDrawing key={lap.cleared}>
          <circle className="lbn-ring" cx={80} cy={66} r={46} stroke={gold} strokeWidth={4} />
          {shreds.map((style, i) => (
            <path
              key={i}
              className="lbn-shred"
              d="M72 58Q82 52 90 60L84 74Q76 72 72 58Z"
              fill={i % 2 ? gold : fill}
              style={style}
            />
          ))}
          <ConfettiBurst count={20} x={80} y={66} reach={within(68)} />
          <PopText y={74}>{popText}</PopText>
        </MeterDrawing>
      )}
    </>
  );
}

/**
 * Drawn around 0, 0, so x and y give roughly its middle.
 */
const Cloud = ({ x, y, opacity }: { x: number; y: number; opacity: number }) => (
  <path
    d="M-22 6Q-22 -2 -13 -2Q-11 -11 0 -9Q9 -13 13 -3Q22 -3 22 6Z"
    transform={`translate(${x} ${y})`}
    fill="#fff"
    fillOpacity={opacity}
  />
);
