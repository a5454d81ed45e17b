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
  const { navigator } = globalThis as { navigator?: Navigator & AsksForAutoplay };
  // Firefox says it outright. What is tried below begins suspended there in any case.
  const policy = navigator?.getAutoplayPolicy?.('mediaelement');
  if (policy) return policy !== 'allowed';
  // Somebody has just clicked, and so freed it. Trying it out takes long, and would hold up what the click is for.
  if (navigator?.userActivation?.isActive) return false;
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
  const stop = () => {
    for (const gesture of gestures) removeEventListener(gesture, look, true);
  };
  const look = () => {
    if (isMute()) return;
    stop();
    listener();
  };
  for (const gesture of gestures) addEventListener(gesture, look, true);
  return stop;
}
