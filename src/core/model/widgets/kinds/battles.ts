/*
 * Describes the TikTok battle widget as data: its texts, placement, natural size and starting
 * settings, with `games` as its one input.
 */
import { games } from './reads';
import type { RegistryKindRow } from './row';
import { fitted } from './sizes';

export const battlesKinds = {
  tiktokBattle: {
    category: 'games',
    name: 'קרב טיקטוק',
    description: 'הניקוד של שני הצדדים בקרב, חי, גם כשהיריב מפעיל ערפל',
    portrait: [2, 30, 96, 16],
    landscape: [20, 4, 60, 20],
    icon: 'trophy',
    cardHeight: 220,
    design: fitted(340, 132),
    reads: games,
    // A function rather than a shared object: whoever changes the result doesn't change these
    // defaults.
    settings: () => ({
      layout: 'bar',
      theme: 'tiktok',
      oursColor: '#ff2d55',
      theirsColor: '#2f80ff',
      oursLeft: true,
      showTop: true,
      showTimer: true,
      showFog: true,
      showBoosts: true,
      flash: true,
      hideIdle: true,
      size: 100,
    }),
  },
} satisfies Record<string, RegistryKindRow>;
