import type { HostContext } from '../contract';

const mostDone = 500;

/**
 * The maker's messages to the streamers. There is no service that sends any; what the streamer has closed is
 * remembered all the same, so that a message of the configuration doesn't come back with the next start.
 */
export default function messages({ routes, store }: HostContext) {
  const done = store.section<string[]>('messages', { version: 1, initial: () => [] });

  routes.get('/api/messages', () => ({ messages: [], done: done.get() }));

  routes.post('/api/messages/event', ({ body }) => {
    const { id, k } = (body ?? {}) as { id?: unknown; k?: unknown };
    if (typeof id !== 'string' || !/^[a-z0-9-]{4,40}$/.test(id)) return { ok: false };
    const finished = k === 'clicked' || k === 'dismissed';
    if (finished && !done.get().includes(id)) done.set([...done.get(), id].slice(-mostDone));
    return { ok: true };
  });
}
