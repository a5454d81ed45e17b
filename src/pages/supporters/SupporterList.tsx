/*
 * Draws the supporters as numbered rows, each with a bar that compares its coins with those of the
 * first in the list. It gets the whole list and a count of rows to skip, so numbers and bars stay
 * right when the podium already shows the top. It keeps no state; the gear button hands the viewer
 * to the parent.
 */
import type { CSSProperties } from 'react';
import { hostImageUrl } from '@/core/host/api';
import { IconButton } from '@/core/kit/controls/IconButton';
import { Avatar } from '@/core/kit/drawings/Avatar';
import { Icon } from '@/core/kit/drawings/Icon';
import { ViewerName } from '@/core/kit/ViewerName';
import { formatHe } from '@/core/model/text/numbers';
import { dayHeading } from '@/core/model/text/timeText';
import { translate } from '@/core/model/text/translate';
import type { ViewerRecord } from '@/core/model/viewers/viewers';

interface SupporterListProps {
  /** Most coins first. */
  list: readonly ViewerRecord[];
  /** How many of them stand elsewhere. */
  from: number;
  onManage: (viewer: ViewerRecord) => void;
}

export function SupporterList({ list, from, onManage }: SupporterListProps) {
  // Read from the whole list, before the skipped rows are cut off, so the bars are measured
  // against the podium's first as well. The 1 stands in when the list is empty or the top has no
  // coins, which avoids dividing by 0.
  const most = list[0]?.coins || 1;
  return (
    <ol className="supporters-list" aria-label={translate('כל התומכים')}>
      {list.slice(from).map((viewer, row) => {
        const { id, name, avatar, coins, lastSeen } = viewer;
        // With 1000 at the top, 50 coins give 0.05, while 3 coins would give 0.003 and are raised
        // to 0.02 so that the bar can still be seen. The cast is needed because CSSProperties does
        // not know custom properties.
        const share = { '--share': Math.max(0.02, coins / most) } as CSSProperties;
        // Row counts from 0 after the cut: with 3 skipped, the first row is number 4. With none
        // skipped, as in a search, numbering starts at 1.
        return (
          <li key={id}>
            <span className="dim tabular">{from + row + 1}</span>
            <Avatar src={avatar && hostImageUrl(avatar)} name={name} size={40} />
            <span className="supporters-who">
              <ViewerName name={name} />
              <span className="dim small ltr cut">@{id}</span>
            </span>
            <span className="supporters-bar own-colors bar-track" style={share} />
            <span className="supporters-coins">
              <Icon name="coin" size={16} />
              {formatHe(coins)}
            </span>
            <span className="muted small supporters-day">{dayHeading(lastSeen)}</span>
            <IconButton
              size="sm"
              icon="gear"
              label={translate('ניהול {0}', name)}
              onClick={() => onManage(viewer)}
            />
          </li>
        );
      })}
    </ol>
  );
}
