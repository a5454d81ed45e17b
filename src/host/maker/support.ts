/*
 * Sends three routes through one `forward`, which adds who is asking and turns a missing service,
 * a failed connection and a 429 into an `error`. With any other status the service's own answer
 * goes to the page unchanged.
 */
import { randomBytes } from 'node:crypto';
import { ticketFormSchema, ticketReplySchema } from '@/core/model/service/supportTicket';
import { appVersion } from '@/core/model/service/version';
import type { HostContext } from '../contract';
import type { MakerService } from './service';

/** Carries the streamer's requests to the maker, and the answers back. The pages have a text for each `error`. */
export function addSupport({ routes, store }: HostContext, service: MakerService | null): void {
  const failed = (error: string) => ({ ok: false, error });

  /** What the service knows this copy by. */
  const device = store.section('device', { version: 1, initial: () => randomBytes(32).toString('hex') });

  async function forward(path: string, content?: object) {
    if (!service) return failed('not-configured');
    // The first id is random; setting it hands it to the store before the service learns of it.
    device.set(device.get());
    const sender = { device: device.get(), version: appVersion };
    // Spread last, so the content can't replace the sender. Without content there is no body, and
    // the request stays a GET.
    const body = content && { ...content, ...sender };
    const found = await service.ask(`/support/tickets${path}?device=${sender.device}`, body);
    if (!found) return failed('offline');
    return found.status === 429 ? failed('rate-limited') : found.answer;
  }

  const refused = () => failed('bad-request');

  routes.get('/api/support/tickets', () => forward(''));
  routes.post('/api/support/tickets', { body: ticketFormSchema, refused }, ({ body }) => forward('', body));
  // Encoded, an id such as "a/b" becomes "a%2Fb" and can't lead to another path of the service.
  routes.post('/api/support/tickets/:id/reply', { body: ticketReplySchema, refused }, ({ params, body }) =>
    forward(`/${encodeURIComponent(params.id!)}/reply`, body),
  );
}
