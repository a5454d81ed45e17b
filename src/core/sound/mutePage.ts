/** Not every browser can tell. */
interface AsksForAutoplay {
  getAutoplayPolicy?: (type: 'mediaelement') => 'allowed' | 'allowed-muted' | 'disallowed';
}

/**
 * Whether the browser keeps this page from making a sound, as it does until somebody clicks into it. OBS and the
 * application's own window never do. What is played on a mute page is lost without an error.
 */
export function isMute(): boolean {
  if (!('AudioContext' in globalThis) || 'obsstudio' in globalThis) return false;
  const { navigator } = globalThis as { navigator?: AsksForAutoplay };
  // Firefox says it outright. What is tried below begins suspended there in any case.
  const policy = navigator?.getAutoplayPolicy?.('mediaelement');
  if (policy) return policy !== 'allowed';
  try {
    const context = new AudioContext();
    const isKept = context.state === 'suspended';
    void context.close().catch(() => {});
    return isKept;
  } catch {
    return false;
  }
}

const gestures = ['click', 'keydown', 'touchend'] as const;

/** Calls once, when a page that is mute now is free to sound. Answers how to end it. */
export function whenUnmuted(listener: () => void): () => void {
  if (!isMute()) return () => {};
  let soon: ReturnType<typeof setTimeout> | undefined;
  const stop = () => {
    clearTimeout(soon);
    for (const gesture of gestures) removeEventListener(gesture, lookSoon, true);
  };
  const look = () => {
    if (isMute()) return;
    stop();
    listener();
  };
  // Trying it out takes long, and would hold up what the click is for.
  const lookSoon = () => {
    clearTimeout(soon);
    soon = setTimeout(look);
  };
  for (const gesture of gestures) addEventListener(gesture, lookSoon, true);
  return stop;
}
