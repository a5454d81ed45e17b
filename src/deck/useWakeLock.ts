import { useEffect } from 'react';

/** Which of them counts as the streamer's own doing differs from one browser to the next. */
const touches = ['pointerup', 'click'] as const;

/** Keeps the screen on while the page is open, where the browser can. */
export function useWakeLock(): void {
  useEffect(() => {
    if (!('wakeLock' in navigator)) return;
    let lock: WakeLockSentinel | null = null;
    let isLeft = false;
    const request = async () => {
      if (document.visibilityState !== 'visible' || (lock && !lock.released)) return;
      try {
        const granted = await navigator.wakeLock.request('screen');
        if (isLeft) void granted.release();
        else lock = granted;
      } catch {
        // The screen does as the device is set; some browsers want a touch first.
      }
    };
    void request();
    document.addEventListener('visibilitychange', request);
    for (const touch of touches) document.addEventListener(touch, request, { once: true });
    return () => {
      isLeft = true;
      document.removeEventListener('visibilitychange', request);
      for (const touch of touches) document.removeEventListener(touch, request);
      void lock?.release().catch(() => {});
    };
  }, []);
}
