import { Avatar } from '../kit/Avatar';
import { formatHe } from '../kit/formatHe';
import './PlaceList.css';

interface PlaceListProps {
  /** What is listed, for those who hear it. */
  label: string;
  /** The first one leads. */
  rows: readonly { key: string; name: string; avatar?: string; value: number }[];
  /** Stands for a name that is hidden. */
  nameless?: string;
}

/** Who leads in a game that is under way, with exact figures. */
export function PlaceList({ label, rows, nameless = '' }: PlaceListProps) {
  return (
    <ol className="place-list" aria-label={label}>
      {rows.map(({ key, name, avatar, value }, index) => (
        <li key={key}>
          <span className="place-number">{index + 1}</span>
          <Avatar src={avatar} name={name} size={28} />
          <span className="grow">
            <bdi className="cut">{name.trim() || nameless}</bdi>
          </span>
          <b className="tabular" dir="ltr">
            {formatHe(value)}
          </b>
        </li>
      ))}
    </ol>
  );
}
