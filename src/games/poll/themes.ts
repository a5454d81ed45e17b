/*
 * Describes the poll's looks as plain rows and registers them under 'poll' as a side effect of
 * being imported. Whoever needs the looks must therefore have this module loaded first.
 */
import { translate, translatedOnce } from '@/core/model/text/translate';
import { registerThemes, type ThemeTable } from '@/overlay/looks/registerThemes';
import type { PlayThemeRow } from '@/overlay/party/themes';

/**
 * This is a function to call, not the table itself, because the names and descriptions go through
 * translate.
 */
export const pollThemes = translatedOnce(
  (): ThemeTable<PlayThemeRow> => [
    {
      id: 'orbit',
      name: translate('מסלול גלקטי'),
      description: translate('השמש היא השעון, והכוכבים גדלים עם כל הצבעה'),
      accent: '#ffc861',
      glow: { style: 'soft', color: '#b48bff', target: 'art' },
    },
    {
      id: 'versus',
      name: translate('ראש בראש'),
      description: translate('מסך מפוצל, והתפר נע לפי היחס'),
      accent: '#ffffff',
      glow: { style: 'neon', color: '#ffffff', target: 'art' },
    },
    {
      id: 'hex',
      name: translate('כוורת'),
      description: translate('משושים מוזהבים שמתמלאים כמו נוזל'),
      accent: '#ffd970',
      glow: { style: 'soft', color: '#ffd970', target: 'art' },
    },
    {
      id: 'bars',
      name: translate('פסים נקיים'),
      description: translate('שורות נקיות עם אחוזים, בלי רעש'),
      accent: '#ff4d6d',
      glow: { style: 'shadow', color: '#ffffff', target: 'text' },
    },
  ],
);

// The function is handed over uncalled, so no table is asked for at this point.
registerThemes('poll', pollThemes);
