/*
 * Turns the winners' colours into confetti pieces and hands each one's flight to the style sheet
 * as custom properties.
 */
import { type CSSProperties, useMemo } from 'react';
import { unitSize } from '@/core/model/text/format';
import './boards.css';
import { type BurstPiece, burstPieces } from './rules';

/** For the winners: once, from both sides of the board. */
export function ConfettiBurst({ colors }: { colors: readonly string[] }) {
  // Callers may pass a new array on each render; the joined text changes only with the colours.
  // They must hold no comma, as they are split at it again.
  const key = colors.join();
  // Splitting an empty text would give one blank colour instead of none.
  const pieces = useMemo(() => burstPieces(key ? key.split(',') : []), [key]);
  return (
    <div className="bd-burst" dir="ltr" aria-hidden="true">
      {pieces.map((piece, index) => (
        <i key={index} data-shape={piece.shape} style={pieceStyle(piece)} />
      ))}
    </div>
  );
}

/**
 * Up is negative in CSS: a piece with `up` 90 rises to -90 and ends at -50, 40 units lower.
 */
const pieceStyle = ({ start, aside, up, turn, delay, lasts, color }: BurstPiece) =>
  ({
    '--x': unitSize(aside),
    '--y': unitSize(-up),
    '--end': unitSize(40 - up),
    '--turn': `${turn}deg`,
    insetInlineStart: `${start}%`,
    background: color,
    animationDelay: `${delay}s`,
    animationDuration: `${lasts}s`,
  }) as CSSProperties;
