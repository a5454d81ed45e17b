import { currentLanguage } from '@/core/model/text/translate';

/** Between one target and the next: it points where the page's lines run to. */
export const onwardArrow = (): string => (currentLanguage().dir === 'rtl' ? ' ← ' : ' → ');
