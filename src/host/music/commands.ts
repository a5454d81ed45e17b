/*
 * Reads a music command out of a chat message and decides whether its writer may order music. The
 * two are independent: the caller first finds the command and then asks for permission, and who
 * may skip or remove a certain song is not settled here.
 */
import { musicChatCommands } from '@/core/model/chat/chatCommands';
import { matchCommand, matchExactCommand } from '@/core/model/chat/chatRules';
import type { MusicConfig } from '@/core/model/data/appData';
import type { LiveUser } from '@/core/model/events/events';

type Command = keyof MusicConfig['commands'];

export function readCommand(
  text: string,
  { enabled, commands }: MusicConfig,
): { name: Command; params: string } | null {
  if (!enabled) return null;
  for (const [key, forms] of Object.entries(musicChatCommands)) {
    const name = key as Command;
    if (!commands[name]) continue;
    // "Stop! I love it" empties no queue.
    const match = name === 'stop' || name === 'remove' ? matchExactCommand : matchCommand;
    for (const form of forms) {
      const found = match(text, form);
      if (found) return { name, params: found.params.trim() };
    }
  }
  return null;
}

/** Whether a viewer may order music. `isListed` knows the chosen viewers. */
export const mayOrder = (
  { roles, teamMin, users }: MusicConfig,
  user: LiveUser,
  isListed: (users: string) => boolean,
): boolean =>
  user.moderator === true ||
  roles.some(role => {
    switch (role) {
      case 'followers':
        return user.follower === true;
      case 'subscribers':
        return user.subscriber === true;
      // Moderators have passed before the roles are looked at, so this role opens nothing to
      // anybody else.
      case 'moderators':
        return false;
      case 'team':
        // Without a known level a viewer counts as level 0.
        return (user.teamLevel ?? 0) >= teamMin;
      case 'users':
        return isListed(users);
      // Any other role lets everybody in.
      default:
        return true;
    }
  });
