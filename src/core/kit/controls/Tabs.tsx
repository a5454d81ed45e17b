/*
 * Draws a list of tabs and reports the one chosen by click or key; the owner keeps the choice and
 * shows what belongs to it. Moving by key also chooses at once.
 */
import type { KeyboardEvent, ReactNode } from 'react';
import { Icon } from '../drawings/Icon';
import type { IconName } from '../drawings/iconNames';
import './Tabs.css';

interface TabEntry<T extends string = string> {
  id: T;
  label: ReactNode;
  icon?: IconName;
  count?: number;
}

interface TabsProps<T extends string> {
  value: T;
  tabs: readonly TabEntry<T>[];
  onChange: (id: T) => void;
  label?: string;
}

export function Tabs<T extends string>({ value, tabs, onChange, label }: TabsProps<T>) {
  // The list is one stop of the Tab key; inside it the arrows move, as readers of tab lists expect.
  const stop = tabs.some(tab => tab.id === value) ? value : tabs[0]?.id;

  const moveByKey = (event: KeyboardEvent<HTMLDivElement>) => {
    const list = event.currentTarget;
    // Direct children only, so their order is that of tabs and one index serves both lists.
    const items = Array.from(list.querySelectorAll<HTMLElement>(':scope > [role="tab"]'));
    const at = items.indexOf(document.activeElement as HTMLElement);
    // In a right-to-left page the next tab stands to the left.
    const forward = getComputedStyle(list).direction === 'rtl' ? 'ArrowLeft' : 'ArrowRight';
    // Arrows wrap round: with 4 tabs, a step back from 0 gives (0 - 1 + 4) % 4 = 3. Other keys
    // give -1 and keep their usual effect.
    const to =
      event.key === 'Home'
        ? 0
        : event.key === 'End'
          ? items.length - 1
          : event.key === 'ArrowLeft' || event.key === 'ArrowRight'
            ? (at + (event.key === forward ? 1 : -1) + items.length) % items.length
            : -1;
    if (at < 0 || to < 0) return;
    event.preventDefault();
    // Focus moves by hand, since a tab with tabIndex -1 can still take it this way.
    items[to]!.focus();
    onChange(tabs[to]!.id);
  };

  return (
    <div className="tabs" role="tablist" aria-label={label} onKeyDown={moveByKey}>
      {tabs.map(tab => (
        <button
          key={tab.id}
          type="button"
          role="tab"
          aria-selected={tab.id === value}
          tabIndex={tab.id === stop ? 0 : -1}
          onClick={() => onChange(tab.id)}
        >
          {tab.icon && <Icon name={tab.icon} size={16} />}
          {tab.label}
          {tab.count !== undefined && <span className="count">{tab.count}</span>}
        </button>
      ))}
    </div>
  );
}
