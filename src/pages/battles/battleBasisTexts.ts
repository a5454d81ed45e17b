import type { ScoreBasis } from '@/core/model/battles/battleView';
import { translate, translatedOnce } from '@/core/model/text/translate';

/** Where a score comes from, in a word and in full. */
export const battleBasisTexts = translatedOnce(
  (): Record<ScoreBasis, { label: string; hint: string }> => ({
    live: { label: translate('חי'), hint: translate('הניקוד כמו שטיקטוק שולח אותו') },
    revealed: {
      label: translate('נחשף'),
      hint: translate('יש ערפל, אבל טיקטוק עדיין שולח לחיבור שלנו את הניקוד, אז זה המספר האמיתי'),
    },
    estimate: {
      label: translate('הערכה'),
      hint: translate(
        'יש ערפל וטיקטוק לא שלח את הניקוד. המספר הוא הניקוד לפני הערפל ועוד מה שהתומכים של הצד הזה צברו מאז',
      ),
    },
    held: {
      label: translate('לפחות'),
      hint: translate('יש ערפל ושום נתון לא זז. זה המספר האחרון שהגיע, והניקוד האמיתי יכול להיות גבוה ממנו'),
    },
  }),
);
