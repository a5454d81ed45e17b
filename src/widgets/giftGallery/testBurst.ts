/** How the settings panel lets the gallery that is previewed beside it play its test. Nothing leaves the page. */

type Listener = (widgetId: string) => void;

const listeners = new Set<Listener>();

export function onGalleryTest(listener: Listener): () => void {
  listeners.add(listener);
  return () => {
    listeners.delete(listener);
  };
}

export function galleryTestBurst(widgetId: string): void {
  for (const listener of [...listeners]) listener(widgetId);
}
