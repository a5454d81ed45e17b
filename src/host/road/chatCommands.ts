import { chatCommandsOf } from '@/core/model/chat/chatCommands';
import type { ChatCommands, DataKeeper, Log } from '../contract';

export function gatherCommands(data: DataKeeper, log: Log): ChatCommands {
  const readers: (() => readonly string[])[] = [];
  return {
    add(read) {
      readers.push(read);
    },
    read() {
      const commands = chatCommandsOf(data.current);
      for (const read of readers) {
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
