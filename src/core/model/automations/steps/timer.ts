/*
 * Adds seconds to the timer or takes them off, by the sign of one number; 0 can't be saved.
 */
import { formatHe } from '../../text/numbers';
import { translate } from '../../text/translate';
import type { StepKind } from './stepKind';

export const timer: StepKind = {
  info: () => ({
    icon: 'clock',
    name: translate('טיימר'),
    hint: translate('מוסיף או מוריד שניות'),
    plural: translate('שינויי טיימר'),
  }),
  problem: ({ seconds }) => (seconds === 0 ? ['seconds', translate('כמה שניות? 0 לא משנה כלום')] : null),
  summary: ({ seconds }) => {
    // The wording carries the sign, so -30 reads as 30 seconds taken off.
    const count = formatHe(Math.abs(seconds));
    return seconds >= 0
      ? translate('הוספת {0} שניות לטיימר', count)
      : translate('הורדת {0} שניות מהטיימר', count);
  },
  play: ({ seconds }, { viewer }) => ({ what: 'time', seconds, viewer }),
};
