import type { Turn } from '../gameEngine';

const longestPauseMs = 30 * 60 * 1000;

/**
 * Whether a game that has not ended is one of an earlier stream, where nobody has played since. One that was made ready
 * before the stream, or goes on through a short break, isn't.
 */
export const isLeftBehind = (playedAt: number, { now }: Turn): boolean => now - playedAt > longestPauseMs;
