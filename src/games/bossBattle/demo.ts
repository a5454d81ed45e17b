import type { GameViewer } from '@/core/model/games/gameViewer';
import { applyBossHit, type BossBook, type BossHit, newBossBook, nextBossWave } from './book';
import { type BossRules, bossRulesDefaults } from './rules';

/** Fast enough to see a wave fall while choosing a look. */
export const bossDemoRules: BossRules = {
  ...bossRulesDefaults,
  baseHp: 2600,
  koSeconds: 4,
  likeCapPerWave: 60,
};

const heart = {
  gift: 'Heart',
  coins: 10,
  image:
    'https://p16-webcast.tiktokcdn.com/img/maliva/webcast-va/dd300fd35a757d751301fba862a258f1~tplv-obj.jpg',
};
const coins = { gift: 'Coins', coins: 99 };
const galaxy = { gift: 'Galaxy', coins: 1000 };

/** A battle that fights itself, for previews: every step is a hit, or waits for the next wave. */
export const bossDemo = (viewers: readonly GameViewer[]) => {
  const viewer = (number: number) => viewers[number % viewers.length]!;

  /** The boss as a preview opens: hurt already, and with fighters on its board. */
  function start(): BossBook {
    const hurt = [180, 260, 99, 140, 60, 320].reduce(
      (book, worth, index) => {
        const hit: BossHit = { ...viewer(index), kind: 'gift', gift: coins.gift, coins: worth };
        return applyBossHit(book, hit, bossDemoRules, 0).book;
      },
      newBossBook(bossDemoRules, 1),
    );
    return { ...hurt, hits: [] };
  }

  function step(book: BossBook, count: number, now: number): BossBook {
    if (book.ko) return now >= book.respawnAt ? nextBossWave(book, bossDemoRules) : book;
    return applyBossHit(book, hitOf(count), bossDemoRules, now).book;
  }

  function hitOf(count: number): BossHit {
    const attacker = viewer(7 * count + (count % 3));
    if (count % 9 === 0) return { ...attacker, kind: 'gift', ...galaxy };
    if (count % 3 === 0) return { ...attacker, kind: 'like', likes: 15 };
    const gift = count % 2 === 0 ? heart : coins;
    return { ...attacker, kind: 'gift', ...gift, coins: gift.coins * (1 + (count % 4)) };
  }

  return { everyMs: 900, start, step };
};
