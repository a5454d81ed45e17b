/** What the studio offers to add. */
import { translate, translatedOnce } from '../text/translate';
import type { CatalogueGroupKey } from './catalogueGroups';
import type { WidgetKind, WidgetRect, WidgetSettings } from './widget';
import { kindsInCategory } from './widgetRegistry';

/**
 * One heading of the add-widget list with the kinds under it. The shape serves twice: `baseGroups`
 * holds the hand-written part, and `widgetCatalogue` returns copies of it with the registry kinds
 * appended.
 */
export interface CatalogueGroup {
  /**
   * Compared with the `category` of the registry rows to find the kinds that join this group. A
   * category without a group here would keep its kinds out of the catalogue.
   */
  key: CatalogueGroupKey;
  /**
   * Already translated and meant for display; matching goes by `key`.
   */
  name: string;
  /**
   * The order counts. Hand-listed kinds come first, then registry kinds in package order: in
   * `basic`, `stats` comes somewhere after `screen`. A group that is still empty after the merge
   * is dropped.
   */
  kinds: WidgetKind[];
}

/**
 * Kinds are listed by hand here because a plain `KindRow` has no category. Don't add a registry
 * kind: it would appear twice, once from this list and once through its row. Groups with an empty
 * list, such as `meters`, live on registry rows alone. `widgetCatalogue` builds new arrays instead
 * of pushing into these, so repeated calls don't make the lists grow.
 */
const baseGroups = translatedOnce((): CatalogueGroup[] => [
  { key: 'basic', name: translate('בסיסי'), kinds: ['alerts', 'chat', 'viewers', 'text', 'screen'] },
  { key: 'alerts', name: translate('התראות'), kinds: ['followAlert', 'likeAlert', 'fireworks'] },
  { key: 'viewers', name: translate('צופים ומובילים'), kinds: ['gifters', 'podium', 'feed', 'vip'] },
  {
    key: 'gifts',
    name: translate('מתנות ולייקים'),
    kinds: ['giftGallery', 'lastGift', 'topGift', 'coinJar', 'giftCounter', 'likeFountain', 'actionsSlider'],
  },
  { key: 'meters', name: translate('יעדים ומדים'), kinds: [] },
  {
    key: 'games',
    name: translate('משחקים ואתגרים'),
    kinds: ['wheel', 'timer', 'auction', 'teams', 'giftBattle', 'coinChallenge', 'giveaway'],
  },
  { key: 'words', name: translate('משחקי מילים'), kinds: [] },
  { key: 'reactions', name: translate('אפקטים על המסך'), kinds: [] },
  { key: 'other', name: translate('אחר'), kinds: ['totalFollowers', 'musicPlayer', 'social', 'supportLink'] },
]);

/** `goal`, `leaderboard` and `lastEvent` are in no group: they come as presets. */
export const widgetCatalogue = (includeUnready = false): CatalogueGroup[] =>
  baseGroups()
    .map(group => ({ ...group, kinds: [...group.kinds, ...kindsInCategory(group.key, includeUnready)] }))
    .filter(group => group.kinds.length > 0);

/**
 * A ready-made variant of a kind, which lets one kind be offered several times under different
 * names. `widgetFromPreset` turns it into a record: it makes a new widget of the kind, replaces
 * the name and merges the settings.
 */
export interface WidgetPreset {
  /**
   * Not copied into the widget. The keys used below are also valid link keys, and `parseLinkKey`
   * resolves them to the same kind from its own tables. A change of metric therefore has to be
   * made in both places: `top-gifts` means `coins` here and there.
   */
  key: string;
  /**
   * Decides which defaults the preset's settings are laid over, and the place in the frame.
   */
  kind: WidgetKind;
  /**
   * Copied into the new record in place of the kind's own name, so a later change of wording
   * doesn't rename widgets that were already made.
   */
  name: string;
  /**
   * Stays in the catalogue; the created widget doesn't carry it.
   */
  description: string;
  /** Laid over the kind's default settings. */
  settings: WidgetSettings;
}

/**
 * Unlike `CatalogueGroup` it has no key, since nothing is merged in from the registry: a preset
 * shows up only if it is written out below.
 */
export interface WidgetPresetGroup {
  name: string;
  presets: WidgetPreset[];
}

/**
 * Each preset states just what sets it apart; the rest comes from the kind's defaults. The merge
 * is shallow, so a nested value would replace the default one whole. In the `lastEvent` presets,
 * `kind` inside `settings` is a setting and not the widget's kind: `last-like` makes a record of
 * kind `lastEvent` whose settings hold `kind: 'like'`. Translated leaderboard titles are stored as
 * plain text in the widget's settings.
 */
