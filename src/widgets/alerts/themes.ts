/*
 * Holds the looks of the alert cards and the rules that pick a card's colour, tier and caption
 * from its kind, its tier and the theme's id. The theme table is registered under `alerts`, and
 * its ids come back as plain strings in the functions below, which look up captions by them. One
 * theme, `loot`, is handled apart: there an alert that isn't a gift gets a tier of its own, and
 * its colour follows that tier. Texts are built inside functions, so that `translate` isn't called
 * while the module loads.
 */
import type { AlertKind } from '@/core/model/events/events';
import { translate, translatedOnce } from '@/core/model/text/translate';
import type { LookTheme } from '@/overlay/looks';
import { registerThemes, type ThemeTable } from '@/overlay/looks/registerThemes';
import type { EnterTransition, ExitTransition } from '@/overlay/transitions/rules';
import { type AlertCard, type AlertTier, alertTierLabels } from './rules';

/**
 * A look together with how its cards come and go. A theme without `font` names no catalogue font
 * of its own, as `loot`, `glass` and `minimal` do.
 */
export interface AlertTheme extends LookTheme {
  in: EnterTransition;
  out: ExitTransition;
  /** The catalogue's font that the theme draws with, besides Rubik. */
  font?: string;
}

/**
 * An id is more than a label: `alertCaptions` is keyed by it, and `shownTier`, `alertColor` and
 * `alertCaption` compare it with `loot`. Renaming one here alone compiles, but that theme then
 * loses its captions, and `loot` its tiers too.
 */
export const alertThemes = translatedOnce(
  (): ThemeTable<AlertTheme> => [
    {
      id: 'hologram',
      name: translate('הולוגרמה'),
      description: translate('שידור מוקרן מעל מקרן, עם קווי סריקה וצבע לכל אירוע'),
      in: 'flickerIn',
      out: 'flickerOut',
      glow: { style: 'neon', color: '#38e1f5', target: 'both' },
      font: 'orbitron',
    },
    {
      id: 'loot',
      name: translate('שלל נדיר'),
      description: translate('כל אירוע הוא פריט במשחק, ומתנה יקרה היא שלל אגדי'),
      in: 'dropBounce',
      out: 'floatUp',
      glow: { style: 'soft', color: '#ffb020', target: 'art' },
    },
    {
      id: 'neon',
      name: translate('שלט ניאון'),
      description: translate('צינורות ניאון שנדלקים בהבהוב, כמו שלט של מועדון'),
      in: 'flickerIn',
      out: 'flickerOut',
      glow: { style: 'neon', color: '#ff3d9a', target: 'text' },
      font: 'fredoka',
    },
    {
      id: 'glass',
      name: translate('התראת זכוכית'),
      description: translate('התראה נקייה כמו בטלפון, נערמת אחת על השנייה'),
      in: 'slideUp',
      out: 'fadeScaleOut',
      glow: { style: 'shadow', color: '#ffffff', target: 'art' },
    },
    {
      id: 'comic',
      name: translate('קומיקס'),
      description: translate('בועת דיבור, קו עבה ומילת פיצוץ גדולה'),
      in: 'dropBounce',
      out: 'fadeScaleOut',
      glow: { style: 'outline', color: '#111111', target: 'text' },
      font: 'fredoka',
    },
    {
      id: 'royal',
      name: translate('מגילה מלכותית'),
      description: translate('קלף נפתח עם חותם שעווה ושוליים מוזהבים'),
      in: 'wipeIn',
      out: 'wipeOut',
      glow: { style: 'soft', color: '#e8b75a', target: 'art' },
      font: 'cinzel',
    },
    {
      id: 'cyber',
      name: translate('ממשק סייבר'),
      description: translate('לוח חתוך בפינות, קוד אירוע ופס זמן'),
      in: 'glitchIn',
      out: 'glitchOut',
      glow: { style: 'neon', color: '#00f0ff', target: 'both' },
      font: 'orbitron',
    },
    {
      id: 'minimal',
      name: translate('מינימלי'),
      description: translate('גלולה שקטה עם תמונה ושורה אחת'),
      in: 'fadeScale',
      out: 'fadeScaleOut',
      glow: { style: 'shadow', color: '#ffffff', target: 'text' },
    },
  ],
);

/**
 * Takes the function and not its result, so the texts needn't exist yet when this line runs.
 */
