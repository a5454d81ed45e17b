import { useLayoutEffect, useRef, useState } from 'react';
import type { AutomationAction } from '@/core/model/automations/automations';
import { newAction } from '@/core/model/automations/rule';
import type { ActionType } from '@/core/model/automations/steps';
import type { TriggerType } from '@/core/model/automations/triggers';

/** A rule with more opens as a list, to be taken in at a glance. */
const mostOpenAtFirst = 2;

let lastKey = 0;
const newKey = () => `step-${++lastKey}`;

/** The steps as they are edited: which are open, and where the focus goes when one comes, moves or goes. */
export function useStepList(
  { actions, trigger }: { actions: readonly AutomationAction[]; trigger: TriggerType },
  onChange: (actions: AutomationAction[]) => void,
) {
  const [keys, setKeys] = useState(() => actions.map(newKey));
  const [expanded, setExpanded] = useState<ReadonlySet<string>>(
    () => new Set(actions.length <= mostOpenAtFirst ? keys : []),
  );
  /** Of a step, and the id of its element. */
  const keyAt = (index: number) => keys[index] ?? `step-x${index}`;

  /** Where the focus goes once the change is drawn: what had it may be gone by then. */
  const next = useRef<{ key: string; added: boolean } | null>(null);
  /** Around the button that adds steps. */
  const adder = useRef<HTMLDivElement>(null);
  useLayoutEffect(() => {
    if (!next.current) return;
    const { key, added } = next.current;
    next.current = null;
    const slot = document.getElementById(key);
    if (added) slot?.scrollIntoView({ block: 'nearest', behavior: 'smooth' });
    const place = added ? '.step-body :is(input, textarea, select, button):not(:disabled)' : '.step-toggle';
    const target = slot ? slot.querySelector<HTMLElement>(place) : adder.current?.querySelector('button');
    target?.focus({ preventScroll: added });
  });

  const reorder = (change: <Item>(list: readonly Item[]) => Item[]) => {
    onChange(change(actions));
    setKeys(change(actions.map((_, index) => keyAt(index))));
  };

  return {
    keyAt,
    adder,
    isOpen: (index: number) => expanded.has(keyAt(index)),

    toggle(index: number): void {
      const open = new Set(expanded);
      if (!open.delete(keyAt(index))) open.add(keyAt(index));
      setExpanded(open);
    },

    add(type: ActionType): void {
      const key = newKey();
      onChange([...actions, newAction(type, trigger)]);
      setKeys([...actions.map((_, index) => keyAt(index)), key]);
      setExpanded(new Set([...expanded, key]));
      next.current = { key, added: true };
    },

    change(index: number, fields: Partial<AutomationAction>): void {
      onChange(actions.map((step, place) => (place === index ? { ...step, ...fields } : step)));
    },

    move(index: number, by: -1 | 1): void {
      const to = index + by;
      if (to < 0 || to >= actions.length) return;
      reorder(list => list.with(index, list[to]!).with(to, list[index]!));
      // At either end the pressed button can't be pressed again, and would lose the focus.
      if (to === 0 || to === actions.length - 1) next.current = { key: keyAt(index), added: false };
    },

    remove(index: number): void {
      reorder(list => list.toSpliced(index, 1));
      const neighbour = index + 1 < actions.length ? index + 1 : index - 1;
      next.current = { key: neighbour < 0 ? '' : keyAt(neighbour), added: false };
    },
  };
}
