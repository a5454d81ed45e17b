import { memo } from 'react';
import { useDrawnCount } from '@/core/kit/useDrawnCount';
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

/** The list itself. It isn't drawn again for what happens beside it: hundreds of rows would hold up the page. */
export const VipGroups = memo(function VipGroups({
  groups,
  totals,
  viewers,
  clips,
  places,
  onAdd,
  ...actions
}: VipGroupsProps) {
  const drawn = useDrawnCount(groups.length);
  return groups.slice(0, drawn).map(group => (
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
