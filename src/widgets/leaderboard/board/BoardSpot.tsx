import { shortenText } from '@/core/model/text/textDirection';
import { Face } from '@/overlay/art/Face';
import { FittedName } from '@/overlay/text/FittedName';
import { NameLine } from '@/overlay/text/NameLine';
import { type RowParts, rankVars } from './BoardRow';
import { LeaderBurst } from './LeaderBurst';
import { LeaderCrown } from './LeaderCrown';
import { RowValue } from './RowValue';

/** Against the size of the faces in a list. */
const faceShare = (place: number): number => (place === 1 ? 2.1 : place <= 3 ? 1.7 : 1.4);

/** Two lines have room for them. A browser would show fewer, as it leaves out whole words, and may take the wrong end. */
const mostLetters = 22;

/** One of the first places, on the stand. */
export function BoardSpot(parts: RowParts) {
  const { row, place, color, design, options, leaderId } = parts;
  const { shows, avatarSize, fx } = options;
  return (
    <div
      className="lb-spot"
      data-place={place}
      data-enters={shows.animateEntries ? '' : undefined}
      style={rankVars(color)}
    >
      {shows.showCrown && place <= 3 && (
        <LeaderCrown place={place} color={color} size={place === 1 ? 26 : 19} />
      )}
      <span className="lb-halo" data-glow-part="ring" data-bare={shows.showAvatar ? undefined : ''}>
        <i className="lb-halo-ring" />
        {shows.showAvatar && (
          <Face user={row} size={avatarSize * faceShare(place)} glow={false} className="lb-avatar" />
        )}
        {shows.showRank && (
          <span className="lb-badge" data-own-color="">
            {place}
          </span>
        )}
        {place === 1 && fx.leader && leaderId > 0 && <LeaderBurst key={leaderId} color={color} />}
      </span>
      {shows.showUsername &&
        (design === 'grandstand' ? (
          <FittedName name={shortenText(row.name, mostLetters)} className="lb-name lb-two-lines" />
        ) : (
          <NameLine name={row.name} className="lb-name" />
        ))}
      <RowValue {...parts} />
    </div>
  );
}
