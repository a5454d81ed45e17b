import { matchCommand } from '@/core/model/chat/chatRules';
import type { RunningGame } from '@/core/model/games/runGame';
import type { ChatCommands } from '../contract';

/**
 * Who may hear a chat message. A command that several games obey may belong to one of them for a moment. Games that take
 * any message for a guess are spared the commands of everything else: nobody should lose a life for spinning the wheel.
 */
export function judgeCommands(
  games: readonly RunningGame[],
  chatCommands: ChatCommands,
  tell: (kind: string) => (error: unknown) => void,
) {
  return (message: string): ((listener: RunningGame) => boolean) => {
    const isCommand = (command: string) => matchCommand(message, command) !== null;
    const obeys = (game: RunningGame) => {
      try {
        return game.commands().some(isCommand);
      } catch (error) {
        tell(game.kind)(error);
        return false;
      }
    };
    // The lists may be long, so they are only looked through when some game guesses, and once for all that do.
    let obeying: RunningGame[] | null = null;
    let isTaken = false;
    const first = games.find(game => game.engine.comesFirst && obeys(game));
    return listener => {
      if (!listener.engine.guesses) return !first || listener === first || !obeys(listener);
      if (!obeying) {
        obeying = games.filter(obeys);
        isTaken = obeying.length > 0 || chatCommands.read().some(isCommand);
      }
      // What it obeys itself is meant for it, whoever else does.
      return !isTaken || obeying.includes(listener);
    };
  };
}
