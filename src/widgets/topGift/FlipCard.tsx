import { type ReactNode, useState } from 'react';
import type { ChatUser } from '@/core/model/events/events';
import { Face } from '@/overlay/art/Face';
import { useRepeat } from '@/overlay/time/useRepeat';

interface FlipCardProps {
  user: ChatUser;
  flips: boolean;
  /** The front. */
  children: ReactNode;
}

const roundMs = 9000;

/** Turns from the gift to the face of whoever sent it, and on to the gift again. */
export function FlipCard({ user, flips, children }: FlipCardProps) {
  // Half turns, always in the same direction. The gift is in front at the even ones.
  const [turns, setTurns] = useState(0);
  const turnTo = (side: number) => () => setTurns(old => (old % 2 === side ? old : old + 1));
  useRepeat(turnTo(1), roundMs, { active: flips, firstMs: 0.4 * roundMs });
  useRepeat(turnTo(0), roundMs, { active: flips, firstMs: 0.88 * roundMs });
  return (
    <div className="tg-flip">
      <div className="tg-turning" style={{ transform: `rotateY(${flips ? turns * 180 : 0}deg)` }}>
        <div className="tg-front">{children}</div>
        {flips && (
          <div className="tg-back">
            <Face user={user} className="tg-face" />
          </div>
        )}
      </div>
    </div>
  );
}
