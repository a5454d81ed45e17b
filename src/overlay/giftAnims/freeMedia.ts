/**
 * For videos and sounds that come and go, as a reference or as an effect. Browsers keep the decoder of a removed
 * element until some later clean-up, and have only a few of them.
 */
export function freeMediaAfterUse(media: HTMLMediaElement | null): (() => void) | undefined {
  if (!media) return;
  return () => {
    // Not at once: an element that only changes its place is back in the page when the current work is done.
    setTimeout(() => {
      if (media.isConnected) return;
      media.pause();
      media.removeAttribute('src');
      media.load();
    });
  };
}
