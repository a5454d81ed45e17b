import { isRecord } from '../model/data/parseRecord';
import type { OperationResult } from '../model/data/result';
import { translate } from '../model/text/translate';
import { hostFetch } from './hostFetch';

/**
 * How pages ask the host; nothing here ever throws. `api` has an operation for whatever several pages need, and a
 * page with requests of its own makes them with `writeHost` and `readHost`.
 */

export type Answer<More = unknown> = OperationResult &
  Partial<More> & {
    /** The host wasn't there: what was asked may be tried again. */
    away?: true;
  };

/** Browsers carry no more than 64 KB for a page that is gone. */
const mostCarried = 64_000;
const leavingMs = 1000;
let isLeaving = false;

/** What a page saves from here on outlives it. For pages that save as they are closed. */
export function outlivePage(): void {
  isLeaving = true;
  // It may stay after all, as where the address was that of a download.
  setTimeout(() => {
    isLeaving = false;
  }, leavingMs);
}

export const hostUnreachable = (): string => translate('האפליקציה לא עונה. ודא ש-TAVRO פתוח ונסה שוב.');

/** The host's answer as it comes, whatever its status: the host tells its failures as results too. */
export function writeHost<More>(
  method: 'POST' | 'PUT' | 'PATCH' | 'DELETE',
  path: string,
  body?: unknown,
  moreHeaders: Readonly<Record<string, string>> = {},
): Promise<Answer<More>> {
  if (body === undefined) return sendHost(path, { method });
  const headers = { 'content-type': 'application/json', ...moreHeaders };
  const text = JSON.stringify(body);
  const isCarried = isLeaving && new TextEncoder().encode(text).length < mostCarried;
  return sendHost(path, { method, headers, body: text, ...(isCarried && { keepalive: true }) });
}

export async function sendHost<More>(
  path: string,
  options: RequestInit,
  failureText = hostUnreachable,
): Promise<Answer<More>> {
  const answer = (await ask(path, options)) ?? { ok: false, message: failureText(), away: true };
  return answer as unknown as Answer<More>;
}

/** The answer's record; an empty one after any failure, so that every field reads as missing. */
export const readHost = async (path: string, options?: RequestInit): Promise<Record<string, unknown>> =>
  (await ask(path, options)) ?? {};

async function ask(path: string, options?: RequestInit): Promise<Record<string, unknown> | null> {
  try {
    const answer: unknown = await (await hostFetch(path, options)).json();
    return isRecord(answer) ? answer : null;
  } catch {
    return null;
  }
}
