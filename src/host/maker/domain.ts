import { z } from 'zod';
import type { HostContext } from '../contract';
import { addAnimations } from './animations';
import { followConfiguration } from './cloud';
import { makerService } from './service';
import { addSupport } from './support';

const mostDone = 500;

const eventShape = z.object({
  id: z.string().regex(/^[a-z0-9-]{4,40}$/),
  k: z.enum(['seen', 'clicked', 'dismissed']),
});
const refused = () => ({ ok: false });

/**
 * What comes from the maker of the program: its configuration, messages to the streamers, answers to their requests,
 * and what the program sets off on all streams together. Where there is no service for it, the pages leave it out.
 */
export default function maker(context: HostContext) {
  const { routes, store, port } = context;
  const service = makerService(process.env, port);
  if (service) followConfiguration(context, service);
  addSupport(context, service);
  addAnimations(context, service);

  routes.get('/api/platform-activity', async () => {
    const found = await service?.ask('/activity');
    return { activity: found?.answer.activity ?? null };
  });

  /** What the streamer has closed doesn't come back with the next start, nor from the configuration. */
  const done = store.section<string[]>('messages', { version: 1, initial: () => [] });

  routes.get('/api/messages', async () => {
    const found = await service?.ask('/messages');
    return { messages: found?.answer.messages ?? [], done: done.get() };
  });

  routes.post('/api/messages/event', { body: eventShape, refused }, ({ body: { id, k } }) => {
    void service?.ask('/messages/event', { id, k });
    if (k !== 'seen' && !done.get().includes(id)) done.set([...done.get(), id].slice(-mostDone));
    return { ok: true };
  });
}
