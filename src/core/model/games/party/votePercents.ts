import { shareOut } from '../sums';

/** Whole percentages that add up to 100, or all 0 before anybody has voted. */
export const votePercents = (counts: readonly number[]): number[] => shareOut(100, counts);
