import { Agent, get } from 'node:https';
import { followRedirects, lookupCertified } from './publicAddress';

const pictureLimits = { longestMs: 10_000, mostBytes: 8 * 1024 * 1024 };

const agent = new Agent({ keepAlive: true, maxSockets: 8, maxTotalSockets: 24, lookup: lookupCertified });

/** The bytes at an address, or null when they don't come in time, are too many or lie where nobody may ask. */
export function download(
  address: string,
  request: typeof get = get,
  { longestMs, mostBytes } = pictureLimits,
): Promise<Buffer | null> {
  const giveUp = AbortSignal.timeout(longestMs);
  return followRedirects(address, url => ask(url, giveUp, request, mostBytes));
}

function ask(
  url: URL,
  signal: AbortSignal,
  request: typeof get,
  mostBytes: number,
): Promise<Buffer | { movedTo: string } | null> {
  return new Promise(resolve => {
    const fail = () => resolve(null);
    request(url, { agent, signal, headers: { accept: 'image/*, */*;q=0.8' } }, response => {
      const { statusCode = 0, headers } = response;
      if (statusCode >= 300 && statusCode < 400 && headers.location) {
        response.destroy();
        return resolve({ movedTo: headers.location });
      }
      if (statusCode !== 200 || Number(headers['content-length'] ?? 0) > mostBytes) {
        response.destroy();
        return fail();
      }
      const chunks: Buffer[] = [];
      let size = 0;
      response.on('data', (chunk: Buffer) => {
        size += chunk.length;
        chunks.push(chunk);
        if (size > mostBytes) {
          response.destroy();
          fail();
        }
      });
      response.on('end', () => resolve(Buffer.concat(chunks)));
      response.on('error', fail);
      response.on('close', fail);
    })
      .on('error', fail)
      // A server that changes to another protocol gives no answer, and no error either.
      .on('close', fail);
  });
}
