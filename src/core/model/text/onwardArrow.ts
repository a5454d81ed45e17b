import { currentLanguage } from './translate';

/** Between a cause and what follows, or one target and the next: it points where the page's lines run to. */
export const onwardArrow = (): string => (currentLanguage().dir === 'rtl' ? ' ← ' : ' → ');
