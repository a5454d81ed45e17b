/*
 * Holds what a deck button of each kind is called and starts out with: its texts, its pictogram
 * and its first look. `newDeckButton` builds a blank button from the kind's entry, and
 * `deckButtonTitle` falls back on the same entry when a button has nothing of its own to show. The
 * emoji, colour names and length limits are what the look fields of the editor offer and enforce.
 */
import type { IconName } from '@/core/kit/drawings/iconNames';
import { newId } from '@/core/model/data/ids';
import { type DeckButton, type DeckButtonKind, deckColors } from '@/core/model/deck/deck';
import { translate, translatedOnce } from '@/core/model/text/translate';

export interface DeckKindInfo {
  label: string;
  hint: string;
  icon: IconName;
  /** What stands on a new button of the kind. */
  emoji: string;
}

/**
 * Called as a function, `DECK_KIND_INFO()[kind]`. The `Record` type demands an entry for each
 * `DeckButtonKind`, so a kind added to the model won't compile until it is described here.
 */
export const DECK_KIND_INFO = translatedOnce(
  (): Readonly<Record<DeckButtonKind, DeckKindInfo>> => ({
    automation: {
      label: translate('אקשן'),
      hint: translate('מריץ אקשן מהמסך "אקשנים", עם כל השלבים שלו'),
      icon: 'zap',
      emoji: '⚡',
    },
    vip: {
      label: translate('כניסת VIP'),
      hint: translate('מנגן כניסה מהמסך "כניסות VIP"'),
      icon: 'star',
      emoji: '⭐',
    },
    media: {
      label: translate('קליפ'),
      hint: translate('סרטון או תמונה מהמדיה, על מסך פעולות שתבחר'),
      icon: 'video',
      emoji: '🎬',
    },
    sound: {
      label: translate('צליל'),
      hint: translate('מנגן צליל מהמדיה'),
      icon: 'volume',
      emoji: '🔊',
    },
    tts: {
      label: translate('הקראה'),
      hint: translate('מקריא טקסט שכתבת מראש'),
      icon: 'mic',
      emoji: '🗣️',
    },
    obs: {
      label: translate('סצנה ב-OBS'),
      hint: translate('מחליף סצנה ב-OBS'),
      icon: 'monitor',
      emoji: '🎥',
    },
    wheel: {
      label: translate('גלגל המזל'),
      hint: translate('מסובב את גלגל המזל'),
      icon: 'wheel',
      emoji: '🎡',
    },
    timer: {
      label: translate('הוספת זמן'),
      hint: translate('מוסיף שניות לטיימר'),
      icon: 'clock',
      emoji: '⏱️',
    },
    stop: {
      label: translate('עצור הכל'),
      hint: translate('מנקה את כל מה שמוצג או מחכה בתור'),
      icon: 'stop',
      emoji: '🛑',
    },
  }),
);

/** At hand for a button; any other can be typed. */
export const DECK_EMOJI = [
  '🔥',
  '💥',
  '⭐',
  '👑',
  '💎',
  '🎉',
  '🎁',
  '❤️',
  '😂',
  '😱',
  '🤯',
  '👏',
  '🚀',
  '⚡',
  '🎵',
  '🔊',
  '📢',
  '🏆',
  '🎯',
  '🐉',
  '🦁',
  '🌹',
  '💰',
  '🛑',
] as const;

/** In the order of the colours. */
export const DECK_COLOR_NAMES = translatedOnce((): readonly string[] => [
  translate('אדום'),
  translate('כתום'),
  translate('ענבר'),
  translate('ירוק עשב'),
  translate('ירוק'),
  translate('טורקיז'),
  translate('כחול'),
  translate('סגול'),
  translate('ורוד'),
  translate('אפור'),
]);

export const longestLabel = 40;
/**
 * More than one, since a single emoji often takes two or more UTF-16 units of a string.
 */
export const longestIcon = 16;

/**
 * An index into `deckColors`: place 9 is the tenth, the last name in `DECK_COLOR_NAMES`.
 * Reordering the colours changes what new stop buttons look like.
 */
const stopColor = deckColors[9];

/**
 * The empty `target` is filled in by the editor. `seconds` starts at 60 for a timer and at 0 for
 * the rest, where the editor shows the usual picture time in place of 0.
 */
export const newDeckButton = (kind: DeckButtonKind): DeckButton => ({
  id: newId('db'),
  kind,
  target: '',
  label: '',
  icon: DECK_KIND_INFO()[kind].emoji,
  color: kind === 'stop' ? stopColor : deckColors[0],
  image: '',
  screen: 1,
  volume: 1,
  seconds: kind === 'timer' ? 60 : 0,
});

/** What a button is called where it can't be seen. */
export const deckButtonTitle = ({ label, icon, kind }: DeckButton): string =>
  label.trim() || icon || DECK_KIND_INFO()[kind].label;
