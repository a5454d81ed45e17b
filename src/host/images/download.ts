import { Agent, get } from 'node:https';
import { isIP } from 'node:net';
import { isPublicAddress, lookupPublic } from './publicAddress';

const pictureLimits = { longestMs: 10_000, mostBytes: 8 * 1024 * 1024 };
const mostRedirects = 4;

const agent = new Agent({ keepAlive: true, maxSockets: 8, maxTotalSockets: 24, lookup: lookupPublic });

/** The address to ask, or null when nothing may be asked there. */
export function pictureAddress(text: string, base?: string): URL | null {
  let url: URL;
  try {
    url = new URL(text, base);
  } catch {
    return null;
  }
  // Servers of pictures answer both, and old records still carry the plain form.
  if (url.protocol === 'http:') url.protocol = 'https:';
  if (url.protocol !== 'https:' || url.port || url.username || url.password) return null;
  const host = url.hostname.replace(/^\[|\]$/g, '');
  return isIP(host) && !isPublicAddress(host) ? null : url;
}

/** The bytes at an address, or null when they don't come in time, are too many or lie where nobody may ask. */
export async function download(
  address: string,
  request: typeof get = get,
  { longestMs, mostBytes } = pictureLimits,
): Promise<Buffer | null> {
  const giveUp = AbortSignal.timeout(longestMs);
  let url = pictureAddress(address);
  for (let redirects = 0; url && redirects <= mostRedirects; redirects++) {
    const answer = await ask(url, giveUp, request, mostBytes);
    if (answer === null || Buffer.isBuffer(answer)) return answer;
    url = pictureAddress(answer.movedTo, url.href);
  }
  return null;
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
    }).on('error', fail);
  });
}
