/*
 * Makes the join for demos and previews: the same viewer for any `id`, greeted as 'top' under the
 * usual rules.
 */
import { sampleUser } from '@/overlay/queues/sampleUser';
import type { EntranceJoin } from './rules';

export const sampleJoin = (id: number): EntranceJoin => ({
  id,
  user: sampleUser(0),
  at: 0,
  rank: 1,
  coins: 12_500,
  fanLevel: 18,
  vip: false,
  moderator: false,
  subscriber: true,
  test: false,
});
