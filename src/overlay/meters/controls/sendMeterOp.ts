import { writeHost } from '@/core/hostRequest';
import { toast } from '@/core/kit/toast';
import { translate } from '@/core/model/text/translate';

/** Moves a goal or meter of the running stream; tells of a failure, and whether it worked. */
export async function sendMeterOp(operation: string, body: Record<string, unknown> = {}): Promise<boolean> {
  const { ok } = await writeHost('POST', `/api/games/meters/${operation}`, body);
  if (ok !== true) toast.error(translate('הפעולה לא נשלחה. ודא ש-TAVRO פתוח ונסה שוב.'));
  return ok === true;
}
