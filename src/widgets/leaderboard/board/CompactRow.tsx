/*
 * Draws one place below the stand as a single line, where rank, face and name can each be switched
 * off but the value stays.
 */
import { Face } from '@/overlay/art/Face';
import { NameLine } from '@/overlay/text/NameLine';
import { type RowParts, rankVars } from './BoardRow';
import { RowValue } from './RowValue';

/** A place below the stand. */
export function CompactRow(parts: RowParts) {
  const { row, place, color, options } = parts;
  // Already fitted to the room by the board, not as the streamer set it; at 40 the face gets 34.
  const { shows, avatarSize } = options;
  return (
    <div className="lb-compact" data-glow-part="card" style={rankVars(color)}>
      {shows.showRank && <span className="lb-rank">{place}</span>}
      {shows.showAvatar && <Face user={row} size={0.85 * avatarSize} className="lb-avatar" />}
      {shows.showUsername && <NameLine name={row.name} className="lb-name" />}
      <RowValue {...parts} />
    </div>
  );
}
