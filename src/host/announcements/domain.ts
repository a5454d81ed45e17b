import { z } from 'zod';
import { matchCommand } from '@/core/model/chat/chatRules';
import { widgetKindInfo } from '@/core/model/widgets/widgetKinds';
import { type AnnounceCall, announceSlots, storedSlot } from '@/widgets/announcements/rules';
import type { HostContext } from '../contract';
import { answerShown, isSeen } from '../play/seen';

const pauseMs = 20_000;
/** Longer than any message stays on screen. */
const keptMs = 3 * 60_000;

const callShape = z.object({ widgetId: z.string(), slot: z.number() });

/** Calls messages of the streamer onto the screen: for viewers who write their commands, and from the dashboard. */
export default function announcements(context: HostContext) {
  const { road, routes, data, live, services, chatCommands, clock, refuse } = context;
  let calls: Readonly<Record<string, AnnounceCall>> = {};
  const part = live.part('games', () => ({ feeds: { announcements: { calls } } }));

  function show(widgetId: string, slot: number): void {
    const call = { slot, at: clock.now() };
    calls = { ...calls, [widgetId]: call };
    part.changed('now');
    // As long as it stands there, no demo of the widget shows anything.
    clock.after(keptMs, () => {
      if (calls[widgetId] !== call) return;
      calls = Object.fromEntries(Object.entries(calls).filter(([id]) => id !== widgetId));
      part.changed();
    });
  }

  /** The messages with a command, in the widgets that viewers can see. */
  const callable = () =>
    (services.find('pages')?.widgets('announcements') ?? []).flatMap(({ id, settings }) =>
      announceSlots(settings)
        .filter(({ command }) => command)
        .map(({ slot, command }) => ({ id, slot, command })),
    );

  road.join('games', 'whole', ({ event, outcome, limits }) => {
    if (event.type !== 'chat') return;
    const called = new Set<string>();
    for (const { id, slot, command } of callable()) {
      // Where two messages of a widget have one command, the first is shown.
      if (called.has(id) || !matchCommand(event.text, command)) continue;
      called.add(id);
      if (!limits.pass({ [`announcement ${id} ${slot}`]: pauseMs })) continue;
      show(id, slot);
      const { name } = widgetKindInfo().announcements;
      if (!outcome.games.includes(name)) outcome.games.push(name);
    }
  });
  chatCommands.add(() => callable().map(({ command }) => command));

  const notStored = () => refuse('ההודעה עוד לא נשמרה. שמור אותה ונסה שוב.');
  routes.post('/api/games/feeds/show', { body: callShape, refused: notStored }, ({ body }) => {
    const { widgetId, slot } = body;
    if (!storedSlot(data.current, widgetId, slot)) return notStored();
    show(widgetId, slot);
    const pages = services.find('pages')!;
    return answerShown(
      context,
      isSeen(pages, 'announcements', ({ id }) => id === widgetId),
    );
  });
}
