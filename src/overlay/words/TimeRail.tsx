import { TimeBar } from '@/overlay/timeBar/TimeBar';

interface TimeRailProps {
  round: number;
  startedAt: number;
  endsAt: number;
}

/** Drains from full to empty while a round runs. */
export const TimeRail = ({ round, startedAt, endsAt }: TimeRailProps) => (
  <div className="wd-rail" data-glow-part="bar">
    <TimeBar
      key={round}
      endsAt={endsAt}
      totalMs={Math.max(1, endsAt - startedAt)}
      runs={endsAt > Date.now()}
    />
  </div>
);
