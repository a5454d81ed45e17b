import { mediaKindOfUrl } from '../../media/media';
import { formatHe } from '../../text/numbers';
import { translate } from '../../text/translate';
import { clipOf } from './clip';
import type { StepKind } from './stepKind';
import { fileName, isolateNoWrap } from './words';

export const media: StepKind = {
  info: () => ({
    icon: 'video',
    name: translate('סרטון או תמונה'),
    hint: translate('מוצג במסך פעולות בשידור'),
    plural: translate('סרטונים'),
  }),
  problem: ({ url }) => (url ? null : ['url', translate('בחר סרטון או תמונה')]),
  summary: ({ url, screen }, nameOf) => {
    const kind = mediaKindOfUrl(url) === 'image' ? translate('תמונה') : translate('סרטון');
    return url
      ? translate("{0} '{1}' במסך {2}", kind, isolateNoWrap(fileName(url, nameOf)), formatHe(screen))
      : translate('{0} (עוד לא נבחר קובץ)', kind);
  },
  play: clipOf,
};
