import type { TeamsConfig } from '../data/appData';
import { translate, translatedOnce } from '../text/translate';
import { teamCommand } from './teamCommands';

/** Those that a streamer adds to the first two, in this order. Gift battles give them the same names. */
export const newTeams = translatedOnce((): TeamsConfig['teams'] => [
  { name: translate('ירוקים'), command: teamCommand('!ירוק'), color: '#22c55e' },
  { name: translate('צהובים'), command: teamCommand('!צהוב'), color: '#facc15' },
  { name: translate('סגולים'), command: teamCommand('!סגול'), color: '#a855f7' },
]);
