import './NameLine.css';

interface NameLineProps {
  name: string;
  className?: string;
}

/**
 * A viewer's name in one line, as wide as it needs and as its place allows. Too long, it loses its end, whichever way
 * it is written, and keeps its shadow and glow all round.
 */
export const NameLine = ({ name, className = '' }: NameLineProps) => (
  <bdi className={`tx-name ${className}`}>{name}</bdi>
);
