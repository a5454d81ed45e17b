/*
 * Draws a safe with a ring of ticks around a round door, and gold behind that door. The fill share
 * lights the ticks and turns the dial, while reaching the goal or a level opens the door. The
 * body, the ticks and the gold are the main drawing, and the door is a layer over it with the same
 * 200 by 220 coordinates, so it can move apart from them. The open state is held in useOpenDoor,
 * which outlasts the celebration by a set time.
 */
import { useEffect, useState } from 'react';
import { useDrawingId } from '@/overlay/meters/useDrawingId';
import { BloomGradient } from './kit/BloomGradient';
import { ColorStops } from './kit/ColorStops';
import { DesignArt } from './kit/DesignArt';
import { DesignNumber, DesignTitle } from './kit/DesignText';
import { fillOf, type GoalDesignProps, goalNumbersText, lightOf } from './kit/goalDesignProps';
import './Vault.css';

/**
 * Counted from the moment the celebration ends, not from when the door opened.
 */
const closesAfterMs = 3600;

/**
 * The middle of each coin, painted in this order, so a later one covers an earlier one where they
 * overlap. The x values serve as React keys and must differ.
 */
const coins = [
  [86, 100],
  [104, 108],
  [116, 96],
  [94, 84],
  [110, 82],
] as const;

/** A safe whose dial turns as the goal comes nearer, and which opens on gold. */
export default function Vault(goal: GoalDesignProps) {
  const { title, showNumbers, done, levelUp, color, glow, glowColor } = goal;
  const id = useDrawingId('va');
  // Besides the ticks this sets the dial, which makes one and a half turns on the whole way: 540
  // degrees at 1, 270 at 0.5.
  const fill = fillOf(goal);
  // While the goal stays done the door stays open. A level reached on the way opens it only for a
  // while.
  const open = useOpenDoor(done || levelUp);
  return (
    <DesignArt
      w={200}
      h={220}
      title={title}
      font="russo"
      over={<Door id={id} turned={540 * fill} open={open} />}
    >
      <defs>
        <BloomGradient id={`${id}bloom`} color={glowColor} />
        <linearGradient id={`${id}plate`} x2="0" y2="1">
          <ColorStops colors={['#3a404b', '#1b1f26']} />
        </linearGradient>
        <radialGradient id={`${id}gold`}>
          <ColorStops colors={['#fff2b0', '#ffc94a', '#7a4d00']} />
        </radialGradient>
      </defs>
      <circle
        className="gd-fade"
        cx={100}
        cy={92}
        r={96}
        fill={`url(#${id}bloom)`}
        style={{ opacity: glow * (0.25 + 0.5 * fill) }}
      />
      <g data-glow-part="art">
        <rect
          x={8}
          y={4}
          width={184}
          height={212}
          rx={20}
          fill={`url(#${id}plate)`}
          stroke="#555c69"
          strokeWidth={2}
        />
        <g fill="#8a919e">
          <circle cx={20} cy={16} r={3.2} />
          <circle cx={180} cy={16} r={3.2} />
          <circle cx={20} cy={204} r={3.2} />
          <circle cx={180} cy={204} r={3.2} />
        </g>
      </g>
      {Array.from({ length: 48 }, (_, i) => {
        // Drawn at the top and turned about the centre of the door. 48 steps of 7.5 degrees make
        // the full circle, so the first stands at the top and number 12 at the right. The faint
        // and the coloured tick share the shape, and only the opacity of the coloured one follows
        // the fill.
        const tick = { x: 98, y: 8, width: 4, height: 11, rx: 1.5, transform: `rotate(${7.5 * i} 100 92)` };
        return (
          <g key={i}>
            <rect {...tick} fill="#fff" fillOpacity={0.1} />
            <rect className="gd-fade" {...tick} fill={color} style={{ opacity: lightOf(fill, 48, i) }} />
          </g>
        );
      })}
      <circle cx={100} cy={92} r={62} fill="#1a1205" />
      <circle cx={100} cy={92} r={50} fill={`url(#${id}gold)`} fillOpacity={0.9} />
      {coins.map(([x, y]) => (
        <ellipse key={x} cx={x} cy={y} rx={9} ry={4} fill="#ffdc6b" stroke="#a46e00" />
      ))}
      <DesignTitle goal={goal} x={100} y={188} size={12} align="middle" room={170} fill="#ffd76b" />
      {showNumbers && (
        <DesignNumber x={100} y={204} size={14} align="middle" room={140} fill="#fff">
          {goalNumbersText(goal)}
        </DesignNumber>
      )}
    </DesignArt>
  );
}

/** It stays open for a while after there was something to celebrate. */
function useOpenDoor(celebrating: boolean): boolean {
  // Starts open when the widget appears in the middle of a celebration.
  const [open, setOpen] = useState(celebrating);
  useEffect(() => {
    // Nothing is scheduled while the celebration lasts, so the door cannot close during it.
    if (celebrating) return setOpen(true);
    const timer = setTimeout(() => setOpen(false), closesAfterMs);
    // Drops the timer when a new celebration begins before the door has closed, or when the widget
    // goes away. Without this an old timer would clear the state during the new celebration.
    return () => clearTimeout(timer);
  }, [celebrating]);
  // The state is set in an effect, after the render. Taking the argument into account as well
  // opens the door in the very render in which the celebration starts.
  return open || celebrating;
}

interface DoorProps {
  id: string;
  /** How far the dial is turned, in degrees. */
  turned: number;
  /**
   * Becomes a data-open attribute that is present or absent, since React leaves out an attribute
   * that is undefined.
   */
  open: boolean;
}

/**
 * Defines its steel gradient in its own SVG and centres everything on 100, 92, the middle of the
 * gold in the main drawing. The eight bolts reach 70 from there, past the door's edge at 62 but
 * short of the ticks, which begin at 73.
 */
const Door = ({ id, turned, open }: DoorProps) => (
  <div className="gd-layer gd-whole gd-vault-front" data-open={open ? '' : undefined} aria-hidden="true">
    <svg className="gd-drawing gd-vault-door" viewBox="0 0 200 220">
      <radialGradient id={`${id}steel`} cx="38%" cy="32%">
        <ColorStops colors={['#d7dbe2', ['#8a919e', 55], '#4a505b']} />
      </radialGradient>
      <circle cx={100} cy={92} r={62} fill={`url(#${id}steel)`} stroke="#2a2f38" strokeWidth={3} />
      <circle cx={100} cy={92} r={52} fill="none" stroke="#fff" strokeOpacity={0.12} strokeWidth={1.5} />
      {Array.from({ length: 8 }, (_, i) => (
        <g key={i} transform={`rotate(${45 * i} 100 92)`}>
          <rect className="gd-vault-bolt" x={96} y={22} width={8} height={16} rx={2} />
        </g>
      ))}
      <g className="gd-move gd-vault-dial" style={{ transform: `rotate(${turned}deg)` }}>
        <circle cx={100} cy={92} r={24} fill="#e3e7ee" stroke="#5b6372" strokeWidth={2} />
        {[0, 120, 240].map(angle => (
          <rect
            key={angle}
            x={97}
            y={52}
            width={6}
            height={30}
            rx={3}
            fill="#e3e7ee"
            stroke="#5b6372"
            transform={`rotate(${angle} 100 92)`}
          />
        ))}
        <circle cx={100} cy={92} r={9} fill="#9aa2b1" />
      </g>
    </svg>
  </div>
);
