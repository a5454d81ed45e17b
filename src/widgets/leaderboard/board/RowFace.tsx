import { Face } from '@/overlay/art/Face';
import { Flame } from '@/overlay/art/Flame';
import { flamePalette } from '@/overlay/art/themes';
import type { RowParts } from './BoardRow';
import { LaurelWreath } from './LaurelWreath';
import { LeaderBurst } from './LeaderBurst';
import { LeaderCrown } from './LeaderCrown';

/** These crown the leader alone: their other places have a mark of their own. */
const crownsLeaderOnly: readonly string[] = ['inferno', 'neon-shards', 'holo-foil', 'royal-wreath'];

/** The viewer's picture with all that a list design puts around it. */
export function RowFace({ row, place, color, design, options, leaderId }: RowParts) {
  const { shows, avatarSize, fx } = options;
  const isLeader = place === 1;
  const hasCrown = shows.showCrown && place <= (crownsLeaderOnly.includes(design) ? 1 : 3);
  const hasBurst = isLeader && fx.leader && leaderId > 0;
  const hasFrame = design === 'inferno' || design === 'royal-wreath';
  if (!hasFrame && !shows.showAvatar && !hasCrown && !hasBurst) return null;
  return (
    <span className="lb-face" data-bare={hasFrame || shows.showAvatar ? undefined : ''}>
      {design === 'inferno' && (
        <Flame
          palette={flamePalette(place - 1)}
          // The design tells its height, which is 1.4 times its width.
          size={(avatarSize * (isLeader ? 1.85 : 1.6)) / 1.4}
          live={place <= 5}
        />
      )}
      {design === 'royal-wreath' && <LaurelWreath color={color} />}
      {shows.showAvatar && (
        <Face
          user={row}
          size={avatarSize * (design === 'inferno' && isLeader ? 1.12 : 1)}
          className="lb-avatar"
        />
      )}
      {hasCrown && <LeaderCrown place={place} color={color} size={isLeader ? 15 : 12} />}
      {hasBurst && <LeaderBurst key={leaderId} color={color} />}
    </span>
  );
}
