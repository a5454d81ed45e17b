import { readHost, writeHost } from '@/core/host/hostRequest';
import { toast } from '@/core/kit/windows/toast';
import { isRecord } from '@/core/model/data/parseRecord';
import { translate } from '@/core/model/text/translate';

const tellFailure = () => toast.error(translate('הפעולה לא נשלחה. ודא ש-TAVRO פתוח ונסה שוב.'));

/** Moves a goal or meter of the running stream; tells of a failure, and whether it worked. */
export async function sendMeterOp(operation: string, body: Record<string, unknown> = {}): Promise<boolean> {
  const { ok } = await writeHost('POST', `/api/games/meters/${operation}`, body);
  if (ok !== true) tellFailure();
  return ok === true;
}

export type LikeReset = 'tap-reset' | 'balloon-reset';

/** Lets a meter count only the likes from now on, and only in the stream that runs now. */
export async function sendLikeReset(operation: LikeReset): Promise<boolean> {
  // The newest figures: those of the page may be a moment old, and the meter would begin above 0.
  const { stats } = await readHost('/api/state');
  if (!isRecord(stats)) {
    tellFailure();
    return false;
  }
  return sendMeterOp(operation, { likes: countOf(stats.likes), stream: countOf(stats.startedAt) });
}

const countOf = (value: unknown): number => Math.max(0, Math.floor(Number(value)) || 0);
