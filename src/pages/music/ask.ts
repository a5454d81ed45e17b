/*
 * Sends a request to the host, with a JSON body if there is one, and turns every outcome into an
 * object with a boolean ok, so callers check ok and need no catch.
 */
import { hostFetch } from '@/core/host/hostFetch';
import { isRecord } from '@/core/model/data/parseRecord';
import type { OperationResult } from '@/core/model/data/result';
import { translate } from '@/core/model/text/translate';

/** A request to the host whose answer carries something besides how it went. */
export async function ask<Answer extends object = object>(
  method: 'GET' | 'POST' | 'PATCH' | 'DELETE',
  path: string,
  body?: object,
): Promise<OperationResult & Partial<Answer>> {
  try {
    const response = await hostFetch(path, {
      method,
      ...(body && { headers: { 'content-type': 'application/json' }, body: JSON.stringify(body) }),
    });
    // An answer that isn't JSON becomes null and ends below as a plain ok: false, with no message.
    const answer: unknown = await response.json().catch(() => null);
    // Other fields, such as url, are passed on as they came; ok counts only when it is exactly
    // true.
    return isRecord(answer)
      ? ({ ...answer, ok: answer.ok === true } as OperationResult & Answer)
      : ({ ok: false } as OperationResult & Partial<Answer>);
  } catch {
    return {
      ok: false,
      message: translate('האפליקציה לא עונה. ודא ש-TAVRO פתוח ונסה שוב.'),
    } as OperationResult & Partial<Answer>;
  }
}
