/*
 * Draws one text of the card with its colour, size, effect and light. The outer element carries
 * the look as custom properties and is the one that useFittedText works on; the inner one carries
 * the effect and is keyed by the text. Gradient effects and gold wrap the words in
 * GradientLetters, and children follow the words outside that wrapper.
 */
import type { CSSProperties, ReactNode } from 'react';
import { unitSize } from '@/core/model/text/format';
import { withSeams } from '@/core/model/text/longWords';
import { GradientLetters } from '@/overlay/looks/GradientLetters';
import { SplitLetters } from '@/overlay/text/SplitLetters';
import { useFittedText } from '@/overlay/text/useFittedText';
import type { LineLook } from './settings';
import { topGiftGoldLines } from './themes';

interface TopGiftLineProps {
  line: 'title' | 'username' | 'counter';
  text: string;
  look: LineLook;
  preset: string;
  /** What follows the text. */
  children?: ReactNode;
}

/** A line of the card: as large as the streamer made it, or as its place allows. */
export function TopGiftLine({ line, text, look, preset, children }: TopGiftLineProps) {
  const { color, size, offset, effect, wave, glow } = look;
  const place = useFittedText<HTMLDivElement>();
  // A colour of the streamer's own rules out gold, and a design without an entry in the table has
  // no gold lines. An effect other than none keeps its own look, as data-gold is then left off.
  const isGold = !look.ownColor && topGiftGoldLines[preset]?.includes(line);
  const isGradient = effect === 'rainbow' || effect === 'aurora' || isGold;
  // A counter reads from left to right even on a right-to-left page, so ×1,200 keeps its sign in
  // front.
  const words = wave ? (
    <SplitLetters runs={[{ text, bold: false, color: null }]} className="tg-letter" />
  ) : (
    <bdi className="mo-name" dir={line === 'counter' ? 'ltr' : undefined}>
      {withSeams(text)}
    </bdi>
  );
  const classes = `tg-text tg-fx-${effect}`;
  return (
    <div
      ref={place}
      className={`tg-line tg-${line}`}
      data-own={look.ownColor ? '' : undefined}
      style={
        {
          '--tg-ink': color,
          '--tg-font': unitSize(size),
          ...(glow && { '--tg-light': light(glow), '--letters-shade': lightAround(glow) }),
          ...(offset && { transform: `translateY(${unitSize(offset)})` }),
        } as CSSProperties
      }
    >
      {/* Another text begins its effect anew. */}
      <div key={text} className={classes} data-wave={wave ?? undefined}>
        {isGradient ? (
          <GradientLetters className="tg-letters" data-gold={isGold && effect === 'none' ? '' : undefined}>
            {words}
          </GradientLetters>
        ) : (
          words
        )}
        {children}
      </div>
    </div>
  );
}

/**
 * How far the three layers of light spread, in frame units. Shadows use them as they are, the
 * filter at half: 2, 5 and 9.
 */
const reaches = [4, 10, 18];

const light = (color: string): string => reaches.map(reach => `0 0 ${unitSize(reach)} ${color}`).join(', ');

/** Letters with a gradient are see-through, and a shadow would lie over them. */
const lightAround = (color: string): string =>
  reaches.map(reach => `drop-shadow(0 0 ${unitSize(reach / 2)} ${color})`).join(' ');
