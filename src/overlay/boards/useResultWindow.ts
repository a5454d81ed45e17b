import type { ChallengeStanding } from '@/core/model/challenges/teamChallenge';
import { useReached } from '@/overlay/time/useReached';

/** Whether the result of a challenge is still on screen. Whoever asks is drawn again when its time is over. */
export function useResultWindow(state: ChallengeStanding | undefined): boolean {
  const isEnded = state?.status === 'ended';
  const isOver = useReached(isEnded && state.resultMs > 0 ? state.endedAt + state.resultMs : 0);
  return isEnded && !isOver;
}
