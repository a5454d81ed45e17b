/*
 * Describes two game widgets as data, a boss battle and a throne; both read the `games` input and
 * no live stats, so a changed figure alone is no reason to draw them again.
 */
import { games } from './reads';
import type { RegistryKindRow } from './row';
import { fitted } from './sizes';

export const arenaKinds = {
  bossBattle: {
    category: 'games',
    name: 'קרב בוס',
    description: 'הצופים מורידים לבוס חיים במתנות ובלייקים',
    portrait: [8, 14, 84, 34],
    landscape: [30, 6, 40, 60],
    icon: 'target',
    test: 'bigGift',
    design: fitted(300, 220),
    reads: games,
    // Built anew at each call, so changing one result leaves the next one's defaults alone.
    settings: () => ({ theme: 'starforge', topCount: 3, showHint: true }),
  },
  throneKing: {
    category: 'games',
    name: 'מלך הכס',
    description: 'התומך הגדול יושב על הכס עד שמישהו עוקף אותו',
    portrait: [22, 14, 56, 31],
    landscape: [39, 8, 22, 52],
    icon: 'crown',
    test: 'bigGift',
    design: fitted(200, 200),
    reads: games,
    settings: () => ({ theme: 'galaxy' }),
  },
} satisfies Record<string, RegistryKindRow>;
