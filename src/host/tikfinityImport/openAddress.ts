import { Agent, get } from 'node:https';
import type { Readable } from 'node:stream';
import { followRedirects, lookupCertified } from '../images/publicAddress';

/** A server that says nothing for so long has forgotten us. */
const longestSilenceMs = 20_000;

const agent = new Agent({ maxSockets: 2, lookup: lookupCertified });

export interface OpenedFile {
  bytes: Readable;
  /** As the server calls it, for instance `video/mp4`. */
  type: string;
}

export type OpenAddress = (address: string, signal: AbortSignal) => Promise<OpenedFile | null>;

/** A file of the web, as it comes; null when there is none, or it lies where an import may not ask. */
export function openAddress(
  address: string,
  signal: AbortSignal,
  request: typeof get = get,
): Promise<OpenedFile | null> {
  return followRedirects(address, url => ask(url, signal, request));
}

function ask(
  url: URL,
  signal: AbortSignal,
  request: typeof get,
): Promise<OpenedFile | { movedTo: string } | null> {
  return new Promise(resolve => {
    const asking = request(url, { agent, signal, timeout: longestSilenceMs }, response => {
      const { statusCode = 0, headers } = response;
      if (statusCode === 200) return resolve({ bytes: response, type: headers['content-type'] ?? '' });
      response.destroy();
      resolve(
        statusCode >= 300 && statusCode < 400 && headers.location ? { movedTo: headers.location } : null,
      );
    });
    asking.on('timeout', () => asking.destroy(new Error('The server fell silent')));
    asking.on('error', () => resolve(null));
    // A server that changes to another protocol gives no answer, and no error either.
    asking.on('close', () => resolve(null));
  });
}
