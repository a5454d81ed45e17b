import type { CSSProperties } from 'react';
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
    <span className="gc-rope-way" style={{ '--gc-balance': balance } as CSSProperties}>
      <i className="gc-knot" />
    </span>
  </span>
);
