/*
 * Proposes a team to add: the first ready-made one whose name isn't taken, or else one named and
 * commanded by its number, such as !5 after four teams.
 */
import { newTeams } from '@/core/model/challenges/newTeams';
import type { TeamsConfig } from '@/core/model/data/appData';
import { translate } from '@/core/model/text/translate';

type Team = TeamsConfig['teams'][number];

/** One that isn't there yet. */
export function newTeam(teams: readonly Team[]): Team {
  const number = teams.length + 1;
  return (
    newTeams().find(({ name }) => teams.every(team => team.name !== name)) ?? {
      name: translate('קבוצה {0}', number),
      command: `!${number}`,
      color: '#22c55e',
    }
  );
}
