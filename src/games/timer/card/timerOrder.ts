import { api, type TimerOp } from '@/core/host/api';
import { toast } from '@/core/kit/windows/toast';
import { translate } from '@/core/model/text/translate';

/** Each click counts, also of a quick row of them: nobody waits for the answer to the first. */
export async function orderTimer(success: string, op: TimerOp, seconds?: number): Promise<void> {
  const { ok } = await api.timer(op, seconds);
  if (ok) toast(success);
  else toast.error(translate('הטיימר לא הגיב. ודא שהאפליקציה פועלת ונסה שוב.'));
}
