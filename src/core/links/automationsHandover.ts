/*
 * A sender stores a text under the key of its kind and then changes the hash; the matching take
 * reads it and clears it. Media travels as JSON and is checked on arrival, a rule's id as bare
 * text.
 */
import { windowStore } from '../browser/storage';
import { parseRecord } from '../model/data/parseRecord';

/** How other pages take a media file or a rule along to the automations page: once, through session storage. */

const mediaKey = 'tavro-desk.automations.useMedia';
const openKey = 'tavro-desk.automations.open';

export interface HandedMedia {
  url: string;
  name: string;
}

/**
 * Stores first, so that the text is there before the page changes.
 */
function leaveFor(key: string, text: string): void {
  windowStore.write(key, text);
  location.hash = '#/automations';
}

function take(key: string): string | null {
  const text = windowStore.read(key);
  windowStore.write(key, null);
  return text;
}

export const sendMediaToAutomations = (url: string, name: string): void =>
  leaveFor(mediaKey, JSON.stringify({ url, name }));

export const openAutomation = (id: string): void => leaveFor(openKey, id);

export const takeOpenAutomation = (): string | null => take(openKey);

export function takeMediaHandoff(): HandedMedia | null {
  // The entry is already cleared here, so a refused one isn't met again.
  const media = parseRecord(take(mediaKey) ?? '');
  if (typeof media?.url !== 'string' || typeof media.name !== 'string') return null;
  return media.url.startsWith('/media/') ? { url: media.url, name: media.name } : null;
}
