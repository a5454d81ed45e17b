/** A widget as a profile stores it, and the closed list of kinds. */
export const baseWidgetKinds = [
  'goal',
  'gifters',
  'vip',
  'alerts',
  'chat',
  'viewers',
  'text',
  'screen',
  'wheel',
  'timer',
  'leaderboard',
  'lastEvent',
  'feed',
  'likeFountain',
  'giftCounter',
  'social',
  'auction',
  'teams',
  'giveaway',
  'followAlert',
  'likeAlert',
  'podium',
  'totalFollowers',
  'lastGift',
  'topGift',
  'coinJar',
  'fireworks',
  'supportLink',
  'actionsSlider',
  'giftBattle',
  'coinChallenge',
  'musicPlayer',
  'giftGallery',
] as const;

/** The registry kinds, package by package; the order of both is the order of every list made from them. */
export const registryKindsByPackage = {
  moments: ['entrance', 'levelUp', 'treasureBox', 'eventBar'],
  goals: ['tapGoal', 'hypeTrain', 'healthBar', 'likeBalloon', 'goalRotator'],
  stats: ['topStreak', 'stats'],
  reactions: ['giftCannon', 'emoteWall', 'avatarBomb', 'lootDrop'],
  play: ['poll', 'quiz', 'bingo', 'guessNumber', 'queue', 'rocketCrash', 'battleRoyale', 'hotPotato'],
  words: ['wordle', 'hangman', 'scramble', 'wordChain', 'oddOneOut'],
  arena: ['bossBattle', 'throneKing'],
  feeds: [
    'announcements',
    'giftFeed',
    'profileCard',
    'giftHint',
    'viewerShowcase',
    'supportBadge',
    'pointsChange',
  ],
  battles: ['tiktokBattle'],
} as const;

export type WidgetPackage = keyof typeof registryKindsByPackage;
export type BaseWidgetKind = (typeof baseWidgetKinds)[number];
export type RegistryWidgetKind = (typeof registryKindsByPackage)[WidgetPackage][number];
export type WidgetKind = BaseWidgetKind | RegistryWidgetKind;

export const packageOrder = Object.keys(registryKindsByPackage) as WidgetPackage[];
export const registryKindList: readonly RegistryWidgetKind[] = Object.values(registryKindsByPackage).flat();
export const allWidgetKinds: readonly WidgetKind[] = [...baseWidgetKinds, ...registryKindList];
export const goalKindList = registryKindsByPackage.goals;

export const isWidgetKind = (kind: unknown): kind is WidgetKind =>
  (allWidgetKinds as readonly unknown[]).includes(kind);

export const isRegistryKind = (kind: unknown): kind is RegistryWidgetKind =>
  (registryKindList as readonly unknown[]).includes(kind);

export type Orientation = 'portrait' | 'landscape';

/** In percent of the frame of one orientation, before the widget's `scale`. */
export interface WidgetRect {
  x: number;
  y: number;
  w: number;
  h: number;
}

/** Keys differ from kind to kind and may come from older versions: read them defensively. */
export type WidgetSettings = Record<string, unknown>;

export interface WidgetRecord {
  id: string;
  kind: WidgetKind;
  name: string;
  visible: boolean;
  scale: number;
  rect: Record<Orientation, WidgetRect>;
  settings: WidgetSettings;
}

/** Which of the eight action screens a `screen` widget is; anything that is no such number counts as the first. */
export function screenNumberOf(widget: Pick<WidgetRecord, 'settings'>): number {
  const screen = Number(widget.settings.screen);
  return Number.isInteger(screen) && screen >= 1 && screen <= 8 ? screen : 1;
}
