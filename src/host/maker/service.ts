import { isRecord } from '@/core/parseRecord';

/** The maker's web service, which not every maker has. */
export interface MakerService {
  /** Sends a body by POST. Null when the service can't be reached. */
  ask(path: string, body?: object): Promise<{ status: number; answer: Record<string, unknown> } | null>;
  /** A file as it comes. Null when there is none, or the service can't be reached. */
  file(path: string): Promise<{ type: string; body: Response['body'] } | null>;
}

const longestMs = 15_000;
const longestFileMs = 5 * 60_000;

/** Its address stands in TAVRO_SERVICE. Without one there is no service, and nothing is sent anywhere. */
export function makerService({ TAVRO_SERVICE: address }: NodeJS.ProcessEnv): MakerService | null {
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
        const response = await fetch(base + path, { ...options, signal: AbortSignal.timeout(longestMs) });
        const answer: unknown = await response.json().catch(() => null);
        return { status: response.status, answer: isRecord(answer) ? answer : {} };
      } catch {
        return null;
      }
    },
    async file(path) {
      try {
        const response = await fetch(base + path, { signal: AbortSignal.timeout(longestFileMs) });
        const type = response.headers.get('content-type') ?? '';
        if (response.ok && /^(video|image)\//.test(type)) return { type, body: response.body };
        await response.body?.cancel();
      } catch {
        // As good as no file.
      }
      return null;
    },
  };
}
