import type { HostContext } from '../contract';
import { loadEngines } from './engines';
import { playGames } from './playGames';

const broken = new Map<string, unknown>();
const engines = await loadEngines((kind, error) => broken.set(kind, error));

/** Every game that the host plays; what a game is, `core/model/games/gameEngine` tells. */
export default function games(context: HostContext) {
  for (const [kind, error] of broken) context.log.error(`"${kind}" could not be loaded`, error);
  playGames(context, engines);
}