export const widgetPresets = translatedOnce((): WidgetPresetGroup[] => [
  {
    name: translate('יעדים'),
    presets: [
      {
        key: 'goal-likes',
        kind: 'goal',
        name: translate('יעד לייקים'),
        description: translate('מד שמתמלא עם הלייקים בשידור'),
        settings: { metric: 'likes', title: '' },
      },
      {
        key: 'goal-follows',
        kind: 'goal',
        name: translate('יעד עוקבים חדשים'),
        description: translate('כמה עוקבים חדשים הגיעו בשידור'),
        settings: { metric: 'follows', title: '' },
      },
      {
        key: 'goal-followers',
        kind: 'goal',
        name: translate('יעד סה״כ עוקבים'),
        description: translate('בדרך ליעד העוקבים של הערוץ'),
        settings: { metric: 'followersTotal', title: '' },
      },
      {
        key: 'goal-coins',
        kind: 'goal',
        name: translate('יעד מטבעות'),
        description: translate('כל המטבעות מהמתנות בשידור'),
        settings: { metric: 'coins', title: '' },
      },
      {
        key: 'goal-shares',
        kind: 'goal',
        name: translate('יעד שיתופים'),
        description: translate('כמה פעמים שיתפו את השידור'),
        settings: { metric: 'shares', title: '' },
      },
      {
        key: 'goal-heartme',
        kind: 'goal',
        name: translate('יעד Heart Me'),
        description: translate('לב שמתמלא מכל Heart Me'),
        settings: { metric: 'gift', gift: 'Heart Me', design: 'heartme', title: '', target: 100 },
      },
      {
        key: 'goal-donations',
        kind: 'goal',
        name: translate('יעד תרומות'),
        description: translate('התרומות מ-Streamlabs'),
        settings: { metric: 'donations', title: '' },
      },
    ],
  },
  {
    name: translate('טבלאות מובילים'),
    presets: [
      {
        key: 'top-likes',
        kind: 'leaderboard',
        name: translate('טופ לייקים'),
        description: translate('מי שלח הכי הרבה לייקים'),
        settings: { metric: 'likes', title: translate('טופ לייקים') },
      },
      {
        key: 'top-gifts',
        kind: 'leaderboard',
        name: translate('טופ מתנות'),
        description: translate('מי נתן הכי הרבה מטבעות בשידור'),
        settings: { metric: 'coins', title: translate('טופ מתנות') },
      },
      {
        key: 'top-shares',
        kind: 'leaderboard',
        name: translate('טופ שיתופים'),
        description: translate('מי שיתף הכי הרבה'),
        settings: { metric: 'shares', title: translate('טופ שיתופים') },
      },
      {
        key: 'top-chat',
        kind: 'leaderboard',
        name: translate('טופ צ׳אט'),
        description: translate('מי כתב הכי הרבה הודעות'),
        settings: { metric: 'chat', title: translate('טופ צ׳אט') },
      },
      {
        key: 'top-points',
        kind: 'leaderboard',
        name: translate('טופ נקודות'),
        description: translate('הנקודות של הצופים מכל השידורים'),
        settings: { metric: 'points', title: translate('טופ נקודות') },
      },
      {
        key: 'top-supporters',
        kind: 'leaderboard',
        name: translate('טופ 20 תומכים'),
        description: translate('התומכים הגדולים מכל הזמנים'),
        settings: { metric: 'supporters', title: translate('טופ 20 תומכים') },
      },
      {
        key: 'top-combined',
        kind: 'leaderboard',
        name: translate('טבלה משולבת'),
        description: translate('לייקים, מתנות ושיתופים מתחלפים'),
        settings: { metric: 'combined', title: '' },
      },
      {
        key: 'top-donors',
        kind: 'leaderboard',
        name: translate('התורמים המובילים'),
        description: translate('תורמים ב-Streamlabs'),
        settings: { metric: 'donors', title: '' },
      },
    ],
  },
  {
    name: translate('האחרון ש...'),
    presets: [
      {
        key: 'last-follow',
        kind: 'lastEvent',
        name: translate('העוקב האחרון'),
        description: translate('התמונה והשם של מי שעקב אחרון'),
        settings: { kind: 'follow' },
      },
      {
        key: 'last-like',
        kind: 'lastEvent',
        name: translate('הלייק האחרון'),
        description: translate('מי שלח את הלייק האחרון'),
        settings: { kind: 'like' },
      },
      {
        key: 'last-share',
        kind: 'lastEvent',
        name: translate('השיתוף האחרון'),
        description: translate('מי שיתף אחרון'),
        settings: { kind: 'share' },
      },
      {
        key: 'last-join',
        kind: 'lastEvent',
        name: translate('הכניסה האחרונה'),
        description: translate('מי נכנס לשידור אחרון'),
        settings: { kind: 'join' },
      },
      {
        key: 'last-gift',
        kind: 'lastEvent',
        name: translate('המתנה האחרונה (כרטיס)'),
        description: translate('מי שלח מתנה אחרון, ומה'),
        settings: { kind: 'gift' },
      },
      {
        key: 'last-subscribe',
        kind: 'lastEvent',
        name: translate('המנוי האחרון'),
        description: translate('המנוי החדש האחרון'),
        settings: { kind: 'subscribe' },
      },
      {
        key: 'last-donation',
        kind: 'lastEvent',
        name: translate('התרומה האחרונה'),
        description: translate('התרומה האחרונה מ-Streamlabs'),
        settings: { kind: 'donation' },
      },
      {
        key: 'last-topgifter',
        kind: 'lastEvent',
        name: translate('התומך הגדול בשידור'),
        description: translate('עם המתנות שלו מסתובבות סביבו'),
        settings: { kind: 'topgifter' },
      },
    ],
  },
]);

/** What the TikTok app itself covers of a portrait stream: top bar, the buttons on the right, bottom bar. */
export const defaultZoneRects: readonly WidgetRect[] = [
  { x: 0, y: 0, w: 100, h: 7 },
  { x: 85, y: 44, w: 15, h: 47 },
  { x: 0, y: 91, w: 100, h: 9 },
];
