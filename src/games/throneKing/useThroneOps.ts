import { useGameOp } from '@/core/games/useGameOp';
import { translate } from '@/core/model/text/translate';

/** What the streamer can do with the throne, on the games page and beside the widget alike. */
export function useThroneOps() {
  const { busy, run } = useGameOp('throne', translate('הפעולה לא הצליחה. ודא שהאפליקציה פועלת ונסה שוב.'));
  return { busy, run, clear: () => run('reset', {}, translate('הכס התפנה')) };
}
