/*
 * Reads a text aloud.
 */
import { translate } from '../../text/translate';
import type { StepKind } from './stepKind';
import { isWritten, quotable } from './words';

export const tts: StepKind = {
  info: () => ({
    icon: 'mic',
    name: translate('הקראה בקול'),
    hint: translate('קול מחשב מקריא טקסט'),
    plural: translate('הקראות'),
  }),
  // Needs a letter, a digit or a pictograph: "?!" can't be saved.
  problem: ({ text }) => (isWritten(text) ? null : ['text', translate('כתוב מה להקריא')]),
  summary: ({ text }) =>
    text.trim() ? translate('הקראה: "{0}"', quotable(text)) : translate('הקראה (עוד לא נכתב טקסט)'),
  // The occasion's text, as the step's own still has its places unfilled.
  play: (_, { text }) => ({ what: 'speech', text }),
};
