import { type Answer, writeHost } from '../hostRequest';
import { toast } from '../kit/toast';
import { translate } from '../model/text/translate';

/** Asks the host to do something in a game; a host that can't be reached answers in words fit to show. */
export const postGameOp = (game: string, op: string, body: object = {}): Promise<Answer> =>
  writeHost('POST', `/api/games/${game}/${op}`, body);

/** The same for a button that says nothing more of a failure than what to do about it. Answers whether it was done. */
export async function runArenaOp(
  game: string,
  op: string,
  successText: string,
  body?: object,
): Promise<boolean> {
  const { ok } = await postGameOp(game, op, body);
  if (ok) toast(successText);
  else toast.error(translate('הפעולה לא הצליחה. ודא שהאפליקציה פועלת ונסה שוב.'));
  return ok;
}
