/** How the settings panel lets the widgets that are previewed beside it play test gifts. Nothing leaves the page. */

export type PreviewScenario = 'small' | 'big' | 'combo' | 'burst';

type Listener = (widgetId: string, scenario: PreviewScenario) => void;

const listeners = new Set<Listener>();

export function onPreview(listener: Listener): () => void {
  listeners.add(listener);
  return () => {
    listeners.delete(listener);
  };
}

export function emitPreview(widgetId: string, scenario: PreviewScenario): void {
  for (const listener of [...listeners]) listener(widgetId, scenario);
}
