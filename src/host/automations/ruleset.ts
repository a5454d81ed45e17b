/*
 * Keeps lookups over the saved rules, by id, trigger, event type and chat command, so that a busy
 * stream needn't go through the whole list for each event. `sort` builds them anew at the start
 * and whenever the rules or the main switch change. `mayFire` joins the rules of an event type
 * with the commands found in a message.
 */
import type { AutomationRule } from '@/core/model/automations/automations';
import { triggersOf } from '@/core/model/automations/firing';
import type { TriggerType } from '@/core/model/automations/triggers';
import { commandFinder } from '@/core/model/chat/chatRules';
import type { LiveEvent } from '@/core/model/events/events';
import type { DataKeeper } from '../contract';

/** The rules that are in force, sorted so that an event meets only those that it may set off. */
export interface Ruleset {
  /** In the streamer's order. */
  mayFire(event: LiveEvent): readonly AutomationRule[];
  of(trigger: TriggerType): readonly AutomationRule[];
  /** Any rule, also one that is switched off. */
  find(id: string): AutomationRule | undefined;
  isInForce(id: string): boolean;
}

export function sortRules(data: DataKeeper): Ruleset {
  let inForce: readonly AutomationRule[] = [];
  let byId = new Map<string, AutomationRule>();
  let byTrigger = new Map<TriggerType, AutomationRule[]>();
  let byEvent = new Map<LiveEvent['type'], readonly AutomationRule[]>();
  let commandsIn = commandFinder<AutomationRule>([], () => '');

  function sort(): void {
    const { automations, automationsEnabled } = data.current;
    inForce = automationsEnabled ? automations.filter(({ enabled }) => enabled) : [];
    // Built from all rules, not from `inForce`, so that `find` also returns those that are
    // switched off.
    byId = new Map(automations.map(rule => [rule.id, rule]));
    byTrigger = new Map();
    // Filled by `others` on first use. It has to be emptied here, or events would go on meeting
    // the old rules.
    byEvent = new Map();
    for (const rule of inForce) byTrigger.set(rule.trigger, [...(byTrigger.get(rule.trigger) ?? []), rule]);
    commandsIn = commandFinder(byTrigger.get('command') ?? [], rule => rule.value);
  }
  sort();
  data.onChange(changed => {
    if (changed.has('automations') || changed.has('automationsEnabled')) sort();
  });

  /** Without the commands, which are looked up by the message. */
  function others(type: LiveEvent['type']): readonly AutomationRule[] {
    let rules = byEvent.get(type);
    if (!rules) {
      const triggers = triggersOf(type);
      rules = inForce.filter(({ trigger }) => trigger !== 'command' && triggers.includes(trigger));
      byEvent.set(type, rules);
    }
    return rules;
  }

  return {
    mayFire(event) {
      const rules = others(event.type);
      if (event.type !== 'chat' || !byTrigger.has('command')) return rules;
      const commands = commandsIn(event.text);
      if (commands.length === 0) return rules;
      const found = new Set([...rules, ...commands.map(({ item }) => item)]);
      // Going through `inForce` again restores the streamer's order. With A and C for chat and B a
      // command between them, the set holds A, C, B, and the result is A, B, C.
      return inForce.filter(rule => found.has(rule));
    },
    of: trigger => byTrigger.get(trigger) ?? [],
    find: id => byId.get(id),
    // False for a deleted rule too, so its waiting steps end.
    isInForce: id => data.current.automationsEnabled && byId.get(id)?.enabled === true,
  };
}
