import { translate } from '../model/text/translate';
import { teamLabel } from './TeamEditRow';

interface TeamSelectProps {
  className: string;
  teams: readonly { name: string }[];
  /** The place of the chosen one. */
  value: number;
  onChange: (place: number) => void;
}

/** Chooses one of a challenge's teams, for a gift or a key that gives it points. */
export const TeamSelect = ({ className, teams, value, onChange }: TeamSelectProps) => (
  <select
    className={`input ${className}`}
    aria-label={translate('קבוצה¦team')}
    value={value}
    onChange={event => onChange(Number(event.target.value))}
  >
    {teams.map((team, place) => (
      <option key={place} value={place}>
        {teamLabel(team, place)}
      </option>
    ))}
  </select>
);
