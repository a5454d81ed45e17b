/*
 * Draws one player's face at its place in the arena, with the shield count and luck mark while
 * standing, or a cross after a fall. The comparison at the end spares seats that have not changed:
 * places are compared by their numbers, because each call of `seatPlace` builds a new object,
 * while players are compared by identity, so a change must arrive as a new object.
 */
import { memo } from 'react';
import { Face } from '@/overlay/art/Face';
import type { RoyalePlayer } from '../rules';
import type { SeatPlace } from './seats';

interface RoyaleSeatProps {
  player: RoyalePlayer;
  place: SeatPlace;
}

/** A player with what protects them, or fallen. The layer is as large as the arena, so that percent are those of it. */
export const RoyaleSeat = memo(
  function RoyaleSeat({
    player: { user, shields, luck, revived, fell },
    place: { x, y, size },
  }: RoyaleSeatProps) {
    // The key on the seat joins storm and revival numbers: falling in storm 4 and coming back goes
    // from `0 0` to `4 0` to `0 1`, with a new element each time.
    const stands = fell === 0;
    return (
      <div className="br-place" style={{ transform: `translate(${x}%, ${y}%)` }}>
        <div
          key={`${fell} ${revived}`}
          className="br-seat"
          data-fell={stands ? undefined : ''}
          data-shield={stands && shields > 0 ? '' : undefined}
        >
          <Face user={user} size={size} glow={false} />
          {stands && shields > 0 && <b className="br-shields">{shields}</b>}
          {stands && luck > 0 && <i className="br-luck" />}
          {!stands && (
            <svg className="br-cross" viewBox="0 0 20 20" aria-hidden="true">
              <path d="m4 4 12 12M16 4 4 16" />
            </svg>
          )}
        </div>
      </div>
    );
  },
  (before, after) =>
    before.player === after.player &&
    before.place.x === after.place.x &&
    before.place.y === after.place.y &&
    before.place.size === after.place.size,
);
