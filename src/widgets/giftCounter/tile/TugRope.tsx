/*
 * Draws a rope whose knot shifts with the balance: 1 moves its carrier left by its full width, 0
 * leaves it in place and -1 moves it right.
 */
import { hitParity } from '../rules';
import './tug.css';

interface TugRopeProps {
  /** From 1, where the left side has won, to -1. */
  balance: number;
  hits: number;
}

export const TugRope = ({ balance, hits }: TugRopeProps) => (
  <span className="gc-rope" data-glow-part="bar">
    <i className="gc-rope-line" data-hit={hitParity(hits)} />
    <i className="gc-rope-middle" />
    <span className="gc-rope-way" style={{ transform: `translateX(${-100 * balance}%)` }}>
      <i className="gc-knot" />
    </span>
  </span>
);
