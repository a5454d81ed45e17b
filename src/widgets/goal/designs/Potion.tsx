/*
 * Draws a goal as a corked flask in which two waves of liquid rise with the fill. The waves are
 * drawn once at the level of a full flask, and the component only pushes them down by the part
 * that is lacking. A clip in the shape of the flask's inside hides what lies beyond the glass.
 * Each new pulse sends up bubbles, and a reached goal stills the waves and shows sparkles.
 */
import { Bubbles } from '@/overlay/meters/liquid/Bubbles';
import { Trimmed } from '@/overlay/meters/liquid/Trimmed';
import { Wave } from '@/overlay/meters/liquid/Wave';
import { shadeColor } from '@/overlay/meters/shadeColor';
import { starPath } from '@/overlay/meters/starPath';
import { useDrawingId } from '@/overlay/meters/useDrawingId';
import { wavePath } from '@/overlay/meters/wavePath';
import { BloomGradient } from './kit/BloomGradient';
import { ColorStops } from './kit/ColorStops';
import { DesignDrawing } from './kit/DesignDrawing';
import { DesignNumber, DesignTitle } from './kit/DesignText';
import { fillOf, type GoalDesignProps, goalNumbersText, useGoalPulse } from './kit/goalDesignProps';
import './Potion.css';

/**
 * Left open at the top, where the cork goes: down the neck at x 76, the long way round the belly,
 * and up again at x 104.
 */
const flask = 'M76 44V118A62 62 0 1 0 104 118V44';

/**
 * The box around the clip shape below: a circle of radius 57 about 90 176 gives left, right and
 * bottom, the neck gives the top. The two have to change together.
 */
const inside = { left: 33, right: 147, top: 44, bottom: 233 };

/** Of the liquid's surface when the flask is full; empty it is so much lower. */
const fullLevel = 120;
/**
 * More than the 113 from the full level to the bottom at 233, so that in an empty flask the
 * surface, at 240, is out of sight along with its crests.
 */
const depth = 120;

/**
 * Far wider than the flask, since the waves also travel sideways by 90: even then they cover 33 to
 * 147. The floor stays below the glass when the flask is full.
 */
const reach = { from: -180, to: 360, floor: 300 };
const backWave = wavePath({ ...reach, length: 90, height: 5, surface: fullLevel });
/**
 * Half the length of the back wave, so the shared way of 90 is one wave there and two here, and
 * both can start over without a jump.
 */
const frontWave = wavePath({ ...reach, length: 45, height: 4, surface: fullLevel + 2 });

/**
 * Their number goes into bubblesMs: the last of four starts 3 × 0.12 s late and takes 1.6 s, which
 * makes 1960 ms. A fifth would need 2080.
 */
const bubbles = [70, 90, 108, 82].map((x, i) => ({ x, r: i % 2 ? 3.5 : 2 }));
const bubblesAt = 226;
/** From the first to the last one's end. */
const bubblesMs = 1960;

/**
 * Each is x, y and radius. The x serves as the React key and must differ; the position in the list
 * sets the delay, 160 ms more for each.
 */
const sparkles = [
  [40, 110, 7],
  [146, 96, 9],
  [154, 200, 6],
  [26, 210, 5],
] as const;

/** A corked flask that fills with a potion. */
export default function Potion(goal: GoalDesignProps) {
  const { title, showNumbers, done, color, glow, glowColor } = goal;
  const id = useDrawingId('po');
  const fill = fillOf(goal);
  const { n: pulse } = useGoalPulse(goal, bubblesMs);
  // A fill of 0.25 leaves 90 to push down, which puts the surface at 210.
  const drop = (1 - fill) * depth;
  const still = done || fill === 0;
  /** How far bubbles have to go to the surface. */
  const rise = bubblesAt - fullLevel - drop - 2;
  // Bubbles need a way up: rise is 104 less the drop, so below a fill of about 0.13 there are
  // none. Their key is the pulse, which mounts them anew and so plays them again. The outline and
  // the highlights come after the liquid, to lie on the glass in front of it.
  return (
    <DesignDrawing w={180} h={260} title={title} font="cinzel">
      <defs>
        <BloomGradient id={`${id}bloom`} color={glowColor} />
        <linearGradient id={`${id}liquid`} x2="0" y2="1">
          <ColorStops colors={[shadeColor(color, 0.45), [color, 30], [shadeColor(color, -0.35), 65]]} />
        </linearGradient>
        <linearGradient id={`${id}cork`}>
          <ColorStops colors={['#7a4a22', '#c48a52', '#6b3d18']} />
        </linearGradient>
        <linearGradient id={`${id}paper`} x2="0" y2="1">
          <ColorStops colors={['#f6e7c4', '#d9c08c']} />
        </linearGradient>
        <clipPath id={`${id}inside`}>
          <circle cx={90} cy={176} r={57} />
          <rect x={80} y={44} width={20} height={90} />
        </clipPath>
      </defs>
      <DesignTitle goal={goal} x={90} y={16} size={15} align="middle" room={176} />
      <circle
        className="gd-fade"
        cx={90}
        cy={180}
        r={86}
        fill={`url(#${id}bloom)`}
        style={{ opacity: glow * (0.2 + 0.6 * fill) }}
      />
      <path data-glow-part="art" d={flask} fill="#0e0a18" fillOpacity={0.55} />
      <g clipPath={`url(#${id}inside)`}>
        <Trimmed area={inside}>
          <g className="gd-move" style={{ transform: `translateY(${drop}px)` }}>
            <Wave d={backWave} fill={color} fillOpacity={0.5} way={90} seconds={4.2} reverse still={still} />
            <Wave d={frontWave} fill={`url(#${id}liquid)`} way={90} seconds={2.6} still={still} />
          </g>
          {rise > 0 && (
            <Bubbles key={pulse} places={bubbles} y={bubblesAt} rise={rise} seconds={1.6} apart={0.12} once />
          )}
        </Trimmed>
      </g>
      <g fill="none" stroke="#fff" strokeLinecap="round">
        <path d={flask} strokeOpacity={0.7} strokeWidth={3} />
        <path d="M54 150A44 44 0 0 1 70 128" strokeOpacity={0.55} strokeWidth={5} />
        <path d="M84 50V104" strokeOpacity={0.4} strokeWidth={3} />
      </g>
      <path d="M74 24H106L103 42H77Z" fill={`url(#${id}cork)`} />
      <path d="M76 30H104M77 36H102" stroke="#5a3214" strokeOpacity={0.6} />
      <rect x={72} y={40} width={36} height={8} rx={3} fill="#fff" fillOpacity={0.75} />
      {showNumbers && (
        <>
          <path d="M30 196H150L144 208L150 220H30L36 208Z" fill={`url(#${id}paper)`} stroke="#8a6a32" />
          <DesignNumber x={90} y={213} size={14} align="middle" room={100} fill="#4a2c08" fontWeight={800}>
            {goalNumbersText(goal)}
          </DesignNumber>
        </>
      )}
      {done &&
        sparkles.map(([x, y, radius], i) => (
          <g key={x} transform={`translate(${x} ${y})`}>
            <path
              className="gd-potion-sparkle"
              d={starPath(0, 0, radius)}
              style={{ animationDelay: `${160 * i}ms` }}
            />
          </g>
        ))}
    </DesignDrawing>
  );
}
