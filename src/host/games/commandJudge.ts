import { chatCommandsOf } from '@/core/model/chatCommands';
import { matchCommand } from '@/core/model/chatRules';
import type { RunningGame } from '@/core/model/games/runGame';
import type { DataKeeper } from '../contract';

/**
 * Who may hear a chat message. Games that take any message for a guess are spared the commands of everything else:
 * nobody should lose a life for spinning the wheel.
 */
export function judgeCommands(games: () => RunningGame[], data: DataKeeper) {
  return (message: string, listener: RunningGame): boolean => {
    if (!listener.engine.guesses) return true;
    const isCommand = (command: string) => matchCommand(message, command) !== null;
    for (const game of games()) {
      if (game !== listener && game.commands().some(isCommand)) return false;
    }
    return !chatCommandsOf(data.current).some(isCommand);
  };
}
