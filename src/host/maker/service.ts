import { parseRecord } from '@/core/model/data/parseRecord';
import { pictureTypes } from '../images/pictureType';
import { fetchOutside } from '../server/fetchOutside';

/** The maker's web service, which not every maker has. */
export interface MakerService {
  /** Sends a body by POST. Null when the service can't be reached. */
  ask(path: string, body?: object): Promise<{ status: number; answer: Record<string, unknown> } | null>;
  /** A file as it comes. Null when there is none, or the service can't be reached. */
  file(path: string): Promise<{ type: string; body: Response['body'] } | null>;
}

const longestMs = 15_000;
const longestFileMs = 5 * 60_000;
/** Of an answer; the largest is the configuration with the whole store. */
const mostBytes = 16 * 1024 * 1024;

/** Its address stands in TAVRO_SERVICE. Without one there is no service, and nothing is sent anywhere. */
export function makerService(
  { TAVRO_SERVICE: address }: NodeJS.ProcessEnv,
  port: number,
): MakerService | null {
  if (!address) return null;
  const url = URL.canParse(address) ? new URL(address) : null;
  const isHere = url?.protocol === 'http:' && ['localhost', '127.0.0.1', '[::1]'].includes(url.hostname);
  if (url?.protocol !== 'https:' && !isHere) {
    throw new Error(`TAVRO_SERVICE must be an https address, not "${address}"`);
  }
  const base = url!.href.replace(/\/$/, '');

  return {
    async ask(path, body) {
      const options = body && {
        method: 'POST',
        headers: { 'content-type': 'application/json' },
        body: JSON.stringify(body),
      };
      try {
        const signal = AbortSignal.timeout(longestMs);
        const response = await fetchOutside(new URL(base + path), port, { ...options, signal });
        return { status: response.status, answer: parseRecord(await textOf(response)) ?? {} };
      } catch {
        return null;
      }
    },
    async file(path) {
      try {
        const signal = AbortSignal.timeout(longestFileMs);
        const response = await fetchOutside(new URL(base + path), port, { signal });
        const type = (response.headers.get('content-type') ?? '').replace(/;.*/, '').trim().toLowerCase();
        // Handed on from our own address, a page or a drawing with a script in it could do all that ours can.
        if (response.ok && (pictureTypes.has(type) || /^video\/[\w.+-]+$/.test(type)))
          return { type, body: response.body };
        await response.body?.cancel();
      } catch {
        // As good as no file.
      }
      return null;
    },
  };
}

/** Empty where there is more of it than any sound answer has; the rest isn't read. */
async function textOf({ body }: Response): Promise<string> {
  const chunks: Uint8Array[] = [];
  let size = 0;
  for await (const chunk of body ?? []) {
    size += chunk.length;
    if (size > mostBytes) return '';
    chunks.push(chunk);
  }
  return Buffer.concat(chunks).toString('utf8');
}
