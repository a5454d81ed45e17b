import { type CSSProperties, useMemo } from 'react';
import { unitSize } from '@/core/model/text/format';
import { prefersReducedMotion } from '@/overlay/art/prefersReducedMotion';
import { confettiRain, type RainPiece } from './confettiRain';
import './party.css';

interface PartyConfettiProps {
  /** Names what is celebrated: another one throws another burst, the same one never does it again. */
  burst: string;
  colors: readonly string[];
}

/** One burst that falls over the card around it. */
export function PartyConfetti({ burst, colors }: PartyConfettiProps) {
  const pieces = useMemo(() => confettiRain(burst), [burst]);
  if (prefersReducedMotion()) return null;
  return (
    <div key={burst} className="pk-confetti" aria-hidden="true">
      {pieces.map((piece, index) => (
        <i key={index} style={pieceStyle(piece, colors[index % colors.length] ?? '#ffffff')} />
      ))}
    </div>
  );
}

const pieceStyle = ({ left, delay, duration, spin, drift, width, round }: RainPiece, color: string) =>
  ({
    '--spin': `${spin}deg`,
    '--drift': unitSize(drift),
    left: `${left}%`,
    width: unitSize(width),
    height: unitSize(round ? width : 1.8 * width),
    borderRadius: round ? '50%' : unitSize(1),
    background: color,
    animationDelay: `${delay}s`,
    animationDuration: `calc(${duration}s * var(--pk-slower, 1))`,
  }) as CSSProperties;
