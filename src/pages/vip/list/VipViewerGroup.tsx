/*
 * Draws one viewer's header and a row for each entrance in the group. It joins what the page hands
 * down separately: the clip is found by the entrance's `media`, the place status by its `screen`.
 * The row's handlers pass through untouched, and only `onAdd` is used here, with the whole group
 * as its argument.
 */
import { memo } from 'react';
import { IconButton } from '@/core/kit/controls/IconButton';
import { Avatar } from '@/core/kit/drawings/Avatar';
import { ViewerName } from '@/core/kit/ViewerName';
import type { MediaFile } from '@/core/model/media/media';
import { translate } from '@/core/model/text/translate';
import type { ViewerRecord } from '@/core/model/viewers/viewers';
import { isVipClipGone, type PlaceStatus, type VipGroup } from '@/core/model/viewers/vipRules';
import { type VipActions, VipRow } from './VipRow';

export interface VipViewerGroupProps extends VipActions {
  group: VipGroup;
  /** How many the viewer has, also beyond those shown. */
  total: number;
  /** What the program remembers of the viewer. */
  viewer: ViewerRecord | undefined;
  /**
   * `files` is keyed by url. The whole object, with `loaded`, also goes to `isVipClipGone`.
   */
  clips: { loaded: boolean; files: ReadonlyMap<string, MediaFile> };
  /**
   * Indexed by place number. A `screen` beyond the end finds nothing and counts as 'missing'.
   */
  places: readonly PlaceStatus[];
  onAdd: (group: VipGroup) => void;
}

/** Some viewers are called by their user name, or by signs alone. */
function nicknameOf({ name }: ViewerRecord, handle: string): string {
  // Empty unless the name has a letter of some script and differs from the handle. Only the name
  // is lowercased, so the handle must already be lowercase to match: 'Star_7' with the handle
  // 'star_7' gives an empty string, and so does a name of emoji.
  return /\p{L}/u.test(name) && name.toLowerCase() !== handle ? name : '';
}

/** A viewer with all entrances. */
export const VipViewerGroup = memo(function VipViewerGroup({
  group,
  total,
  viewer,
  clips,
  places,
  onAdd,
  ...actions
}: VipViewerGroupProps) {
  const { handle, entries } = group;
  // When this is empty, the header leaves the name out and the avatar falls back to the handle,
  // then to '?'.
  const nickname = viewer ? nicknameOf(viewer, handle) : '';
  return (
    <section className="vip-viewer" aria-label={handle ? `@${handle}` : translate('צופה בלי שם משתמש')}>
      <header>
        <Avatar src={viewer?.avatar} name={nickname || handle || '?'} size={40} />
        <div className="vip-viewer-text">
          {handle ? (
            <strong className="vip-handle">@{handle}</strong>
          ) : (
            <strong className="cut">{translate('בלי שם משתמש')}</strong>
          )}
          {nickname && <ViewerName name={nickname} />}
          <div className="vip-viewer-count">
            <span>
              {total === 1 ? translate('כניסה אחת') : translate('{0} כניסות', total)}
              {entries.length < total && translate(' · {0} מוצגות', entries.length)}
            </span>
            <IconButton
              icon="plus"
              size="sm"
              label={handle ? translate('הוסף כניסה ל-@{0}', handle) : translate('הוסף כניסה')}
              onClick={() => onAdd(group)}
            />
          </div>
        </div>
      </header>
      <ul>
        {entries.map(vip => (
          <VipRow
            key={vip.id}
            vip={vip}
            file={clips.files.get(vip.media)}
            gone={isVipClipGone(vip, clips)}
            place={places[vip.screen] ?? 'missing'}
            {...actions}
          />
        ))}
      </ul>
    </section>
  );
});
