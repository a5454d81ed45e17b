import type { IconName } from '@/core/kit/drawings/iconNames';
import { translate, translatedOnce } from '@/core/model/text/translate';
import type { BaseWidgetKind, RegistryWidgetKind, WidgetKind } from '@/core/model/widgets/widget';

/** What the dashboard shows of each kind around its widgets. Their settings panels come from the kinds' folders. */
export interface WidgetEditorEntry {
  icon: IconName;
  /** The test event that shows the widget at work. */
  test?: 'join' | 'chat' | 'treasure' | 'gift' | 'bigGift' | 'like' | 'follow';
  /** Of the preview on the card of the kind's own link, in pixels. */
  cardHeight?: number;
}

export const widgetEditorMeta: Record<RegistryWidgetKind, WidgetEditorEntry> = {
  entrance: { icon: 'user', test: 'join' },
  levelUp: { icon: 'star', test: 'chat' },
  treasureBox: { icon: 'gift', test: 'treasure' },
  eventBar: { icon: 'list', test: 'gift' },
  tapGoal: { icon: 'target', test: 'like' },
  hypeTrain: { icon: 'zap', test: 'bigGift' },
  healthBar: { icon: 'heart', test: 'gift' },
  likeBalloon: { icon: 'heart', test: 'like' },
  goalRotator: { icon: 'target', test: 'like' },
  topStreak: { icon: 'trophy', cardHeight: 220 },
  stats: { icon: 'chart', cardHeight: 200 },
  giftCannon: { icon: 'gift', test: 'gift' },
  emoteWall: { icon: 'sparkle', test: 'chat' },
  avatarBomb: { icon: 'users', test: 'gift' },
  lootDrop: { icon: 'coin', test: 'bigGift' },
  poll: { icon: 'chart' },
  quiz: { icon: 'help' },
  bingo: { icon: 'grid' },
  guessNumber: { icon: 'target' },
  queue: { icon: 'list' },
  rocketCrash: { icon: 'zap' },
  battleRoyale: { icon: 'crown' },
  hotPotato: { icon: 'sparkle' },
  wordle: { icon: 'grid', cardHeight: 300 },
  hangman: { icon: 'edit', cardHeight: 280 },
  scramble: { icon: 'refresh', cardHeight: 200 },
  wordChain: { icon: 'link', cardHeight: 300 },
  oddOneOut: { icon: 'image', cardHeight: 220 },
  bossBattle: { icon: 'target', test: 'bigGift' },
  throneKing: { icon: 'crown', test: 'bigGift' },
  announcements: { icon: 'bell' },
  giftFeed: { icon: 'gift', test: 'gift' },
  profileCard: { icon: 'user', test: 'follow' },
  giftHint: { icon: 'zap', test: 'gift' },
  viewerShowcase: { icon: 'eye', test: 'chat' },
  supportBadge: { icon: 'star', test: 'bigGift' },
  pointsChange: { icon: 'coin', test: 'gift' },
  tiktokBattle: { icon: 'trophy', cardHeight: 220 },
};

const baseIcons: Record<BaseWidgetKind, IconName> = {
  goal: 'target',
  gifters: 'crown',
  vip: 'star',
  alerts: 'bell',
  chat: 'chat',
  viewers: 'eye',
  text: 'edit',
  screen: 'monitor',
  wheel: 'wheel',
  timer: 'clock',
  leaderboard: 'trophy',
  lastEvent: 'user',
  feed: 'list',
  likeFountain: 'heart',
  giftCounter: 'gift',
  social: 'globe',
  auction: 'coin',
  teams: 'users',
  giveaway: 'sparkle',
  followAlert: 'user',
  likeAlert: 'heart',
  podium: 'crown',
  totalFollowers: 'users',
  lastGift: 'gift',
  topGift: 'trophy',
  coinJar: 'coin',
  fireworks: 'sparkle',
  supportLink: 'link',
  actionsSlider: 'zap',
  giftBattle: 'gift',
  coinChallenge: 'coin',
  musicPlayer: 'music',
  giftGallery: 'gift',
};

const registryIcons = Object.fromEntries(
  Object.entries(widgetEditorMeta).map(([kind, { icon }]) => [kind, icon]),
) as Record<RegistryWidgetKind, IconName>;

export const widgetIcons: Record<WidgetKind, IconName> = { ...baseIcons, ...registryIcons };

export interface ControlLink {
  /** A page of the dashboard. */
  href: `#/${string}`;
  label: string;
  icon: IconName;
}

/** Where the streamer runs what a widget only shows. */
export const widgetControlLinks = translatedOnce((): Partial<Record<WidgetKind, ControlLink>> => {
  const games: ControlLink = { href: '#/games', label: translate('מפעילים במסך המשחקים'), icon: 'game' };
  const words: ControlLink = {
    href: '#/games',
    label: translate('הפעלה, חוקים ושפה – במסך המשחקים'),
    icon: 'game',
  };
  return {
    vip: { href: '#/vip', label: translate('ניהול כניסות ה-VIP'), icon: 'star' },
    screen: { href: '#/automations', label: translate('האוטומציות ששולחות למסך'), icon: 'zap' },
    wheel: { href: '#/games', label: translate('עריכת האפשרויות בגלגל'), icon: 'game' },
    timer: { href: '#/games', label: translate('שליטה בטיימר ובחוקים'), icon: 'game' },
    auction: { href: '#/games', label: translate('שליטה במכירה הפומבית'), icon: 'game' },
    teams: { href: '#/challenges', label: translate('שליטה בקבוצות'), icon: 'game' },
    giftBattle: { href: '#/challenges', label: translate('שליטה באתגר המתנות'), icon: 'gift' },
    coinChallenge: { href: '#/challenges', label: translate('שליטה באתגר המטבעות'), icon: 'coin' },
    giveaway: { href: '#/giveaways', label: translate('ניהול ההגרלה'), icon: 'gift' },
    poll: games,
    quiz: games,
    bingo: games,
    guessNumber: games,
    queue: games,
    rocketCrash: games,
    battleRoyale: games,
    hotPotato: games,
    wordle: words,
    hangman: words,
    scramble: words,
    wordChain: words,
    oddOneOut: words,
    bossBattle: { href: '#/games', label: translate('חוקי הקרב ושליטה בבוס'), icon: 'game' },
    throneKing: { href: '#/games', label: translate('חוקי הכס וסבבים'), icon: 'game' },
    pointsChange: { href: '#/points', label: translate('איך מרוויחים נקודות: מסך הנקודות'), icon: 'coin' },
    tiktokBattle: {
      href: '#/battles',
      label: translate('מצב הקרב והדגמות: מסך קרבות טיקטוק'),
      icon: 'trophy',
    },
  };
});
