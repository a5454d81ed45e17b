import './FittedName.css';
import { useFittedText } from './useFittedText';
import { WholeName } from './WholeName';

interface FittedNameProps {
  name: string;
  /** Gives its place a size, and its letters one that is multiplied by `--fit`. */
  className: string;
}

/** The name that a card is about: as large as its place allows, and never cut. */
export function FittedName({ name, className }: FittedNameProps) {
  const place = useFittedText<HTMLDivElement>();
  return (
    <div ref={place} className={`mo-place ${className}`}>
      <WholeName name={name} />
    </div>
  );
}
