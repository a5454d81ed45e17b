import { hostUnreachable, sendHost } from '../host/hostRequest';
import type { OperationResult } from '../model/data/result';
import { gameErrorText } from '../model/games/gameErrors';
import { translate } from '../model/text/translate';

/** `message` is a code that `gameOpErrorText` has a text for, or a text. */
export type GameOpResult = OperationResult;

/**
 * Asks the host to do something in a game, by its path or its kind. Never fails: a host that can't be reached answers
 * "offline". What has changed comes back in the live state, before the answer does.
 */
export const sendGameOp = (game: string, op: string, body: object = {}): Promise<GameOpResult> =>
  sendHost(
    `/api/games/${game}/${op}`,
    { method: 'POST', headers: { 'content-type': 'application/json' }, body: JSON.stringify(body) },
    () => 'offline',
  );

export const gameOpErrorText = (message?: string): string =>
  message === 'offline' ? hostUnreachable() : (gameErrorText(message) ?? translate('הפעולה לא הצליחה.'));
