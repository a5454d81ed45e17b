import { join } from 'node:path';
import { type HostContext, RawAnswer } from '../contract';
import { pictureCache } from './cache';
import { download } from './download';
import { pictureType } from './pictureType';

const trimEveryMs = 60 * 60 * 1000;
/** An address that gave nothing isn't asked again at once by each of a dozen pages. */
const restMs = 60_000;

/** Pictures from outside, handed on from our own address, where pages may also draw them on a canvas. */
export default function images({ routes, clock, folder, log }: HostContext) {
  const cache = pictureCache(join(folder, 'images'));
  const running = new Map<string, Promise<Buffer | null>>();
  const barren = new Map<string, number>();

  async function fetchPicture(address: string): Promise<Buffer | null> {
    const kept = await cache.read(address);
    if (kept) return kept;
    if ((barren.get(address) ?? 0) > clock.steady()) return null;
    const bytes = await download(address);
    if (bytes && pictureType(bytes)) {
      await cache.write(address, bytes);
      return bytes;
    }
    barren.set(address, clock.steady() + restMs);
    return null;
  }

  function picture(address: string): Promise<Buffer | null> {
    let fetching = running.get(address);
    if (!fetching) {
      fetching = fetchPicture(address).finally(() => running.delete(address));
      running.set(address, fetching);
    }
    return fetching;
  }

  routes.get('/api/img', async ({ query }) => {
    const bytes = query.u ? await picture(query.u) : null;
    const type = bytes && pictureType(bytes);
    if (!type) return new RawAnswer(null, { 'cache-control': 'no-store' }, 404);
    return new RawAnswer(bytes, { 'content-type': type, 'cache-control': 'private, max-age=604800' });
  });

  const tidy = () => {
    for (const [address, until] of barren) if (until <= clock.steady()) barren.delete(address);
    cache.trim().catch(error => log.warn('Old pictures could not be removed', error));
  };
  tidy();
  clock.every(trimEveryMs, tidy);
}
