/*
 * Draws a tag for each of the first three jumps in the order given, so the caller's order decides
 * who is seen. A tag's animation style is counted from the moment of its jump.
 */
import { Face } from '@/overlay/art/Face';
import { useSince } from '@/overlay/party/useSince';
import type { RocketRider } from '../rules';
import { ParachuteMark } from './ParachuteMark';

const mostTags = 3;

/** Those who have jumped float away from the rocket. */
export const JumpTags = ({ jumps }: { jumps: readonly RocketRider[] }) => (
  <div className="rc-jumps">
    {jumps.slice(0, mostTags).map(rider => (
      <JumpTag key={`${rider.user.id} ${rider.at}`} rider={rider} />
    ))}
  </div>
);

/**
 * In the list of jumps, `at` is the moment of the jump: jumpAt writes it there, while the rider in
 * the flight's map keeps the time of boarding.
 */
function JumpTag({ rider: { user, jumped, at } }: { rider: RocketRider }) {
  return (
    <span className="rc-jump" style={useSince(at)}>
      <ParachuteMark size={14} />
      <Face user={user} size={13} />
      {jumped.toFixed(2)}×
    </span>
  );
}
