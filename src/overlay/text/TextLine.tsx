import { type ElementType, useLayoutEffect, useRef } from 'react';
import { firstStrongDirection } from '@/core/model/text/textDirection';
import { fitLine, type LineFit, neededLetters } from './fitLine';
import { useFitting } from './useFitting';
import './TextLine.css';

interface TextLineProps {
  text: string;
  className?: string;
  /** For numbers, and for words that say nothing without their end: the letters shrink, and none is left out. */
  whole?: boolean;
  /** So many letters at least are shown, and keep their room in a row: they rather get smaller. */
  keep?: number;
}

/**
 * A text in one line, as wide as it needs and as its place allows. Too long, its letters get a little smaller, and then
 * it ends early with three dots, whichever way it is written. Its shadow and glow are kept all round.
 */
export const TextLine = ({ text, className, whole, keep = 0 }: TextLineProps) => (
  <Line as="span" text={text} className={className} needed={whole ? text : neededLetters(text, keep)} />
);

interface LineProps {
  as: ElementType;
  text: string;
  className?: string;
  /** What is shown in any case, however much stands beside it. */
  needed: string;
  /** Of their size, that the letters keep before the text ends early. */
  leastShare?: number;
}

export function Line({ as: Element, text, className = '', needed, leastShare }: LineProps) {
  const place = useRef<HTMLElement>(null);
  const fit = useFitting(place, (element, before: LineFit | null) =>
    fitLine(element, text, { needed, leastShare }, before),
  );
  // biome-ignore lint/correctness/useExhaustiveDependencies: another size or font of the place is heard of
  useLayoutEffect(fit, [text, needed, className]);
  return (
    <Element
      ref={place}
      className={`tx-line ${className}`}
      dir={firstStrongDirection(text)}
      data-text={text}
      data-least={needed}
    >
      <span className="tx-letters">{text}</span>
    </Element>
  );
}
