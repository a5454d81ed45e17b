import { teamCommand } from '@/core/model/challenges/teamCommands';
import type { TeamsConfig } from '@/core/model/data/appData';
import { translate, translatedOnce } from '@/core/model/text/translate';

type Team = TeamsConfig['teams'][number];

const newTeamChoices = translatedOnce((): Team[] => [
  { name: translate('ירוקים'), command: teamCommand('!ירוק'), color: '#22c55e' },
  { name: translate('צהובים'), command: teamCommand('!צהוב'), color: '#facc15' },
  { name: translate('סגולים'), command: teamCommand('!סגול'), color: '#a855f7' },
]);

/** One that isn't there yet. */
export function newTeam(teams: readonly Team[]): Team {
  const number = teams.length + 1;
  return (
    newTeamChoices().find(({ name }) => teams.every(team => team.name !== name)) ?? {
      name: translate('קבוצה {0}', number),
      command: `!${number}`,
      color: '#22c55e',
    }
  );
}
