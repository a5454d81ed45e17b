/*
 * Holds at most one pinned message in a stored section, which the live games part reads directly.
 * The routes, the moderators' commands, the removal of a comment and the end of the time all go
 * through one function that stores the change, announces it and sets the timer anew.
 */
import { z } from 'zod';
import { type ChatPin, longestPin, pinnedForMs } from '@/core/model/chat/chatPin';
import { matchExactCommand } from '@/core/model/chat/chatRules';
import { cutText } from '@/core/model/text/textDirection';
import { widgetKindInfo } from '@/core/model/widgets/widgetKinds';
import type { Comment } from '../connection/room';
import type { HostContext } from '../contract';

const pinCommand = '!pin';
const unpinCommand = '!unpin';

/** The message that is pinned to the chat: by the streamer in the dashboard, or by a moderator who writes "!pin …". */
export default function chatPin(context: HostContext) {
  const { routes, road, store, live, chatCommands, services, clock, refuse } = context;
  const section = store.section<{ pin: ChatPin | null; comment?: Comment }>('chatPin', {
    version: 1,
    initial: () => ({ pin: null }),
  });
  const part = live.part('games', () => ({ feeds: { chatPin: { pin: section.get().pin } } }));
  let cancelEnd = () => {};

  // The old timer must go first, or it would take down the newer message. The section is replaced
  // whole, so a pin from the dashboard doesn't inherit the comment of an earlier one.
  function show(pin: ChatPin | null, comment?: Comment): void {
    cancelEnd();
    section.set({ pin, ...(comment && { comment }) });
    part.changed();
    endInTime();
  }

  function endInTime(): void {
    const { pin } = section.get();
    // A computer whose clock was set back would keep the message for longer than anybody wants it.
    if (pin) cancelEnd = clock.after(Math.min(pinnedForMs, pin.until - clock.now()), () => show(null));
  }

  /** False where there is nothing to read. */
  function pin(text: string, name: string, comment?: Comment): boolean {
    const shown = cutText(text.trim(), longestPin);
    if (shown) show({ text: shown, user: { name }, until: clock.now() + pinnedForMs }, comment);
    return shown !== '';
  }

  // The timer lives in memory alone, so a pin found in the store at the start needs a new one for
  // the rest of its time.
  endInTime();

  routes.post('/api/games/feeds/pin', { body: z.object({ text: z.string() }) }, ({ body }) =>
    pin(body.text, live.read('stats').streamer?.name ?? '') ? { ok: true } : refuse('הפעולה נכשלה. נסה שוב.'),
  );
  routes.post('/api/games/feeds/unpin', () => {
    show(null);
    return { ok: true };
  });

  road.join('games', 'whole', ({ event, outcome }) => {
    if (event.type !== 'chat' || !event.user.moderator) return;
    // Null for anything but the command. A bare "!pin" gives empty text, so it changes nothing,
    // leaves the present pin standing and isn't noted in the outcome.
    const wanted = matchExactCommand(event.text, pinCommand);
    const isEnd = matchExactCommand(event.text, unpinCommand) !== null;
    if (isEnd) show(null);
    if (
      isEnd ||
      (wanted && pin(wanted.params, event.user.name, { user: { uid: event.user.uid }, text: event.text }))
    )
      outcome.games.push(widgetKindInfo().chat.name);
  });
  services.when('room', room =>
    room.onRemoved(isRemoved => {
      // Only a pin from the chat has a comment to compare, so the streamer's own stays whatever is
      // removed.
      const { comment } = section.get();
      if (comment && isRemoved(comment)) show(null);
    }),
  );
  chatCommands.add(() => [pinCommand, unpinCommand]);
}
