/*
 * Draws the locket look: a ribbon with the words, and a golden heart with the face between its
 * case and two lids. One outline serves the case, its dark inside, the lids and the small hearts.
 * The rising hearts are mounted only with a serial, so the still sample has none.
 */
import { type CSSProperties, useId } from 'react';
import { useDelayPassed } from '@/overlay/time/useDelayPassed';
import type { SceneProps } from './sceneProps';
import './locket.css';

/**
 * Drawn for a box of 100 by 92, which each `viewBox` here repeats; a new outline has to fit it or
 * change them all.
 */
const heart =
  'M50 88C18 66 4 48 4 28 4 12 16 3 28 3c10 0 18 6 22 14C54 9 62 3 72 3c12 0 24 9 24 25 0 20-14 38-46 60z';
/**
 * Scales around the point 50, 45 instead of the corner, so the smaller heart stays centred. At
 * 0.88 the left edge moves from 4 to 9.52.
 */
const smaller = (scale: number) => `translate(50 45) scale(${scale}) translate(-50 -45)`;

/** A golden heart opens on the viewer's face. */
export function LocketScene({ serial, face, children }: SceneProps) {
  // Ids count for the whole document, so each locket needs its own gradient id. The lids, in other
  // `svg` elements, use the same gradient through it.
  const gold = useId();
  const fill = `url(#${gold})`;
  return (
    <>
      <div className="en-ribbon" data-glow-part="card" data-panel="own">
        {children}
      </div>
      <div className="en-locket" data-glow-part="art">
        <svg viewBox="0 0 100 92" aria-hidden="true">
          <linearGradient id={gold} x2="1" y2="1">
            <stop offset="0" stopColor="#fff3c4" />
            <stop offset="0.35" stopColor="#f2c14e" />
            <stop offset="0.7" stopColor="#b9791d" />
            <stop offset="1" stopColor="#ffe08a" />
          </linearGradient>
          <path d={heart} fill={fill} />
          <path d={heart} fill="#5a1230" transform={smaller(0.88)} />
        </svg>
        {face}
        {['left', 'right'].map(side => (
          <svg key={side} className="en-lid" data-side={side} viewBox="0 0 100 92" aria-hidden="true">
            <path d={heart} fill={fill} />
            <path d={heart} fill="none" stroke="#8a5410" strokeWidth="1.6" transform={smaller(0.84)} />
          </svg>
        ))}
      </div>
      {serial !== null && <RisingHearts />}
    </>
  );
}

/** They come out of the open locket. */
function RisingHearts() {
  // Draws nothing for the first 900 ms, so that the hearts come after the opening.
  if (!useDelayPassed(900)) return null;
  // The nine hearts spread evenly from -44% to 44%, with number 4 in the middle, and the waits
  // repeat after four: number 6 gets 22% and 240 ms.
  const style = (i: number) =>
    ({ '--across': `${(i - 4) * 11}%`, '--wait': `${120 * (i % 4)}ms` }) as CSSProperties;
  return (
    <div className="en-hearts" aria-hidden="true">
      {Array.from({ length: 9 }, (_, i) => (
        <span key={i} style={style(i)}>
          <svg viewBox="0 0 100 92">
            <path d={heart} fill="currentcolor" />
          </svg>
        </span>
      ))}
    </div>
  );
}
