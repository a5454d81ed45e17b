import { neededLetters } from './fitLine';
import { Line } from './TextLine';

interface NameLineProps {
  name: string;
  className?: string;
  /** In a ranking no name is smaller than the next one: a long one ends early instead. */
  even?: boolean;
}

/** Whoever reads fewer doesn't know who is meant. */
const leastLetters = 7;

/**
 * A viewer's name in one line, as `TextLine`. Its first letters keep their room, so in a row whatever else can shrink
 * does so before it.
 */
export const NameLine = ({ name, className = '', even }: NameLineProps) => (
  <Line
    as="bdi"
    text={name}
    className={`tx-name ${className}`}
    needed={neededLetters(name, leastLetters)}
    leastShare={even ? 1 : undefined}
  />
);
