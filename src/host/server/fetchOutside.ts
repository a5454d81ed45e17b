import { request as overHttp } from 'node:http';
import { request as overHttps } from 'node:https';
import { Readable } from 'node:stream';
import { leadsHome, lookupCertified, lookupPublic } from '../images/publicAddress';
import { isOwnAddress } from './callers';

const mostRedirects = 4;

interface Request {
  method?: string;
  headers?: Readonly<Record<string, string>>;
  body?: string;
  signal: AbortSignal;
}

/**
 * As `fetch`, which would follow a server anywhere: one out in the internet could send requests to what only the
 * streamer's own programs can reach, and any of them back to ourselves. Where an answer leads there, it is the last one.
 * A name out in the internet that stands for an address at home isn't asked at all.
 */
export async function fetchOutside(
  address: URL,
  port: number,
  { signal, ...first }: Request,
): Promise<Response> {
  let url = address;
  let request: Request = { ...first, signal };
  for (let redirects = 0; ; redirects++) {
    const answer = await ask(url, request);
    const next = movedTo(answer, url);
    const mayFollow = next && leadsHome(next.href) === leadsHome(address.href) && !isOwnAddress(next, port);
    if (!mayFollow || redirects === mostRedirects) return answer;
    await answer.body?.cancel();
    // Only these two ask for the same request once more.
    if (![307, 308].includes(answer.status)) request = { signal };
    url = next;
  }
}

/** `fetch` can't be told how to find out what a name stands for, and to look first would let it change its mind. */
function ask(url: URL, { method = 'GET', headers, body, signal }: Request): Promise<Response> {
  const [send, lookupOutside] =
    url.protocol === 'https:' ? [overHttps, lookupCertified] : [overHttp, lookupPublic];
  const lookup = leadsHome(url.href) ? undefined : lookupOutside;
  return new Promise((resolve, reject) => {
    // Some servers turn away whoever doesn't say who asks.
    const usual = { accept: '*/*', 'user-agent': 'node' };
    send(url, { method, headers: { ...usual, ...headers }, signal, lookup }, answer => {
      const { statusCode = 0, headers } = answer;
      const [type, location] = [headers['content-type'], headers.location];
      try {
        const hasBody = ![204, 205, 304].includes(statusCode);
        if (!hasBody) answer.resume();
        resolve(
          new Response(hasBody ? (Readable.toWeb(answer) as ReadableStream) : null, {
            status: statusCode,
            headers: { ...(type && { 'content-type': type }), ...(location && { location }) },
          }),
        );
      } catch (error) {
        // A status that no answer has.
        answer.destroy();
        reject(error);
      }
    })
      .on('error', reject)
      // A server that changes to another protocol gives no answer, and no error either.
      .on('close', () => reject(new Error('The server gave no answer')))
      .end(body);
  });
}

function movedTo({ status, headers }: Response, from: URL): URL | null {
  const place = headers.get('location');
  if (status < 300 || status >= 400 || !place || !URL.canParse(place, from.href)) return null;
  return new URL(place, from.href);
}
