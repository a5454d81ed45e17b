/*
 * Shows the best three supporters as a podium of buttons that pass the chosen viewer to the
 * parent. Places are counted from 0 in the data and in the drawing order, and from 1 wherever they
 * are shown or given to the styles. A place without a supporter is still drawn, as an empty box.
 */
import { hostImageUrl } from '@/core/host/api';
import { Avatar } from '@/core/kit/drawings/Avatar';
import { Icon } from '@/core/kit/drawings/Icon';
import { ViewerName } from '@/core/kit/ViewerName';
import { formatHe } from '@/core/model/text/numbers';
import { translate } from '@/core/model/text/translate';
import type { ViewerRecord } from '@/core/model/viewers/viewers';

interface SupportersPodiumProps {
  /** Up to three, the best first. */
  top: readonly ViewerRecord[];
  /** The coins of everybody. */
  total: number;
  onManage: (viewer: ViewerRecord) => void;
}

/** The first stands in the middle. */
const order = [1, 0, 2];

export const SupportersPodium = ({ top, total, onManage }: SupportersPodiumProps) => (
  <div className="supporters-podium">
    {order.map(place => {
      // The place is an index into top, so the boxes come out as second, first, third. With a
      // single supporter the two outer boxes stay empty, and the first still stands in the middle.
      const viewer = top[place];
      return viewer ? (
        <Place key={place} {...{ place, viewer, total, onManage }} />
      ) : (
        <div key={place} className="supporters-place" />
      );
    })}
  </div>
);

interface PlaceProps {
  place: number;
  viewer: ViewerRecord;
  /**
   * The whole against which the percentage is worked out, not the sum of the three on the podium.
   */
  total: number;
  onManage: (viewer: ViewerRecord) => void;
}

function Place({ place, viewer, total, onManage }: PlaceProps) {
  const { id, name, avatar, coins } = viewer;
  // Indexed by place, so the order of the words must stay first, second, third.
  const places = [translate('ראשון'), translate('שני'), translate('שלישי')];
  // The label replaces the button's content for screen readers, so it has to carry place, name and
  // coins itself. The first place gets the crown and a larger picture. 250 coins of 1000 show as
  // 25%; with a total of 0 the line is left out, since the division would give no number.
  return (
    <button
      type="button"
      className="supporters-place"
      data-place={place + 1}
      aria-label={translate('מקום {0}: {1}, {2} מטבעות', places[place], name, formatHe(coins))}
      onClick={() => onManage(viewer)}
    >
      {place === 0 && (
        <svg className="supporters-crown" viewBox="0 0 64 40" aria-hidden="true">
          <path d="M4 34 10 8 24 22 32 4 40 22 54 8 60 34Z" />
        </svg>
      )}
      <span className="supporters-picture">
        <Avatar src={avatar && hostImageUrl(avatar)} name={name} size={place === 0 ? 92 : 72} />
        <span className="supporters-number">{place + 1}</span>
      </span>
      <ViewerName name={name} />
      <span className="dim small ltr cut">@{id}</span>
      <span className="supporters-coins">
        <Icon name="coin" size={16} />
        {formatHe(coins)}
      </span>
      {total > 0 && (
        <span className="muted small">
          {translate('{0}% מכל המטבעות', Math.round((coins / total) * 100))}
        </span>
      )}
    </button>
  );
}
