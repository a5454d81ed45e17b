import { memo } from 'react';
import { useDrawnCount } from '@/core/kit/useDrawnCount';
import type { ViewerRecord } from '@/core/model/viewers/viewers';
import type { VipGroup } from '@/core/model/viewers/vipRules';
import { VipViewerGroup, type VipViewerGroupProps } from './VipViewerGroup';

interface VipGroupsProps extends Omit<VipViewerGroupProps, 'group' | 'total' | 'viewer'> {
  groups: readonly VipGroup[];
  /** How many entrances each viewer has, by the groups' keys. */
  totals: ReadonlyMap<string, number>;
  viewers: ReadonlyMap<string, ViewerRecord>;
}

/** The list itself. It isn't drawn again for what happens beside it: hundreds of rows would hold up the page. */
export const VipGroups = memo(function VipGroups({ groups, totals, viewers, ...shared }: VipGroupsProps) {
  const drawn = useDrawnCount(groups.length);
  return groups
    .slice(0, drawn)
    .map(group => (
      <VipViewerGroup
        key={group.key}
        group={group}
        total={totals.get(group.key) ?? 0}
        viewer={viewers.get(group.handle)}
        {...shared}
      />
    ));
});
