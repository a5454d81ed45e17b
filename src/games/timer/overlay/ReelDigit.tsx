import { useLayoutEffect, useRef } from 'react';
import { prefersReducedMotion } from '@/overlay/art';

export interface ReelDigitProps {
  digit: number;
  /** Time was added, so it rolls upwards. */
  up: boolean;
  /** Whole turns beyond the way to the digit, for a new kick. */
  turns: number;
  /** In seconds, both for a way up. */
  spin: number;
  delay: number;
  /** Of the change that moves it. */
  kickId: number;
  /** The design fills its digits with a gradient, `--letters`. */
  metal: boolean;
}

/** The strip holds all digits three times, so that each can be left and reached both ways. It rests in the middle. */
const cells = Array.from({ length: 30 }, (_, cell) => cell % 10);
const downSeconds = 0.42;

const cellAt = (cell: number): string => `translateY(${(-100 * cell) / cells.length}%)`;

/** Between which cells a digit rolls. */
export function reelWay(from: number, to: number, up: boolean, turns: number): [start: number, end: number] {
  if (!up) return [10 + from, to < from ? 10 + to : to];
  if (turns > 0) return [from, to >= from ? 10 + to : 20 + to];
  return [10 + from, to > from ? 10 + to : 20 + to];
}

/** A digit of a counter that rolls from one to the next. */
export function ReelDigit({ digit, up, turns, spin, delay, kickId, metal }: ReelDigitProps) {
  const strip = useRef<HTMLSpanElement>(null);
  const last = useRef({ digit, kickId });
  const rolling = useRef<Animation>(undefined);

  // biome-ignore lint/correctness/useExhaustiveDependencies: how it rolls matters only when it begins to
  useLayoutEffect(() => {
    const before = last.current;
    last.current = { digit, kickId };
    const extra = up && kickId !== before.kickId ? turns : 0;
    if ((digit === before.digit && extra === 0) || prefersReducedMotion()) return;
    const way = reelWay(before.digit, digit, up, extra);
    rolling.current?.cancel();
    rolling.current = strip.current?.animate(
      way.map(cell => ({ transform: cellAt(cell) })),
      {
        duration: 1000 * (up ? spin : downSeconds),
        delay: up ? 1000 * delay : 0,
        fill: 'backwards',
        easing: 'cubic-bezier(.16,.84,.24,1)',
      },
    );
  }, [digit, kickId]);

  return (
    <span className="tm-reel">
      <span ref={strip} className="tm-strip" style={{ transform: cellAt(10 + digit) }}>
        {cells.map((shown, cell) => (
          <span key={cell} className="tm-cell" data-letters={metal ? '' : undefined}>
            {shown}
          </span>
        ))}
      </span>
    </span>
  );
}
