/** All that the phone asks of the host; nothing here ever throws, and nothing is tried again. */

import type { PadView } from '@/core/model/deck/padView';
import { hearHostTime, hostTimeIn } from './hostTime';
import { store, stored } from './padStorage';
import type { PadResult } from './rules';

/** A streamer who has pressed a button doesn't wait longer. */
const timeOutMs = 4000;

export interface PadAnswer {
  ok: boolean;
  message: string;
  /** The deck has no such button any more. */
  stale: boolean;
  /** The key was replaced. */
  badKey: boolean;
}

/** The key of the address that was scanned, which is kept for an address without one. */
export function readDeckKey(): string | null {
  const key = new URLSearchParams(location.search).get('k');
  if (key) {
    store('tavro.pad.key', key);
    return key;
  }
  const kept = stored('tavro.pad.key') || null;
  // An icon on an iPhone's home screen has a storage of its own: all that it gets is the address.
  if (kept) history.replaceState(null, '', `?k=${encodeURIComponent(kept)}`);
  return kept;
}

export async function padRequest(
  path: string,
  key: string,
  { method = 'GET', body, press }: { method?: 'GET' | 'POST'; body?: unknown; press?: string } = {},
): Promise<Response | null> {
  const abort = new AbortController();
  // It runs on after the headers have come: a phone that walks out of reach would wait for the rest for ever.
  setTimeout(() => abort.abort(), timeOutMs);
  try {
    const response = await fetch(path, {
      method,
      headers: {
        'x-deck-key': key,
        ...(body !== undefined && { 'content-type': 'application/json' }),
        // Nothing is to play after this page has told that the host can't be reached.
        ...(method === 'POST' && { 'x-deck-until': String(hostTimeIn(timeOutMs)) }),
        ...(press && { 'x-deck-press': press }),
      },
      body: body === undefined ? undefined : JSON.stringify(body),
      cache: 'no-store',
      signal: abort.signal,
    });
    hearHostTime(response.headers.get('x-deck-time'));
    return response;
  } catch {
    return null;
  }
}

export async function fetchPadState(key: string, version: string): Promise<PadResult> {
  const query = version && `?v=${encodeURIComponent(version)}`;
  const response = await padRequest(`/pad/api/state${query}`, key);
  if (response?.status === 401) return { kind: 'badkey' };
  const answer = response?.ok ? await readRecord(response) : null;
  if (!answer) return { kind: 'offline' };
  if (answer.same === true) return { kind: 'same' };
  const { version: next, view } = answer as Partial<PadView>;
  return typeof next === 'string' && Array.isArray(view?.pages)
    ? { kind: 'state', state: answer as unknown as PadView }
    : { kind: 'offline' };
}

/** The last press of each button that had no answer: the host may have heard it, and must not take the next for another. */
const unanswered = new Map<string, string>();

/** `unreachable` is what to tell when the host isn't there. */
export async function pressPadButton(key: string, id: string, unreachable: string): Promise<PadAnswer> {
  const press = unanswered.get(id) ?? String(Math.random());
  unanswered.delete(id);
  const response = await padRequest('/pad/api/press', key, { method: 'POST', body: { id }, press });
  const record = response && (await readRecord(response));
  if (!record) unanswered.set(id, press);
  return answerOf(response, record, unreachable);
}

export async function stopPad(key: string, unreachable: string): Promise<PadAnswer> {
  const response = await padRequest('/pad/api/stop', key, { method: 'POST' });
  return answerOf(response, response && (await readRecord(response)), unreachable);
}

function answerOf(
  response: Response | null,
  record: Record<string, unknown> | null,
  unreachable: string,
): PadAnswer {
  if (!response) return { ok: false, message: unreachable, stale: false, badKey: false };
  const { ok, message } = record ?? {};
  return {
    ok: ok === true,
    message: typeof message === 'string' ? message : '',
    stale: response.status === 404,
    badKey: response.status === 401,
  };
}

async function readRecord(response: Response): Promise<Record<string, unknown> | null> {
  try {
    const answer = await response.json();
    return typeof answer === 'object' ? answer : null;
  } catch {
    return null;
  }
}
