import { foldCase } from '../text/foldCase';

/** In which the viewers' names are compared with what the streamer looks for. */
export const searchText = (text: string): string => foldCase(text.normalize('NFC'));