export const alertTheme = registerThemes('alerts', alertThemes);

/**
 * Gifts take these in each theme; in `loot` the other kinds do too, through `shownTier`.
 */
const tierColors: Record<AlertTier, string> = {
  common: '#ffc75e',
  rare: '#4fb4ff',
  epic: '#b46bff',
  legend: '#ff9a1f',
  mythic: '#ff3d8b',
};

/**
 * Gifts are left out since their tier decides their colour. A new alert kind must get an entry in
 * both records below before this compiles.
 */
type OtherKind = Exclude<AlertKind, 'gift'>;

const kindColors: Record<OtherKind, string> = { follow: '#2ee6c8', share: '#6ea8ff', subscribe: '#b48cff' };

/** Among loot everything has a worth, also what costs nothing. */
const lootKindTiers: Record<OtherKind, AlertTier> = { follow: 'rare', share: 'rare', subscribe: 'epic' };

/**
 * The two fields that the choices below need, so a caller can ask without a whole card.
 */
type Shown = Pick<AlertCard, 'kind' | 'tier'>;

/**
 * The tier that a card is drawn with, which may differ from the one it carries. A follow is `rare`
 * in `loot` whatever its own tier says, while a gift keeps its tier in each theme.
 */
export const shownTier = ({ kind, tier }: Shown, theme: string): AlertTier =>
  theme === 'loot' && kind !== 'gift' ? lootKindTiers[kind] : tier;

/**
 * A gift of tier `epic` gives #b46bff in each theme. A follow gives #2ee6c8 in `glass`, but
 * #4fb4ff in `loot`, where it counts as `rare`. The first test also keeps gifts away from
 * `kindColors`, which has no entry for them.
 */
export const alertColor = (card: Shown, theme: string): string =>
  card.kind === 'gift' || theme === 'loot' ? tierColors[shownTier(card, theme)] : kindColors[card.kind];

/**
 * By theme id, then by kind. Gaps are allowed: `minimal` has no captions, and `loot` has none for
 * gifts, whose caption depends on the tier.
 */
const alertCaptions = translatedOnce(
  (): Record<string, Partial<Record<AlertKind, string>>> => ({
    hologram: {
      gift: translate('שידור נכנס · מטען מצורף'),
      follow: translate('קשר חדש נוצר'),
      share: translate('האות הועבר הלאה'),
      subscribe: translate('ערוץ מאובטח נפתח'),
    },
    loot: {
      follow: translate('שלל נדיר'),
      share: translate('שלל נדיר'),
      subscribe: translate('שלל אפי'),
    },
    neon: {
      gift: translate('מתנה!'),
      follow: translate('עוקב חדש'),
      share: translate('שיתוף'),
      subscribe: translate('מנוי חדש'),
    },
    glass: {
      gift: translate('מתנה חדשה'),
      follow: translate('עוקב חדש'),
      share: translate('שיתוף חדש'),
      subscribe: translate('מנוי חדש'),
    },
    comic: {
      gift: translate('וואו!'),
      follow: translate('יש!'),
      share: translate('בום!'),
      subscribe: translate('אש!'),
    },
    royal: {
      gift: translate('מנחה לחצר המלכות'),
      follow: translate('נתין חדש הצטרף'),
      share: translate('הבשורה נפוצה'),
      subscribe: translate('אביר חדש נשבע אמונים'),
    },
    cyber: {
      gift: translate('התקבלה מתנה'),
      follow: translate('עוקב חדש זוהה'),
      share: translate('השידור הופץ'),
      subscribe: translate('מנוי אומת'),
    },
  }),
);

/** The few words that say what happened; some themes leave them out. */
export function alertCaption({ kind, tier }: Shown, theme: string): string {
  // Must come before the lookup, which would find nothing for this pair and give an empty caption.
  if (theme === 'loot' && kind === 'gift') return translate('שלל {0}', alertTierLabels()[tier]);
  // A theme or kind without an entry ends as an empty string, so callers get a string in each
  // case.
  return alertCaptions()[theme]?.[kind] ?? '';
}

/** What the event is called on the board of the theme `cyber`. */
export const alertCyberCodes: Record<AlertKind, string> = {
  gift: 'GFT',
  follow: 'FLW',
  share: 'SHR',
  subscribe: 'SUB',
};
