/*
 * Plays an audio file from its address at the step's volume. The sentence about it uses the
 * library's name for the file, or one made from the address.
 */
import { translate } from '../../text/translate';
import type { StepKind } from './stepKind';
import { fileName, isolateNoWrap } from './words';

export const sound: StepKind = {
  info: () => ({
    icon: 'music',
    name: translate('צליל'),
    hint: translate('קובץ שמע מהספרייה'),
    plural: translate('צלילים'),
  }),
  problem: ({ url }) => (url ? null : ['url', translate('בחר צליל')]),
  summary: ({ url }, nameOf) =>
    url
      ? translate("צליל '{0}'", isolateNoWrap(fileName(url, nameOf)))
      : translate('צליל (עוד לא נבחר קובץ)'),
  play: ({ url, volume }) => ({ what: 'sound', url, volume }),
};
