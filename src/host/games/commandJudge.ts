import { chatCommandsOf } from '@/core/model/chat/chatCommands';
import { matchCommand } from '@/core/model/chat/chatRules';
import type { RunningGame } from '@/core/model/games/runGame';
import type { DataKeeper } from '../contract';

/**
 * Who may hear a chat message. Games that take any message for a guess are spared the commands of everything else:
 * nobody should lose a life for spinning the wheel.
 */
export function judgeCommands(games: () => RunningGame[], data: DataKeeper) {
  return (message: string): ((listener: RunningGame) => boolean) => {
    const isCommand = (command: string) => matchCommand(message, command) !== null;
    // The lists may be long, so they are only looked through when some game guesses, and once for all that do.
    let obeying: RunningGame[] | null = null;
    let isTaken = false;
    return listener => {
      if (!listener.engine.guesses) return true;
      if (!obeying) {
        obeying = games().filter(game => game.commands().some(isCommand));
        isTaken = chatCommandsOf(data.current).some(isCommand);
      }
      return !isTaken && obeying.every(game => game === listener);
    };
  };
}
