import { writeHost } from '@/core/host/hostRequest';
import type { OperationResult } from '@/core/model/data/result';

/** Empties what the host has counted beyond a stream's own figures. Its message, where there is one, is for the streamer. */
export async function statsTrackerOp(
  operation: 'reset-lifetime' | 'clear-streaks',
): Promise<OperationResult> {
  const { ok, message } = await writeHost('POST', `/api/games/stats-tracker/${operation}`, {});
  return { ok: ok === true, ...(typeof message === 'string' && { message }) };
}
