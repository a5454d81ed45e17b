import { leadsHome } from '../images/publicAddress';
import { isOwnAddress } from './callers';

const mostRedirects = 4;

/**
 * As `fetch`, which would follow a server anywhere: one out in the internet could send requests to what only the
 * streamer's own programs can reach, and any of them back to ourselves. Where an answer leads there, it is the last one.
 */
export async function fetchOutside(
  address: URL,
  port: number,
  { method = 'GET', headers, body, signal }: Pick<RequestInit, 'method' | 'headers' | 'body' | 'signal'> = {},
): Promise<Response> {
  let url = address;
  let request: RequestInit = { method, headers, body, signal, redirect: 'manual' };
  for (let redirects = 0; ; redirects++) {
    const answer = await fetch(url, request);
    const next = movedTo(answer, url);
    const mayFollow = next && leadsHome(next.href) === leadsHome(address.href) && !isOwnAddress(next, port);
    if (!mayFollow || redirects === mostRedirects) return answer;
    await answer.body?.cancel();
    // Only these two ask for the same request once more.
    if (![307, 308].includes(answer.status)) request = { signal, redirect: 'manual' };
    url = next;
  }
}

function movedTo({ status, headers }: Response, from: URL): URL | null {
  const place = headers.get('location');
  if (status < 300 || status >= 400 || !place || !URL.canParse(place, from.href)) return null;
  return new URL(place, from.href);
}
