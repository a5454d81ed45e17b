/*
 * Picks the team to add to a battle: the first of two ready-made teams whose translated name is
 * still free, or else a numbered one. With both names taken in a list of three, the number is 4.
 */
import type { GiftBattleConfig } from '@/core/model/data/appData';
import { translate, translatedOnce } from '@/core/model/text/translate';

type Team = GiftBattleConfig['teams'][number];

/**
 * Order matters, since the search takes the first free entry. Names are compared after
 * translation, so a ready-made team that was renamed becomes available again.
 */
const newTeamPool = translatedOnce((): Team[] => [
  { name: translate('ירוקים'), color: '#22c55e', gifts: ['Finger Heart'] },
  { name: translate('צהובים'), color: '#facc15', gifts: ['Ice Cream Cone'] },
]);

/** One that isn't there yet. */
export const newBattleTeam = (teams: readonly Team[]): Team =>
  newTeamPool().find(({ name }) => teams.every(team => team.name !== name)) ?? {
    name: translate('קבוצה {0}', teams.length + 1),
    color: '#a855f7',
    gifts: ['Rose'],
  };
