/** How the explanations write names, and what they explain. */

import type { LiveEvent } from '../events/events';
import { isolateText } from '../text/textDirection';
import { translate } from '../text/translate';
import { withCommas } from '../text/withCommas';
import type { AutomationRule } from './automations';

/** What the dashboard makes up and sends. */
export type SimulatedEvent = Exclude<LiveEvent, { type: 'viewers' | 'donation' }>;

export const quoted = (text: string): string => `"${isolateText(text)}"`;
export const isolated = (text: string): string => `\u2066${text}\u2069`;

/** The first names, and how many more there are. */
export function listed(names: readonly string[], most = 3): string {
  const shown = withCommas(names.slice(0, most));
  return names.length > most ? translate('{0} ועוד {1}', shown, names.length - most) : shown;
}

export const ruleName = ({ name }: Pick<AutomationRule, 'name'>): string =>
  quoted(name.trim() || translate('אוטומציה ללא שם'));

/** Whoever sends more as the same viewer would wait for ever. */
export const onceReason = (rule: AutomationRule): string =>
  translate('{0} מופעלת פעם אחת לכל צופה בשידור. אם זה כבר קרה, לחץ "צופה חדש" ושלח שוב.', ruleName(rule));
