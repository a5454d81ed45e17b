/*
 * Lists the passengers before the explosion, or a line of text when there are none. RiderTag draws
 * one passenger and leaves the figure beside the name to its caller, so that the results can use
 * the same tag with a payout.
 */
import type { ReactNode } from 'react';
import { formatCompact } from '@/core/model/text/numbers';
import { translate } from '@/core/model/text/translate';
import { Face } from '@/overlay/art/Face';
import { NameLine } from '@/overlay/text/NameLine';
import type { RocketRider } from '../rules';
import { ParachuteMark } from './ParachuteMark';

/**
 * Riders beyond the eighth are left out, in the order in which they come.
 */
const mostRiders = 8;

/** Who flies along: with the bet, or with the multiplier of the jump. */
export function Riders({ riders }: { riders: readonly RocketRider[] }) {
  if (riders.length === 0) return <p className="rc-empty">{translate('עוד אין נוסעים')}</p>;
  return (
    <ul className="rc-riders">
      {riders.slice(0, mostRiders).map(rider => (
        <RiderTag key={rider.user.id} rider={rider}>
          {rider.jumped > 0 ? `${rider.jumped.toFixed(2)}×` : formatCompact(rider.bet)}
        </RiderTag>
      ))}
    </ul>
  );
}

interface RiderTagProps {
  rider: RocketRider;
  /**
   * The figure under the name: a bet, a multiplier or a payout.
   */
  children: ReactNode;
}

export function RiderTag({ rider: { user, jumped, crashed, parachute }, children }: RiderTagProps) {
  // The jump is asked first, so whoever got off counts as out whatever `crashed` says. Without a
  // jump a rider is aboard until the flight is settled, and down from then on, also when a
  // parachute saved the bet.
  const standing = jumped > 0 ? 'out' : crashed ? 'down' : 'aboard';
  return (
    <li className="rc-rider" data-standing={standing} data-own-color="">
      {/* Over the face: beside it, it would take the room of the name. */}
      <span className="rc-passenger">
        <Face user={user} size={12} />
        {parachute && jumped === 0 && <ParachuteMark size={9} />}
      </span>
      <div className="rc-who">
        <NameLine name={user.name} />
        <b dir="ltr">{children}</b>
      </div>
    </li>
  );
}
