import type { AutomationAction, AutomationRule } from '@/core/model/automations/automations';
import { ruleTitle } from '@/core/model/automations/ruleTexts';
import { isSameJson } from '@/core/model/data/mergeEdits';
import { isolateText } from '@/core/model/text/textDirection';
import type { HostContext } from '../contract';
import { leadsHome } from '../images/publicAddress';

/**
 * Somebody else may have written the file that a rule comes from. One that presses keys could do anything on the
 * computer, and one that asks addresses at home could speak to whatever is there. Such rules come switched off, and until
 * the streamer has switched one on, no game and no button sets it off either. What the streamer has herself, as when she
 * restores a backup of her own, is no stranger's.
 */
export interface StrangersRules {
  /** `ours` are the streamer's, with the program's own texts in the same language; if not given, as they are shown. */
  tame(rules: readonly AutomationRule[], ours?: readonly AutomationRule[]): TamedRules;
  /** Whether it still waits for the streamer. */
  has(id: string): boolean;
}

export interface TamedRules {
  /** As they may be stored. */
  rules: AutomationRule[];
  /** The names of those that have to wait. */
  switchedOff: string[];
  /** Call it once they are stored. */
  watch(): void;
}

const reachesHome = ({ type, url }: AutomationAction): boolean =>
  type === 'keys' || (type === 'webhook' && leadsHome(url));

/** What a rule does, and who can make it do so. */
const decisive = ['trigger', 'value', 'valueMax', 'audience', 'users', 'minTeamLevel', 'actions'] as const;

export function keepStrangersRules({ store, data }: Pick<HostContext, 'store' | 'data'>): StrangersRules {
  const waiting = store.section<string[]>('strangersRules', { version: 1, initial: () => [] });
  const has = (id: string) => waiting.get().includes(id);
  let known = data.current.automations;

  data.onChange(changed => {
    if (!changed.has('automations')) return;
    const before = known;
    known = data.current.automations;
    if (waiting.get().length === 0) return;
    const steps = before.filter(({ id }) => has(id)).flatMap(({ actions }) => actions.filter(reachesHome));
    const isCopy = ({ id, actions }: AutomationRule) =>
      actions.some(action => steps.some(step => isSameJson(step, action))) &&
      !before.some(rule => rule.id === id);
    const copies = known.filter(isCopy).map(({ id }) => id);
    const on = new Set(known.filter(({ enabled }) => enabled).map(({ id }) => id));
    // One that was deleted waits on, as a click brings it back.
    const left = [...new Set([...waiting.get(), ...copies])].filter(id => !on.has(id));
    if (!isSameJson(left, waiting.get())) waiting.set(left);
  });

  function isOwn(rule: AutomationRule, ours: readonly AutomationRule[]): boolean {
    const own = ours.find(({ id }) => id === rule.id);
    if (!own || has(own.id) || (rule.enabled && !own.enabled)) return false;
    return decisive.every(field => isSameJson(rule[field], own[field]));
  }

  return {
    has,
    tame(rules, ours = data.current.automations) {
      const strangers = new Set(rules.filter(rule => rule.actions.some(reachesHome) && !isOwn(rule, ours)));
      return {
        rules: rules.map(rule => (strangers.has(rule) ? { ...rule, enabled: false } : rule)),
        switchedOff: [...strangers].map(rule => isolateText(ruleTitle(rule))),
        watch() {
          const ids = [...strangers].map(({ id }) => id);
          if (ids.length > 0) waiting.set([...new Set([...waiting.get(), ...ids])]);
        },
      };
    },
  };
}
