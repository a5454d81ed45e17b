/*
 * Draws a snowflake by repeating one arm, which points up from the centre at 12 12, every 60
 * degrees.
 */
import { type IconProps, PartyIcon } from './PartyIcon';

const arm = 'M12 12V2M9 4.2l3 2.6 3-2.6';

export function SnowIcon({ size }: IconProps) {
  return (
    <PartyIcon size={size} box="0 0 24 24">
      <g fill="none" stroke="#bfe6ff" strokeWidth="2" strokeLinecap="round" strokeLinejoin="round">
        {[0, 60, 120, 180, 240, 300].map(turn => (
          <path key={turn} d={arm} transform={`rotate(${turn} 12 12)`} />
        ))}
      </g>
    </PartyIcon>
  );
}
