/*
 * Tells in words how saving stands; any state but 'saving' and 'saved' reads as a failure, and the
 * status role lets screen readers announce changes.
 */
import { translate } from '@/core/model/text/translate';
import type { SaveState } from '@/core/saving/saveQueue';

const textOf = (state: SaveState): string => {
  if (state === 'saving') return translate('שומר…');
  return state === 'saved' ? translate('נשמר ומוצג בשידור') : translate('השמירה נכשלה');
};

export function SaveIndicator({ state }: { state: SaveState }) {
  return (
    <p className="save-state" role="status" data-state={state}>
      <i className="own-colors" />
      {textOf(state)}
    </p>
  );
}
