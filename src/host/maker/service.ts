import { isRecord } from '@/core/parseRecord';

/** The maker's web service, which not every maker has. */
export interface MakerService {
  /** Sends a body by POST. Null when the service can't be reached. */
  ask(path: string, body?: object): Promise<{ status: number; answer: Record<string, unknown> } | null>;
}

const longestMs = 15_000;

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
  };
}
