import { sendGameOp } from '../games/gameOps';
import { toast } from '../kit/windows/toast';
import type { FogMode } from '../model/battles/battleDemoScript';
import { translate } from '../model/text/translate';

/** Asks the host for something about battles; a failure is told to the streamer here. `demo` says what its fog is like. */
export async function postBattleOp(
  op: 'demo' | 'stop' | 'reset',
  body: { fog?: FogMode } = {},
): Promise<boolean> {
  const { ok, message } = await sendGameOp('tiktokBattle', op, body);
  if (ok !== true)
    toast.error(
      message && message !== 'offline' ? message : translate('הפעולה לא נשלחה. ודא שהאפליקציה פועלת.'),
    );
  return ok === true;
}
