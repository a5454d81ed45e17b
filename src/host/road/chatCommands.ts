/*
 * Gathers the commands of the setup and of every added reader; those of the setup are worked out
 * again only when `data.current` is another object.
 */
import { chatCommandsOf } from '@/core/model/chat/chatCommands';
import type { AppData } from '@/core/model/data/appData';
import type { ChatCommands, DataKeeper, Log } from '../contract';

export function gatherCommands(data: DataKeeper, log: Log): ChatCommands {
  const readers: (() => readonly string[])[] = [];
  // Asked for at every message, while the streamer changes the setup now and then.
  let from: AppData | null = null;
  let ofSetup: readonly string[] = [];
  return {
    add(read) {
      readers.push(read);
    },
    read() {
      if (from !== data.current) {
        from = data.current;
        ofSetup = chatCommandsOf(from);
      }
      // A copy, or each read would add the readers' commands to the remembered list.
      const commands = [...ofSetup];
      for (const read of readers) {
        // A reader that throws costs its own commands, not those of the others.
        try {
          commands.push(...read());
        } catch (error) {
          log.error('Some chat commands are not known', error);
        }
      }
      return commands;
    },
  };
}
