/*
 * Decides which goal designs are offered for a metric, in which groups and under which names.
 * designGroups sorts the ids into groups, and groupOf gives each id its translated label. Designs
 * made for subscribers or likes appear only with their own metric, ahead of the groups that any
 * metric gets.
 */
import { goalDesignIds, likeDesigns, superfanDesigns } from '@/core/model/goals/goalDesigns';
import { translate, translatedOnce } from '@/core/model/text/translate';

/** The designs that are no illustrations, in the order in which they are offered. */
export const basicDesigns = [
  'vertical',
  'pill',
  'line',
  'bar',
  'ring',
  'heart',
  'bottle',
  'jar',
  'battery',
  'heartme',
] as const;

/**
 * A function and not a plain object, so the words are translated when labels are first needed and
 * not while the module loads. The keys are design ids.
 */
const designLabels = translatedOnce(
  (): Record<string, string> => ({
    superfan: translate('סופר פאן'),
    fanclub: translate('כרטיס מועדון'),
    sfpill: translate('פס סופר פאן'),
    sfmedal: translate('מדליית סופר פאן'),
    sforbit: translate('סמל עם כוכבים'),
    sfneon: translate('קו ניאון'),
    likestream: translate('זרם לבבות'),
    likegauge: translate('מד לייקים'),
    thermo: translate('מדחום'),
    maze: translate('מבוך ארקייד'),
    lights: translate('שרשרת נורות'),
    synth: translate('אקולייזר סינתווייב'),
    broadcast: translate('פס שידור'),
    holo: translate('קלף הולוגרפי'),
    vault: translate('כספת'),
    potion: translate('שיקוי'),
    vertical: translate('מד דק לגובה'),
    pill: translate('מד עם תווית'),
    line: translate('קו דק'),
    bar: translate('פס'),
    ring: translate('טבעת'),
    heart: translate('צנצנת לב'),
    bottle: translate('בקבוק TikTok'),
    jar: translate('צנצנת'),
    battery: translate('סוללה'),
    heartme: 'Heart Me',
  }),
);

/**
 * One titled row of tiles. The ids are what gets stored in the 'design' setting, the names only
 * what is read.
 */
export interface DesignGroup {
  title: string;
  designs: { id: string; name: string }[];
  /** Small pictures do for designs without details. */
  small?: boolean;
}

/**
 * An id without a label shows as itself, so a new design still gets a tile with a name.
 */
const groupOf = (title: string, ids: readonly string[]): DesignGroup => ({
  title,
  designs: ids.map(id => ({ id, name: designLabels()[id] ?? id })),
});

/** What a goal of this metric can look like. Some designs are made for what subscribers or likes mean. */
export function designGroups(metric: string): DesignGroup[] {
  // Widened to plain strings, because includes would otherwise take only the ids of these two
  // lists.
  const special: readonly string[] = [...superfanDesigns, ...likeDesigns];
  // What is made for subscribers or likes is kept out here for every metric, or it would be listed
  // twice for its own and offered to the others.
  const general = goalDesignIds.filter(id => !special.includes(id));
  // The order is the order on screen. For 'likes' there are three groups: like designs, general
  // and basic. For 'viewers' there are only the last two.
  return [
    ...(metric === 'subs' ? [groupOf(translate('עיצובים לסופר פאנס'), superfanDesigns)] : []),
    ...(metric === 'likes' ? [groupOf(translate('עיצובים ללייקים'), likeDesigns)] : []),
    groupOf(translate('עיצובים מיוחדים'), general),
    { ...groupOf(translate('עיצוב'), basicDesigns), small: true },
  ];
}
