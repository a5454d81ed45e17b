import type { IconName } from '@/core/kit/drawings/iconNames';
import type { NavLayout } from '@/core/model/service/cloudConfigSchema';
import { translate } from '@/core/model/text/translate';
import type { Route } from '@/core/routes';
import { defaultNavLayout, neverHiddenScreens, settingsEntry } from './screens';

export interface NavItem {
  route: Route;
  label: string;
  icon: IconName;
}

export interface NavGroup {
  id: string;
  /** Empty for a group without a heading. */
  label: string;
  items: NavItem[];
}

/** The screens as the sidebar lists them, the palette finds them and the window is titled by them. */
export interface NavModel {
  groups: NavGroup[];
  /** Every item in order, then the settings. */
  all: NavItem[];
  groupOf: Partial<Record<Route, string>>;
}

type Layout = NavLayout['groups'];

const screenOf = new Map(
  defaultNavLayout.flatMap(group => group.screens).map(screen => [screen.id as string, screen]),
);

/**
 * The maker's layout made whole: nothing twice, nothing unknown, and every screen that it doesn't name in its usual
 * place, so that a layout older than this version hides no new screen.
 */
export function normalizeNavLayout(layout: NavLayout | null): Layout {
  const groups: Layout = [];
  const placed = new Set<string>();
  for (const { id, label, screens } of layout?.groups ?? []) {
    if (groups.some(group => group.id === id)) continue;
    const kept: Layout[number]['screens'] = [];
    for (const screen of screens) {
      if (!screenOf.has(screen.id) || placed.has(screen.id)) continue;
      placed.add(screen.id);
      kept.push({ ...screen, hidden: screen.hidden && !neverHiddenScreens.includes(screen.id) });
    }
    groups.push({ id, label, screens: kept });
  }

  for (const usual of defaultNavLayout) {
    for (const [place, { id }] of usual.screens.entries()) {
      if (placed.has(id)) continue;
      placed.add(id);
      let group = groups.find(each => each.id === usual.id);
      if (!group) {
        group = { id: usual.id, label: '', screens: [] };
        groups.push(group);
      }
      const { screens } = group;
      const before = usual.screens
        .slice(0, place)
        .findLast(earlier => screens.some(screen => screen.id === earlier.id));
      const at = before ? screens.findIndex(screen => screen.id === before.id) + 1 : 0;
      screens.splice(at, 0, { id, label: '', hidden: false });
    }
  }
  return groups;
}

export function buildNavModel(layout: NavLayout | null): NavModel {
  const toItem = ({ id, label, icon }: { id: Route; label: string; icon: IconName }): NavItem => ({
    route: id,
    label: translate(label),
    icon,
  });

  const groups = normalizeNavLayout(layout)
    .map(({ id, label, screens }): NavGroup => {
      const usualLabel = defaultNavLayout.find(group => group.id === id)?.label ?? '';
      return {
        id,
        label: translate(label.trim() || usualLabel),
        items: screens
          .filter(screen => !screen.hidden)
          .map(screen => {
            const usual = screenOf.get(screen.id)!;
            return toItem({ ...usual, label: screen.label.trim() || usual.label });
          }),
      };
    })
    .filter(group => group.items.length > 0);

  const groupOf: NavModel['groupOf'] = {};
  for (const { label, items } of groups) {
    for (const { route } of items) groupOf[route] = label || translate('שידור');
  }
  return { groups, all: [...groups.flatMap(group => group.items), toItem(settingsEntry)], groupOf };
}
