/*
 * Holds the fixed texts and cards of the overlays page: link cards for the stage, link cards for
 * the games, and the headings of the widget packages. Each is given to `translatedOnce` as a
 * function, and the page calls the result while it renders. The widgets' own cards are not listed
 * here; the page builds them from the registry in the same `ListedCard` shape.
 */
import { translate, translatedOnce } from '@/core/model/text/translate';
import type { WidgetPackage } from '@/core/model/widgets/widget';
import type { ListedCard } from '@/overlay/editing/linkCard/listedCard';

/**
 * `linkKey` says which link the card is about, and `test` names the event to try it with. Several
 * cards share an event: `follow` serves both the follower alert and the follower total. Cards such
 * as `social` and `viewers` have no `test`. Heights differ by card, from 140 to 300.
 */
export const stageLinkCards = translatedOnce((): ListedCard[] => [
  { linkKey: 'followAlert', title: translate('התראת עוקב'), icon: 'user', test: 'follow', height: 170 },
  { linkKey: 'likeAlert', title: translate('התראת לייקים'), icon: 'heart', test: 'like', height: 170 },
  { linkKey: 'podium', title: translate('טופ 3 בשידור'), icon: 'crown', test: 'gift', height: 240 },
  {
    linkKey: 'totalFollowers',
    title: translate('סה״כ עוקבים (חי)'),
    icon: 'users',
    test: 'follow',
    height: 240,
  },
  { linkKey: 'lastGift', title: translate('המתנה האחרונה'), icon: 'gift', test: 'gift', height: 300 },
  {
    linkKey: 'topGift',
    title: translate('המתנה הגבוהה השבוע'),
    icon: 'trophy',
    test: 'bigGift',
    height: 300,
  },
  { linkKey: 'giftGallery', title: translate('גלריית מתנות'), icon: 'gift', height: 300 },
  { linkKey: 'coinJar', title: translate('צנצנת מטבעות'), icon: 'coin', test: 'gift', height: 260 },
  {
    linkKey: 'fireworks',
    title: translate('זיקוקים אינטראקטיביים'),
    icon: 'sparkle',
    test: 'bigGift',
    height: 240,
  },
  { linkKey: 'social', title: translate('רשתות חברתיות'), icon: 'globe', height: 140 },
  { linkKey: 'supportLink', title: translate('לינק תמיכה'), icon: 'link', height: 140 },
  { linkKey: 'likeFountain', title: translate('מזרקת לבבות'), icon: 'heart', test: 'like', height: 220 },
  { linkKey: 'actionsSlider', title: translate('סליידר אקשנים'), icon: 'zap', height: 140 },
  { linkKey: 'viewers', title: translate('מונה צופים'), icon: 'eye', height: 140 },
]);

/**
 * None of the game cards names a test event.
 */
export const gameLinkCards = translatedOnce((): ListedCard[] => [
  { linkKey: 'wheel', title: translate('גלגל מזל'), icon: 'wheel', height: 300 },
  { linkKey: 'timer', title: translate('טיימר סאבאתון'), icon: 'clock', height: 200 },
  { linkKey: 'auction', title: translate('מכירה פומבית'), icon: 'coin', height: 260 },
  { linkKey: 'teams', title: translate('ניקוד קבוצות'), icon: 'users', height: 240 },
]);

/**
 * The `Record` type makes the compiler ask for a label for every `WidgetPackage`, so a package
 * added to that type does not build until it has a heading here. The page looks labels up by
 * package name.
 */
export const packageLabels = translatedOnce(
  (): Record<WidgetPackage, string> => ({
    moments: translate('רגעים והתראות'),
    goals: translate('יעדים ומדים'),
    stats: translate('דירוגים ונתונים'),
    reactions: translate('אפקטים על המסך'),
    play: translate('משחקי קהל'),
    words: translate('משחקי מילים'),
    arena: translate('משחקי מתנות'),
    feeds: translate('טקסט, פידים ורשתות'),
    battles: translate('קרבות טיקטוק'),
  }),
);
