import { useEffect, useEffectEvent } from 'react';
import { isPageCovered } from '@/core/kit/windows/keyLayers';

/** Ctrl+Enter sends, also from inside a field, which the shortcuts of other pages leave alone. */
export function useSendShortcut(send: () => void): void {
  const run = useEffectEvent(send);
  useEffect(() => {
    const listen = (event: KeyboardEvent) => {
      const { key, ctrlKey, metaKey, repeat, isComposing } = event;
      if (key !== 'Enter' || !(ctrlKey || metaKey) || isComposing || isPageCovered()) return;
      event.preventDefault();
      // A key that is held down means one event, not dozens.
      if (!repeat) run();
    };
    window.addEventListener('keydown', listen);
    return () => window.removeEventListener('keydown', listen);
  }, []);
}
