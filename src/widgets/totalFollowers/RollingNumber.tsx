import type { CSSProperties } from 'react';
import { formatNumber } from '@/core/model/text/numbers';
import './RollingNumber.css';

interface RollNumberProps {
  value: number;
  /** How much later each digit rolls than the one to its right, in milliseconds. */
  stagger?: number;
  /** The digits run a little too far and come back. */
  bouncy?: boolean;
}

const rollDigits = Array.from('0123456789');

/** A number whose digits roll to their new places, as in an odometer. */
export function RollingNumber({ value, stagger = 0, bouncy = false }: RollNumberProps) {
  const text = formatNumber(value);
  // Counted from the right: the units stay the units when the number gets a digit more.
  const signs = Array.from(text).map((sign, index) => ({ sign, place: text.length - index }));
  return (
    <span className="xf-roll" dir="ltr" role="img" aria-label={text} data-bouncy={bouncy ? '' : undefined}>
      {signs.map(({ sign, place }) =>
        /\d/.test(sign) ? (
          <span key={place} className="xf-digit">
            <span
              className="xf-strip"
              style={
                {
                  transform: `translateY(${-10 * Number(sign)}%)`,
                  transitionDelay: `${(place - 1) * stagger}ms`,
                } as CSSProperties
              }
            >
              {rollDigits.map(digit => (
                <span key={digit}>{digit}</span>
              ))}
            </span>
          </span>
        ) : (
          <span key={place}>{sign}</span>
        ),
      )}
    </span>
  );
}
