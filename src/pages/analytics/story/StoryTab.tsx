import type { LiveState } from '@/core/model/live/live';
import type { StreamSession } from '@/core/model/viewers/viewers';

interface StoryTabProps {
  live: LiveState;
  /** The newest stream that is kept; what the picture tells of while nothing is on air. */
  latest: StreamSession | null;
}

export function StoryTab(_: StoryTabProps) {
  return null;
}
