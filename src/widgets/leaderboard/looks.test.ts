/*
 * Pins down how a design's own effects, place colours and glow give way to what the streamer has
 * set.
 */
import { expect, test } from 'vitest';
import { resolveGlow } from '@/overlay/looks';
import { leaderboardDesign, leaderboardFxOn, rankColors } from './themes';

const neon = leaderboardDesign('neon-shards')!;

test('an effect is as the design has it until the streamer decides', () => {
  const trend = (fxTrend?: unknown) => leaderboardFxOn(neon, { fxTrend }, 'trend');
  // Unset and empty leave it to the design, which has the trend on; the text 'true' isn't the
  // boolean and counts as off.
  expect([undefined, '', true, false, 'true'].map(trend)).toEqual([true, true, true, false, false]);
  expect(leaderboardFxOn(leaderboardDesign('hearts')!, {}, 'gain')).toBe(false);
});

test('every place has a colour, and the first three may have the streamer’s', () => {
  const chosen = { rank1Color: '#010203', rank2Color: 'red' };
  // Three colours come back even for one place, and 'red' gives way to the design's own.
  expect(rankColors(neon, chosen, 1)).toEqual(['#010203', neon.ranks[1], neon.ranks[2]]);
  // Past the design's last colour they start again from its first.
  expect(rankColors(neon, {}, 20)).toEqual([...neon.ranks, ...neon.ranks]);
  expect(rankColors({ ranks: [] }, {}, 2)).toEqual(['#ffffff', '#ffffff', '#ffffff']);
});

test('glows in the colour of its design, which draws the glow itself', () => {
  const glow = (settings: object) => {
    const { on, style, colors } = resolveGlow({ kind: 'leaderboard', settings: { ...settings } });
    return [on, style, ...colors];
  };
  expect(glow({ design: 'gold' })).toEqual([false, 'theme', '#ffd700']);
  expect(glow({ design: 'gold', accentColor: '#123456' })).toEqual([false, 'theme', '#123456']);
  expect(glow({ design: 'classic' })).toEqual([false, 'soft', '#ffcb45']);
});
