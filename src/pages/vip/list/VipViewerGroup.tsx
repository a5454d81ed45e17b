import type { ReactNode } from 'react';
import { Avatar } from '@/core/kit/Avatar';
import { IconButton } from '@/core/kit/IconButton';
import type { ViewerRecord } from '@/core/model/viewers/viewers';
import type { VipGroup } from '@/core/model/viewers/vipRules';
import { translate } from '@/core/translator';

interface VipViewerGroupProps {
  group: VipGroup;
  /** How many the viewer has, also beyond those shown. */
  total: number;
  /** What the program remembers of the viewer. */
  viewer: ViewerRecord | undefined;
  onAdd: (group: VipGroup) => void;
  /** The rows. */
  children: ReactNode;
}

/** Some viewers are called by their user name, or by signs alone. */
function nicknameOf({ name }: ViewerRecord, handle: string): string {
  return /\p{L}/u.test(name) && name.toLowerCase() !== handle ? name : '';
}

/** A viewer with all entrances. */
export function VipViewerGroup({ group, total, viewer, onAdd, children }: VipViewerGroupProps) {
  const { handle, entries } = group;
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
          {nickname && <bdi className="cut">{nickname}</bdi>}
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
      <ul>{children}</ul>
    </section>
  );
}
