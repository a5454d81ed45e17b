import type { ReactNode } from 'react';
import { TextInput } from '../forms/TextInput';
import { IconButton } from '../kit/controls/IconButton';
import { translate } from '../model/text/translate';
import './TeamEditRow.css';

interface EditedTeam {
  name: string;
  color: string;
}

interface TeamEditRowProps {
  team: EditedTeam;
  /** Counted from 0. */
  index: number;
  /** There are as few teams as there may be. */
  isNeeded: boolean;
  onChange: (change: Partial<EditedTeam>) => void;
  onRemove: () => void;
  /** What else belongs to the team. */
  children?: ReactNode;
}

export const leastTeams = 2;
const longestName = 30;

/** A team of a challenge's rules: its colour, its name and whatever else it has. */
export function TeamEditRow({ team, index, isNeeded, onChange, onRemove, children }: TeamEditRowProps) {
  const { name, color } = team;
  const called = teamLabel(team, index);
  return (
    <div className="team-edit">
      <input
        type="color"
        aria-label={translate('הצבע של {0}', called)}
        value={color}
        onChange={event => onChange({ color: event.target.value })}
      />
      <TextInput
        value={name}
        onChange={text => onChange({ name: text })}
        maxLength={longestName}
        placeholder={translate('שם הקבוצה')}
        label={translate('שם קבוצה {0}', index + 1)}
        error={name.trim() ? undefined : translate('לכל קבוצה צריך שם')}
      />
      {children}
      <IconButton
        size="sm"
        icon="trash"
        label={translate('מחק את {0}', called)}
        disabled={isNeeded}
        onClick={onRemove}
      />
    </div>
  );
}

/** What a team is called while it has no name. */
export const teamLabel = ({ name }: Pick<EditedTeam, 'name'>, index: number): string =>
  name.trim() ? name : translate('קבוצה {0}', index + 1);
