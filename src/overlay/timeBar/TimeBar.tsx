import { type CSSProperties, useState } from 'react';
import { useMotion, useStillAt } from '@/core/time/motion';
import { useTicker } from '@/core/time/useTicker';
import './TimeBar.css';

interface TimeBarProps {
  endsAt: number;
  totalMs: number;
  /** Whether time passes: not in samples, and not while the clock is paused. */
  runs: boolean;
  /** The moment that a bar shows which doesn't run; by default that at which it is drawn. */
  stillAt?: number;
  /** From empty to full, in place of running empty. */
  fills?: boolean;
  className?: string;
}

/** In so long a time a second moves a bar by less than anybody sees. */
const longMs = 300_000;

/**
 * The filling of a bar that follows a time; its colour and the track around it are the widget's. It is never drawn anew
 * while it runs, or once a second if it runs for long, and goes on while the page rests. Without an end it is full.
 */
export function TimeBar({ runs, stillAt, ...bar }: TimeBarProps) {
  const pictureAt = useStillAt();
  if (runs && pictureAt === null && bar.totalMs >= longMs) return <Creeping {...bar} />;
  // An animation takes its times along from where it began, so only another end begins another one.
  if (runs && pictureAt === null) return <Running key={`${bar.endsAt} ${bar.totalMs}`} {...bar} />;
  return <i className={`time-bar ${bar.className ?? ''}`} style={barStyle(bar, pictureAt ?? stillAt)} />;
}

type Bar = Omit<TimeBarProps, 'runs' | 'stillAt'>;

/** On a quiet stream it ticks: a smooth one would have the whole overlay drawn in every frame, message after message. */
const tickMs = 250;

function Running({ className = '', ...bar }: Bar) {
  const [{ style, ticks }] = useState(() => {
    const now = Date.now();
    return { style: barStyle(bar, now), ticks: Math.ceil((bar.endsAt - now) / tickMs) };
  });
  const rests = useMotion() === 'resting' && ticks > 1;
  const pace = rests ? { animationTimingFunction: `steps(${ticks})` } : undefined;
  return <i className={`time-bar ${className}`} data-run="" style={{ ...style, ...pace }} />;
}

/** An animation would have the whole overlay drawn in every frame, for hours. */
function Creeping({ className = '', ...bar }: Bar) {
  const now = useTicker(true, bar.endsAt);
  return <i className={`time-bar ${className}`} style={barStyle(bar, now)} />;
}

function barStyle({ endsAt, totalMs, fills = false }: Bar, now = Date.now()): CSSProperties {
  const isTimed = endsAt > 0 && totalMs > 0;
  const leftMs = isTimed ? Math.max(0, endsAt - now) : 0;
  const left = isTimed ? Math.min(1, leftMs / totalMs) : 1;
  return {
    '--tb-share': fills && isTimed ? 1 - left : left,
    '--tb-end': fills || !isTimed ? 1 : 0,
    '--tb-ms': `${leftMs}ms`,
  } as CSSProperties;
}
