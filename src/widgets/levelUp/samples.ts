/*
 * Makes a sample rise from 11 to 12, where just the `id` differs between calls.
 */
import { sampleUser } from '@/overlay/queues/sampleUser';
import type { LevelRise } from './rules';

export const sampleLevelUp = (id: number): LevelRise => ({
  id,
  user: sampleUser(1),
  from: 11,
  to: 12,
  at: 0,
  ladder: 'fan',
  test: false,
});
