import { useState } from 'react';
import { useDrawingId } from '@/overlay/meters/useDrawingId';
import { useRiseFlag } from '@/overlay/meters/useRiseFlag';
import { BloomGradient } from './kit/BloomGradient';
import { DesignDrawing } from './kit/DesignDrawing';
import { DesignNumber, DesignTitle } from './kit/DesignText';
import { fillOf, type GoalDesignProps } from './kit/goalDesignProps';
import './Maze.css';

const pellets = Array.from({ length: 22 }, (_, i) => 30 + (244 * i) / 21);
/** How wide the count and the target may be. */
const scoreRoom = 80;
const chewMs = 900;
/** How long a run takes from its first pellet to its last. */
const eatMs = 480;

/** An arcade corridor: a chomper eats its way to a trophy. */
export default function Maze(goal: GoalDesignProps) {
  const { title, showNumbers, shown, target, countdown, format, done, glow, glowColor } = goal;
  const id = useDrawingId('mz');
  const { from, to, count } = useRun(fillOf(goal));
  const chewing = useRiseFlag(count, chewMs);
  const score = { size: 8, room: scoreRoom };
  // All letters of this font are as wide as they are high.
  const widest = score.size * Math.max(format(shown).length, format(target).length);
  const taken = showNumbers ? Math.min(scoreRoom, widest) : 0;
  return (
    <DesignDrawing className={chewing ? 'gd-chewing' : ''} w={320} h={80} title={title} font="pressstart">
      <BloomGradient id={`${id}bloom`} color={glowColor} />
      <g data-glow-part="art">
        <rect x={3} y={30} width={314} height={46} rx={11} fill="#05060f" stroke="#2a45ff" strokeWidth={3} />
        <rect
          x={8.5}
          y={35.5}
          width={303}
          height={35}
          rx={7}
          fill="none"
          stroke="#1a2cc0"
          strokeWidth={1.5}
        />
      </g>
      <g fill="#ffd9b8">
        {pellets.map(x => {
          const eaten = x < to - 4;
          // In the order in which the chomper comes by; those that come back are there at once.
          const delay = eaten && x >= from ? Math.round(((x - from) / (to - from)) * eatMs) : 0;
          return (
            <rect
              key={x}
              className="gd-maze-pellet"
              x={x - 2}
              y={51}
              width={4}
              height={4}
              style={{ opacity: eaten ? 0 : 1, transitionDelay: `${delay}ms` }}
            />
          );
        })}
        {!done && <circle className="gd-maze-power" cx={283} cy={53} r={4.5} />}
      </g>
      <g className="gd-move" style={{ transform: `translateX(${to}px)` }}>
        <circle cy={53} r={20} fill={`url(#${id}bloom)`} opacity={0.8 * glow} />
        <g fill="#ffd23f" transform="translate(0 53)">
          <path className="gd-maze-upper" d="M-11 0A11 11 0 0 1 11 0Z" />
          <path className="gd-maze-lower" d="M-11 0A11 11 0 0 0 11 0Z" />
          <rect x={-3.5} y={-9.5} width={3} height={3} fill="#05060f" />
        </g>
      </g>
      <g className={done ? 'gd-maze-won' : undefined} transform="translate(294 43)">
        {trophy.map(({ color, d }) => (
          <path key={color} d={d} fill={color} />
        ))}
      </g>
      {showNumbers && (
        <g className="gd-outlined gd-maze-score" fill="#fff">
          <DesignNumber x={6} y={13} size={6} fill="#ff4d4d">
            {countdown ? 'LEFT' : '1UP'}
          </DesignNumber>
          <DesignNumber x={6} y={23} {...score}>
            {format(shown)}
          </DesignNumber>
          {!countdown && (
            <>
              <DesignNumber x={314} y={13} size={6} align="right" fill="#ff4d4d">
                GOAL
              </DesignNumber>
              <DesignNumber x={314} y={23} {...score} align="right">
                {format(target)}
              </DesignNumber>
            </>
          )}
        </g>
      )}
      <DesignTitle goal={goal} x={160} y={20} size={12} align="middle" room={296 - 2 * taken} />
    </DesignDrawing>
  );
}

/** Where the chomper came from and where it stands. Less than a tenth of a percent is no way to go. */
function useRun(fill: number): { from: number; to: number; count: number } {
  const x = 20 + (262 * Math.round(1000 * fill)) / 1000;
  const [run, setRun] = useState({ from: x, to: x, count: 0 });
  if (x !== run.to) setRun({ from: run.to, to: x, count: run.count + 1 });
  return run;
}

const sprite = `
GGGGGGGGGGGG
GWGGGGGGGGDG
GWGGGGGGGGDG
.GWGGGGGGGD.
..GGGGGGGD..
...GGGGGD...
....GGGD....
.....GD.....
.....GD.....
....GGGD....
...GGGGDD...
..GGGGGGDD..
..DDDDDDDD..`
  .split('\n')
  .slice(1);

const pixel = 1.4;
/** A little larger than a pixel, or seams would show between them. */
const square = 'h1.5v1.5h-1.5z';

const trophy = Object.entries({ G: '#ffd23f', D: '#c98a00', W: '#fff6c8' }).map(([letter, color]) => ({
  color,
  d: sprite
    .flatMap((row, y) =>
      [...row].map((each, x) => (each === letter ? `M${x * pixel} ${y * pixel}${square}` : '')),
    )
    .join(''),
}));
