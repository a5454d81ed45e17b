import { currentLanguage } from '../text/translate';

/** The chat word that a game begins with. Only who writes Hebrew can write a Hebrew one. */
export const firstCommand = (hebrew: string, latin: string): string =>
  currentLanguage().code === 'he' ? hebrew : latin;
