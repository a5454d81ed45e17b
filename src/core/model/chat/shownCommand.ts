import { currentLanguage } from '../text/translate';

/**
 * The command as viewers are told it. The one that a game begins with is Hebrew, which few can type on a stream in another
 * language: they read the English one, which the game takes as well. What the streamer has chosen stays.
 */
export const shownCommand = (command: string, usual: string, english: string): string =>
  command === usual && currentLanguage().code !== 'he' ? english : command;
