import { hostUnreachable } from '@/core/host/hostRequest';
import { gameErrorText } from '@/core/model/games/gameErrors';
import { translate } from '@/core/model/text/translate';

/** Why an operation of a word game failed, from the `message` of its answer. */
export const wordErrorText = (message?: string): string =>
  message === 'offline'
    ? hostUnreachable()
    : (gameErrorText(message) ?? translate('הפעולה לא הצליחה. נסו שוב.'));
