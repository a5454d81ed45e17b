/*
 * Checks the range and the chosen number before a chat round starts.
 */
import { translate } from '@/core/model/text/translate';
import type { GuessSetup } from '../rules';

interface Fault {
  title: string;
  body: string;
}

/** Why no round can start with these rules, or null. */
export function guessFault({ mode, min, max, target }: GuessSetup): Fault | null {
  // Gift rounds use neither the range nor the chosen number.
  if (mode === 'gift') return null;
  // Equal bounds fail too: 5 to 5 leaves nothing to guess.
  if (max <= min)
    return {
      title: translate('הטווח לא תקין'),
      body: translate('המספר הגדול צריך להיות גדול מהקטן.'),
    };
  // 0 asks for a drawn number, so it passes even with a range of 10 to 50.
  if (target !== 0 && (target < min || target > max))
    return {
      title: translate('המספר מחוץ לטווח'),
      body: translate('המספר שבחרת צריך להיות בתוך הטווח, או 0 כדי שהמחשב יגריל.'),
    };
  return null;
}
