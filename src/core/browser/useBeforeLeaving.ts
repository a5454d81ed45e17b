import { useEffect, useEffectEvent } from 'react';

/** For what waits for a quiet moment before it is saved: there is none any more when its page is left or loaded anew. */
export function useBeforeLeaving(save: () => void): void {
  const saveNow = useEffectEvent(save);
  useEffect(() => {
    const leave = () => saveNow();
    addEventListener('beforeunload', leave);
    return () => {
      removeEventListener('beforeunload', leave);
      leave();
    };
  }, []);
}
