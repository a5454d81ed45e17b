import type { LiveUser } from '@/core/model/events/events';
import { translate } from '@/core/model/text/translate';

export type TestRole = 'viewer' | 'follower' | 'subscriber' | 'moderator';

export const highestTeamLevel = 50;

const marks: Record<TestRole, Partial<LiveUser>> = {
  viewer: {},
  follower: { follower: true },
  subscriber: { follower: true, subscriber: true },
  moderator: { follower: true, moderator: true },
};

/** Whom the studio's test events come from. What they are not is left out, as in events of the live room. */
export function sampleTestUser(role: TestRole, level: number): LiveUser {
  const teamLevel = Math.min(highestTeamLevel, Math.max(0, Math.round(level)));
  return {
    id: 'test_user',
    name: translate('צופה לדוגמה'),
    ...marks[role],
    ...(teamLevel > 0 && { teamLevel }),
  };
}
