import { memo } from 'react';
import type { MediaFile } from '@/core/model/media/media';
import type { ViewerRecord } from '@/core/model/viewers/viewers';
import { isVipClipGone, type PlaceStatus, type VipGroup } from '@/core/model/viewers/vipRules';
import { type VipActions, VipRow } from './VipRow';
import { VipViewerGroup } from './VipViewerGroup';

interface VipGroupsProps extends VipActions {
  groups: readonly VipGroup[];
  /** How many entrances each viewer has, by the groups' keys. */
  totals: ReadonlyMap<string, number>;
  viewers: ReadonlyMap<string, ViewerRecord>;
  clips: { loaded: boolean; files: ReadonlyMap<string, MediaFile> };
  places: readonly PlaceStatus[];
  onAdd: (group: VipGroup) => void;
}

/** The list itself. It isn't drawn again for a letter that is typed into the search, or hundreds of rows would hold it up. */
export const VipGroups = memo(function VipGroups({
  groups,
  totals,
  viewers,
  clips,
  places,
  onAdd,
  ...actions
}: VipGroupsProps) {
  return groups.map(group => (
    <VipViewerGroup
      key={group.key}
      group={group}
      total={totals.get(group.key) ?? 0}
      viewer={viewers.get(group.handle)}
      onAdd={onAdd}
    >
      {group.entries.map(vip => (
        <VipRow
          key={vip.id}
          vip={vip}
          file={clips.files.get(vip.media)}
          gone={isVipClipGone(vip, clips)}
          place={places[vip.screen] ?? 'missing'}
          {...actions}
        />
      ))}
    </VipViewerGroup>
  ));
});
