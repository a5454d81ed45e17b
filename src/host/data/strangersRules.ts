import type { AutomationRule } from '@/core/model/automations/automations';
import { ruleTitle } from '@/core/model/automations/ruleTexts';
import { isolateText } from '@/core/model/text/textDirection';
import type { HostContext } from '../contract';
import { leadsHome } from '../images/publicAddress';

/**
 * Somebody else may have written the file that a rule comes from. One that presses keys could do anything on the
 * computer, and one that asks addresses at home could speak to whatever is there. Such rules come switched off, and until
 * the streamer has switched one on, no game and no button sets it off either.
 */
export interface StrangersRules {
  /** The rules of a file as they may be stored, and the names of those that are switched off for it. */
  tame(rules: readonly AutomationRule[]): { rules: AutomationRule[]; switchedOff: string[] };
  /** Call with what `tame` has answered, once it is stored. */
  watch(rules: readonly AutomationRule[]): void;
  /** Whether it still waits for the streamer. */
  has(id: string): boolean;
}

const reachesHome = ({ actions }: AutomationRule): boolean =>
  actions.some(({ type, url }) => type === 'keys' || (type === 'webhook' && leadsHome(url)));

export function keepStrangersRules({ store, data }: Pick<HostContext, 'store' | 'data'>): StrangersRules {
  const waiting = store.section<string[]>('strangersRules', { version: 1, initial: () => [] });

  data.onChange(changed => {
    if (!changed.has('automations') || waiting.get().length === 0) return;
    const off = new Set(data.current.automations.filter(rule => !rule.enabled).map(({ id }) => id));
    const left = waiting.get().filter(id => off.has(id));
    if (left.length < waiting.get().length) waiting.set(left);
  });

  return {
    has: id => waiting.get().includes(id),
    watch(rules) {
      const ids = rules.filter(reachesHome).map(({ id }) => id);
      if (ids.length > 0) waiting.set([...new Set([...waiting.get(), ...ids])]);
    },
    tame: rules => ({
      rules: rules.map(rule => (reachesHome(rule) ? { ...rule, enabled: false } : rule)),
      switchedOff: rules.filter(reachesHome).map(rule => isolateText(ruleTitle(rule))),
    }),
  };
}
