import { useState } from 'react';
import { drainStyle } from './drainStyle';
import './party.css';

interface DrainBarProps {
  endsAt: number;
  totalMs: number;
  /** Whether time passes: not in samples, and not while the clock is paused. */
  runs: boolean;
  /** The moment that a still sample shows. */
  stillAt?: number;
  className?: string;
}

/** The filling of a bar that runs empty until a time. */
export function DrainBar({ endsAt, totalMs, runs, stillAt, className = '' }: DrainBarProps) {
  // An animation takes its times along from where it began, so only another end begins another one.
  if (runs) return <Draining key={endsAt} {...{ endsAt, totalMs, className }} />;
  return <i className={`pk-drain ${className}`} style={drainStyle(endsAt, totalMs, stillAt)} />;
}

function Draining({ endsAt, totalMs, className }: Pick<DrainBarProps, 'endsAt' | 'totalMs' | 'className'>) {
  const [style] = useState(() => drainStyle(endsAt, totalMs));
  return <i className={`pk-drain ${className}`} data-run="" style={style} />;
}
