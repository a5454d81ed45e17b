import { browserStore } from '@/core/browser/storage';

/** What the browser remembers of the soundboard. Without storage it lasts as long as the board is open. */

const favouritesKey = 'tavro.board.favs';
const volumeKey = 'tavro.board.volume';
const usualVolume = 80;

/** The files marked with a star, also those that have since been deleted. */
export function readFavourites(): ReadonlySet<string> {
  return new Set(browserStore.readTexts(favouritesKey));
}

export const storeFavourites = (files: ReadonlySet<string>): void => {
  browserStore.writeJson(favouritesKey, [...files]);
};

/** How loud the board plays on the stream, from 0 to 100. */
export function readVolume(): number {
  const stored = browserStore.read(volumeKey)?.trim();
  const volume = stored ? Number(stored) : Number.NaN;
  return volume >= 0 && volume <= 100 ? volume : usualVolume;
}

export const storeVolume = (volume: number): void => {
  browserStore.write(volumeKey, String(volume));
};
