import { useEffect, useState } from 'react';
import { api } from '../host/api';
import { searchText } from '../model/viewers/searchText';
import type { ViewerRecord } from '../model/viewers/viewers';

/** After the last keystroke. */
const waitMs = 140;

/** The known viewers whose name or user name contains the text, those seen last first. */
export function useViewerSearch(query: string): readonly ViewerRecord[] {
  const [found, setFound] = useState<readonly ViewerRecord[]>([]);

  useEffect(() => {
    if (!query) {
      setFound([]);
      return;
    }
    let wanted = true;
    const timer = setTimeout(async () => {
      const { viewers } = await api.viewers(query, 'lastSeen');
      if (wanted) setFound(viewers);
    }, waitMs);
    return () => {
      wanted = false;
      clearTimeout(timer);
    };
  }, [query]);

  // Until the answer to a longer text is there, the one before it may hold viewers who don't fit any more.
  const wanted = searchText(query);
  return found.filter(({ id, name }) => searchText(`${name}\n${id}`).includes(wanted));
}
