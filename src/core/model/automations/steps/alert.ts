import { formatHe } from '../../text/numbers';
import { translate } from '../../text/translate';
import { clipOf } from './clip';
import type { StepKind } from './stepKind';
import { isWritten, quotable } from './words';

export const alert: StepKind = {
  info: () => ({
    icon: 'bell',
    name: translate('טקסט על המסך'),
    hint: translate('הודעה עם שם הצופה'),
    plural: translate('טקסטים'),
  }),
  problem: ({ text }) => (isWritten(text) ? null : ['text', translate('כתוב מה יופיע על המסך')]),
  summary: ({ text, screen }) =>
    text.trim()
      ? translate('הטקסט "{0}" במסך {1}', quotable(text), formatHe(screen))
      : translate('טקסט (עוד לא נכתב)'),
  play: clipOf,
};
