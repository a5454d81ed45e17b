/** What the browser remembers of the soundboard. Without storage it lasts as long as the board is open. */

const favouritesKey = 'tavro.board.favs';
const volumeKey = 'tavro.board.volume';
const usualVolume = 80;

function read(key: string): string | null {
  try {
    return localStorage.getItem(key);
  } catch {
    return null;
  }
}

function write(key: string, text: string): void {
  try {
    localStorage.setItem(key, text);
  } catch {
    // The choice is forgotten with the board.
  }
}

/** The files marked with a star, also those that have since been deleted. */
export function readFavourites(): ReadonlySet<string> {
  try {
    const stored: unknown = JSON.parse(read(favouritesKey) ?? '');
    return new Set(Array.isArray(stored) ? stored.filter(file => typeof file === 'string') : []);
  } catch {
    return new Set();
  }
}

export const storeFavourites = (files: ReadonlySet<string>): void =>
  write(favouritesKey, JSON.stringify([...files]));

/** How loud the board plays on the stream, from 0 to 100. */
export function readVolume(): number {
  const stored = read(volumeKey)?.trim();
  const volume = stored ? Number(stored) : Number.NaN;
  return volume >= 0 && volume <= 100 ? volume : usualVolume;
}

export const storeVolume = (volume: number): void => write(volumeKey, String(volume));
