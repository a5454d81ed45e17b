import { useEffect, useEffectEvent } from 'react';
import { isSearchKey } from '@/core/kit/search/search';
import { isPageCovered } from '@/core/kit/windows/keyLayers';
import { stopAll } from './stopAll';

/** The application catches it everywhere; in a browser it works while the dashboard has the keyboard. */
const isStopKey = (event: KeyboardEvent): boolean =>
  // On keyboards with AltGr, the same two keys write letters.
  event.code === 'KeyS' && event.ctrlKey && event.altKey && !event.getModifierState('AltGraph');

/** The keys that work on every page. */
export function useFrameKeys(paletteOpen: boolean, openPalette: (open: boolean) => void): void {
  const search = useEffectEvent((event: KeyboardEvent) => {
    if (!isSearchKey(event)) return;
    event.preventDefault();
    // A question or an editor would be left standing over another page.
    if (!event.repeat && (paletteOpen || !isPageCovered())) openPalette(!paletteOpen);
  });
  useEffect(() => {
    const onSearch = (event: KeyboardEvent) => search(event);
    // Whatever window is open, what is on the stream can be stopped.
    const onStop = (event: KeyboardEvent) => {
      if (!isStopKey(event)) return;
      event.preventDefault();
      if (!event.repeat) void stopAll();
    };
    window.addEventListener('keydown', onSearch);
    window.addEventListener('keydown', onStop, true);
    return () => {
      window.removeEventListener('keydown', onSearch);
      window.removeEventListener('keydown', onStop, true);
    };
  }, []);
}
