/*
 * Gives the viewer of the occasion points or takes them away, by the sign of one number; 0 would
 * change nothing and can't be saved.
 */
import { formatHe } from '../../text/numbers';
import { translate } from '../../text/translate';
import type { StepKind } from './stepKind';

export const points: StepKind = {
  info: () => ({
    icon: 'trophy',
    name: translate('נקודות'),
    hint: translate('נותן או לוקח מהצופה'),
    plural: translate('שינויי נקודות'),
  }),
  problem: ({ points }) => (points === 0 ? ['points', translate('כמה נקודות? 0 לא משנה כלום')] : null),
  summary: ({ points }) => {
    // Shown without its minus: -50 reads as 50 points taken off.
    const count = formatHe(Math.abs(points));
    return points >= 0 ? translate('{0} נקודות לצופה', count) : translate('הורדת {0} נקודות מהצופה', count);
  },
  play: ({ points }, { viewer }) => ({ what: 'points', points, viewer }),
};
