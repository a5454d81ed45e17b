/*
 * Draws the groups of links and one mark behind the current item. The items are rendered first; a
 * layout effect then measures the one with `aria-current` and puts its place into state, so that a
 * second render moves the mark before anything is painted.
 */
import { useLayoutEffect, useRef, useState } from 'react';
import { Icon } from '@/core/kit/drawings/Icon';
import { translate } from '@/core/model/text/translate';
import type { Route } from '@/core/routes';
import type { NavGroup } from './navModel';

interface NavListProps {
  groups: readonly NavGroup[];
  route: Route;
  /** Shown on their items when there are any. */
  counts: Partial<Record<Route, number>>;
  /**
   * Used only to measure again: when the data arrives, the list may change its layout while the
   * route stays the same.
   */
  ready: boolean;
  /** Only icons are seen, so their tooltips say the names. */
  narrow: boolean;
}

export function NavList({ groups, route, counts, ready, narrow }: NavListProps) {
  const list = useRef<HTMLElement>(null);
  const [mark, setMark] = useState({ top: 0, height: 0 });

  // biome-ignore lint/correctness/useExhaustiveDependencies: what else moves the current item
  useLayoutEffect(() => {
    // Looks only inside this list. For a route that has no item here, such as `settings`, nothing
    // is found, both numbers become 0 and the mark is hidden.
    const current = list.current?.querySelector<HTMLElement>('[aria-current]');
    const top = current?.offsetTop ?? 0;
    const height = current?.offsetHeight ?? 0;
    // Giving back the old object lets React skip the second render; a new one with equal numbers
    // would render again for nothing.
    setMark(old => (old.top === top && old.height === height ? old : { top, height }));
    // `nearest` scrolls only if the item is not fully in view. The second `?.` is for a DOM that
    // lacks the method.
    current?.scrollIntoView?.({ block: 'nearest' });
  }, [route, ready, groups, narrow]);

  return (
    <nav ref={list} className="sidebar-nav" aria-label={translate('ניווט ראשי')}>
      <span
        className="sidebar-mark"
        hidden={!mark.height}
        style={{ height: mark.height, transform: `translateY(${mark.top}px)` }}
      />
      {groups.map(({ id, label, items }) => (
        <div key={id} className="sidebar-group" role="group" aria-label={label || translate('שידור')}>
          {label && <div className="sidebar-heading">{label}</div>}
          {items.map(item => {
            // Undefined for a route that is not counted; like 0, it draws no number.
            const count = counts[item.route];
            return (
              <a
                key={item.route}
                className="sidebar-item"
                href={`#/${item.route}`}
                aria-current={item.route === route ? 'page' : undefined}
                data-tip={narrow ? item.label : undefined}
                data-tip-pos="beside"
              >
                <Icon name={item.icon} size={20} />
                <span className="sidebar-label">{item.label}</span>
                {count ? <span className="count">{count}</span> : null}
              </a>
            );
          })}
        </div>
      ))}
    </nav>
  );
}
