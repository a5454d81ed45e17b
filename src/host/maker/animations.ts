import { Readable } from 'node:stream';
import type { ReadableStream } from 'node:stream/web';
import { z } from 'zod';
import { type HostContext, RawAnswer } from '../contract';
import type { MakerService } from './service';

/** Animations of the maker's store: a look at them, and the way of one into the streamer's library. */
export function addAnimations(
  { routes, services, live, refuse }: HostContext,
  service: MakerService | null,
): void {
  const itemOf = (id: string | undefined) => live.read('cloud')?.config.store.find(item => item.id === id);

  routes.get('/api/cloud/preview/:id', async ({ params }) => {
    const item = itemOf(params.id);
    const file = item && (await service?.file(`/store/${encodeURIComponent(item.id)}/preview`));
    if (!file?.body) return new RawAnswer(null, {}, 404);
    const headers = {
      'content-type': file.type,
      'cache-control': 'max-age=3600',
      // Opened by itself it is a page of ours, whatever it turns out to be.
      'content-security-policy': 'sandbox',
    };
    return new RawAnswer(Readable.fromWeb(file.body as ReadableStream), headers);
  });

  /** What was fetched once: a second use takes the same file. */
  const fetched = new Map<string, string>();

  const notOffered = () => refuse('האנימציה הזו כבר לא בחנות.');
  const wantedShape = z.object({ item: z.string() });
  routes.post('/api/cloud/use', { body: wantedShape, refused: notOffered }, async ({ body }) => {
    const item = itemOf(body.item);
    const media = services.find('media');
    if (!item || !service || !media) return notOffered();
    const known = fetched.get(item.id);
    if (known && media.has(known)) return { ok: true, url: known };
    const file = await service.file(`/store/${encodeURIComponent(item.id)}/file`);
    if (!file?.body) return refuse('ההורדה נכשלה. נסה שוב.');
    const added = await media.add(Readable.fromWeb(file.body as ReadableStream), {
      // The library asks the ending what to expect, and then the content what it is.
      name: `${item.name}.${item.kind === 'image' ? 'png' : 'mp4'}`,
      folder: '',
    });
    if (typeof added === 'string') return refuse('ההורדה נכשלה. נסה שוב.');
    fetched.set(item.id, added.url);
    return { ok: true, url: added.url };
  });
}
