import { basedOnHeader, versionMark } from '@/core/model/data/versionMark';
import type { HostRequest } from '../contract';

/**
 * The answer to a dashboard whose save builds on a version that is no longer stored, as when two windows save in the
 * same moment: it puts its change into the newest one and sends that. Null for a save that can be carried out.
 */
export function outdated(stored: unknown, { headers, dashboard }: HostRequest) {
  const basedOn = headers[basedOnHeader];
  if (!dashboard || basedOn === undefined || basedOn === versionMark(stored)) return null;
  return { ok: false, newest: stored };
}
