/*
 * Listens to no event; what it offers instead is the number of minutes between two firings.
 */
import { formatHe } from '../../text/numbers';
import { translate } from '../../text/translate';
import type { AutomationRule } from '../automations';
import { stepOf } from './counts';
import type { TriggerKind } from './triggerKind';

/**
 * 5 where the field is empty or zero, and never below 1: 0.5 becomes 1.
 */
export const minutesOf = ({ value }: Pick<AutomationRule, 'value'>): number => stepOf(value, 5);

export const interval: TriggerKind = {
  info: () => ({
    icon: 'clock',
    name: translate('כל כמה דקות'),
    hint: translate('פעם בכמה דקות, בזמן שידור'),
  }),
  summary: rule => translate('כל {0} דקות', formatHe(minutesOf(rule))),
  events: [],
};
