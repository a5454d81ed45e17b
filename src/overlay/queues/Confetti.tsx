import { type CSSProperties, useMemo } from 'react';
import { unitSize } from '@/core/model/text/format';
import { type ConfettiPiece, confettiPieces } from './confettiPieces';
import './queues.css';

interface ConfettiProps {
  count?: number;
  colors: readonly string[];
  /** Another seed gives another burst. */
  seed?: number;
  spread?: number;
}

/** One burst from the upper middle of the enclosing box. Mount it anew, under a new key, to throw it again. */
export function Confetti({ count = 28, colors, seed = 1, spread = 1 }: ConfettiProps) {
  const pieces = useMemo(() => confettiPieces(count, colors, seed, spread), [count, colors, seed, spread]);
  return (
    <div className="mo-confetti" aria-hidden="true">
      {pieces.map((piece, index) => (
        <i key={index} style={pieceStyle(piece)} />
      ))}
    </div>
  );
}

const pieceStyle = (piece: ConfettiPiece) =>
  ({
    '--x': unitSize(piece.x),
    '--y': unitSize(piece.y),
    '--end': unitSize(piece.y + piece.fall),
    '--turn': `${piece.turn}deg`,
    inlineSize: unitSize(piece.width),
    blockSize: unitSize(piece.round ? piece.width : piece.height),
    background: piece.color,
    borderRadius: piece.round ? '50%' : unitSize(1),
    animationDelay: `${piece.delayMs}ms`,
  }) as CSSProperties;
