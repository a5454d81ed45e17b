/*
 * Lists the places that use a file up to a given number, with a last line that counts the rest.
 */
import { translate } from '../../model/text/translate';
import './UsedByList.css';

interface UsedByListProps {
  /** One text for each place that uses the file. */
  uses: readonly string[];
  most?: number;
}

export function UsedByList({ uses, most = 6 }: UsedByListProps) {
  // Nine uses with `most` 6 leave 3; zero or less adds no line.
  const left = uses.length - most;
  return (
    <ul className="media-uses">
      {uses.slice(0, most).map((use, index) => (
        <li key={index} dir="auto">
          {use}
        </li>
      ))}
      {left > 0 && <li className="dim">{translate('ועוד {0}', left)}</li>}
    </ul>
  );
}
