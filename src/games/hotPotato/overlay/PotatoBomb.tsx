/*
 * Draws the bomb, a bar for its fuse and a glow that grows as time runs out. Both the bar and the
 * glow are reckoned from the longest fuse the setup allows, because the real length isn't in the
 * state; the bomb may burst while the bar still shows time.
 */
import { type CSSProperties, useState } from 'react';
import { useStillAt } from '@/core/time/motion';
import { useCalm } from '@/overlay/time/useCalm';
import { TimeBar } from '@/overlay/timeBar/TimeBar';
import type { PotatoState } from '../rules';
import { BombMark } from './BombMark';

interface PotatoBombProps {
  state: PotatoState;
  runs: boolean;
  stillAt: number | undefined;
}

/** Likes come by the hundred: the fuse follows them twice a second. */
const calmMs = 500;

/** The bomb with its fuse. Another bomb needs another `key`. */
export function PotatoBomb({ state, runs, stillAt }: PotatoBombProps) {
  const { holder, startedAt, maxFuseMs } = state;
  const burnt = useCalm(state.burnt, calmMs);
  // With a start at 1,000,000, a longest fuse of 30,000 and 4000 burnt by likes, the end is
  // 1,026,000. 0 stands for no lit fuse.
  const endsAt = holder && startedAt > 0 ? startedAt + maxFuseMs - burnt : 0;
  return (
    <div className="tk-bomb">
      <div key={holder ? `${holder.user.id} ${holder.at}` : ''} className="tk-catch">
        {endsAt > 0 && (
          <Heat key={endsAt} endsAt={endsAt} totalMs={maxFuseMs} runs={runs} stillAt={stillAt} />
        )}
        <BombMark />
      </div>
      <div className="tk-fuse">
        <TimeBar
          className="tk-fuse-left"
          endsAt={endsAt}
          totalMs={maxFuseMs}
          runs={runs && endsAt > 0}
          stillAt={stillAt}
        />
      </div>
    </div>
  );
}

interface HeatProps {
  endsAt: number;
  totalMs: number;
  runs: boolean;
  stillAt: number | undefined;
}

/** The bomb reddens until its longest fuse would be over. */
function Heat({ endsAt, totalMs, runs, stillAt }: HeatProps) {
  const pictureAt = useStillAt();
  const glows = runs && pictureAt === null;
  // Fixed at mounting, so that later renders don't shorten a glow already under way. When likes
  // move the end, the new key mounts another Heat.
  const [begin] = useState(Date.now);
  // With 9000 of 12,000 ms left the heat starts at 0.25 and has 9000 ms to go; past the end it
  // stays at 1. A still picture takes its own moment instead of the mounting time.
  const leftMs = Math.max(0, endsAt - (glows ? begin : (pictureAt ?? stillAt ?? Date.now())));
  return (
    <i
      className="tk-heat"
      data-run={glows ? '' : undefined}
      style={{ '--tk-heat': 1 - Math.min(1, leftMs / totalMs), '--tk-ms': `${leftMs}ms` } as CSSProperties}
    />
  );
}
