/*
 * Makes chests with a fixed user and 500 coins; callers choose only id and drop time.
 */
import { sampleUser } from '@/overlay/queues/sampleUser';
import type { TreasureBox } from './rules';

export const sampleAgeMs = 96_000;

export const sampleBox = (id: number, at: number): TreasureBox => ({
  id,
  user: sampleUser(2),
  coins: 500,
  at,
});
