/*
 * Gives the dashboard what it shows around a widget: an icon for each kind and, for some, a link
 * to the screen where the streamer runs it. Icons are taken from the rows of the kinds. Links are
 * put together from the list of games, with entries written out here laid over them. A kind
 * without a link is simply absent, so whoever looks one up must expect `undefined`.
 */
import type { IconName } from '@/core/kit/drawings/iconNames';
import { gameKinds, gameNames } from '@/core/model/games/gameNames';
import { translate, translatedOnce } from '@/core/model/text/translate';
import type { RegistryKindRow } from '@/core/model/widgets/kinds/row';
import {
  kindRows,
  type RegistryWidgetKind,
  registryRows,
  type WidgetKind,
} from '@/core/model/widgets/widget';
import type { Route } from '@/core/routes';

/** What the dashboard shows of the registry kinds around their widgets. Their settings panels come from their folders. */
export const widgetEditorMeta: Record<
  RegistryWidgetKind,
  Pick<RegistryKindRow, 'icon' | 'test' | 'cardHeight'>
> = registryRows;

/**
 * Built from all kinds, not just those of the registry. `Object.fromEntries` forgets which keys it
 * was given, hence the cast.
 */
export const widgetIcons = Object.fromEntries(
  Object.entries(kindRows).map(([kind, { icon }]) => [kind, icon]),
) as Record<WidgetKind, IconName>;

/**
 * `page` is a `Route`, so a link to a screen that is not among the routes does not compile.
 */
export interface ControlLink {
  page: Route;
  label: string;
  icon: IconName;
}

/** Where the streamer runs what a widget only shows. */
export const widgetControlLinks = translatedOnce((): Partial<Record<WidgetKind, ControlLink>> => {
  const games: ControlLink = { page: 'games', label: translate('מפעילים במסך המשחקים'), icon: 'game' };
  const words: ControlLink = {
    page: 'games',
    label: translate('הפעלה, חוקים ושפה – במסך המשחקים'),
    icon: 'game',
  };
  // A game without a `card` gives an empty list, which `flatMap` drops, so it gets no link.
  // `game-words` leads to the same screen as the other cards, but under a label that also speaks
  // of language.
  const usual = gameKinds.flatMap(kind => {
    const { card } = gameNames[kind];
    return card ? [[kind, card === 'game-words' ? words : games] as const] : [];
  });
  // The order matters: entries below the spread replace the general link of a game of the same
  // kind.
  return {
    ...Object.fromEntries(usual),
    vip: { page: 'vip', label: translate('ניהול כניסות ה-VIP'), icon: 'star' },
    screen: { page: 'automations', label: translate('האוטומציות ששולחות למסך'), icon: 'zap' },
    wheel: { page: 'games', label: translate('עריכת האפשרויות בגלגל'), icon: 'game' },
    timer: { page: 'games', label: translate('שליטה בטיימר ובחוקים'), icon: 'game' },
    auction: { page: 'games', label: translate('שליטה במכירה הפומבית'), icon: 'game' },
    teams: { page: 'challenges', label: translate('שליטה בקבוצות'), icon: 'game' },
    giftBattle: { page: 'challenges', label: translate('שליטה באתגר המתנות'), icon: 'gift' },
    coinChallenge: { page: 'challenges', label: translate('שליטה באתגר המטבעות'), icon: 'coin' },
    giveaway: { page: 'giveaways', label: translate('ניהול ההגרלה'), icon: 'gift' },
    bossBattle: { page: 'games', label: translate('חוקי הקרב ושליטה בבוס'), icon: 'game' },
    throneKing: { page: 'games', label: translate('חוקי הכס וסבבים'), icon: 'game' },
    pointsChange: { page: 'points', label: translate('איך מרוויחים נקודות: מסך הנקודות'), icon: 'coin' },
    tiktokBattle: {
      page: 'battles',
      label: translate('מצב הקרב והדגמות: מסך קרבות טיקטוק'),
      icon: 'trophy',
    },
  };
});
