/*
 * Draws the burst over a goal: two rings, the hearts and strips from partyBits, and a badge with
 * the reached target. It keeps no time itself, so whoever renders it decides when it goes.
 */
import type { CSSProperties } from 'react';
import { unitSize } from '@/core/model/text/format';
import { catalogFontStack, useFontLoad } from '@/overlay/art';
import { type PartyBit, partyBits } from './partyBits';
import './GoalParty.css';

interface GoalPartyProps {
  reached: number;
  format: (value: number) => string;
}

/** Over a goal whose target has just been reached. */
export function GoalParty({ reached, format }: GoalPartyProps) {
  // Asks for the font that the badge below is set in.
  useFontLoad('russo');
  return (
    <div className="x-party" data-noglow="">
      <i className="x-party-ring" />
      <i className="x-party-ring" />
      {partyBits.map((bit, i) => (
        <i key={i} className={bit.heart ? 'x-party-heart' : 'x-party-strip'} style={flightOf(bit)}>
          {bit.heart && (
            <svg viewBox="0 0 24 22">
              <path d="M12 21C6 16 1 12 1 7C1 3 4 1 7 1C9 1 11 2 12 4C13 2 15 1 17 1C20 1 23 3 23 7C23 12 18 16 12 21Z" />
            </svg>
          )}
        </i>
      ))}
      <b className="x-party-badge" data-own-color="" style={{ fontFamily: catalogFontStack('russo') }}>
        <span data-own-color="">GOAL!</span> {format(reached)}
      </b>
    </div>
  );
}

/**
 * Hands a bit's flight to the style sheet as custom properties, which need the cast. The first bit
 * starts at once, turns by -150deg and heads for 69 across and -15 down.
 */
const flightOf = ({ x, y, turn, color, delayMs }: PartyBit) =>
  ({
    '--x': unitSize(x),
    '--y': unitSize(y),
    '--turn': `${turn}deg`,
    color,
    animationDelay: `${delayMs}ms`,
  }) as CSSProperties;
