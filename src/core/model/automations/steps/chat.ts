import { translate } from '../../text/translate';
import type { StepKind } from './stepKind';
import { isWritten, quotable } from './words';

export const chat: StepKind = {
  info: () => ({
    icon: 'chat',
    name: translate('הודעה בצ׳אט'),
    hint: translate('הבוט כותב בצ׳אט (באפליקציה למחשב)'),
    plural: translate('הודעות'),
  }),
  problem: ({ text }) => (isWritten(text) ? null : ['text', translate('כתוב מה הבוט יכתוב בצ׳אט')]),
  summary: ({ text }) =>
    text.trim()
      ? translate('הודעה בצ׳אט: "{0}"', quotable(text))
      : translate('הודעה בצ׳אט (עוד לא נכתב טקסט)'),
  play: (_, { text }) => ({ what: 'chat', text }),
};
