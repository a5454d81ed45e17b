/*
 * Gives the battle's results, score bases and boost kinds their texts and emojis. Each table is a
 * Record over a type of the battle model, so a kind added there doesn't compile until it has an
 * entry here.
 */
import type { BattleResult } from '@/core/model/battles/battleEvent';
import type { BoostKind, ScoreBasis } from '@/core/model/battles/battleView';
import { translate, translatedOnce } from '@/core/model/text/translate';

export const battleResultWords = translatedOnce(
  (): Record<BattleResult, string> => ({
    win: translate('ניצחון!'),
    lose: translate('הפסד'),
    draw: translate('תיקו'),
  }),
);

/** What the number of a side in fog rests on. */
export const fogBasisWords = translatedOnce(
  (): Record<ScoreBasis, string> => ({
    revealed: translate('נחשף מתוך הנתונים של טיקטוק'),
    estimate: translate('הערכה לפי המתנות'),
    held: translate('לפחות, טיקטוק מסתיר'),
    live: translate('הניקוד מוצג כמו שטיקטוק שולח'),
  }),
);

/**
 * Needs no translation, so it is a plain constant where the two tables above are functions.
 */
export const boostEmojis: Readonly<Record<BoostKind, string>> = {
  fog: '🌫️',
  glove: '🥊',
  time: '⏱️',
  potion: '🧪',
  wave: '🌊',
  top: '🏅',
  effect: '✨',
  challenge: '⚡',
  multiplier: '🔥',
};
