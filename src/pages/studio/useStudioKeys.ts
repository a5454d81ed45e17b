/*
 * Turns key presses on the studio page into the actions it is given. The handler passed to
 * usePageKeys answers true when it has used a key and false when the key should go on to the page.
 * Undo, redo, zoom and select all are looked at first and work without a selection; everything
 * after the `hasSelection` check needs one. Ctrl and Cmd count alike.
 */
import { usePageKeys } from '@/core/kit/windows/usePageKeys';
import type { StackMove } from '@/core/model/studio/studioDoc';
import { clampZoom, zoomStep } from './zoom';

interface StudioKeys {
  hasSelection: boolean;
  zoom: number;
  onZoom: (zoom: number) => void;
  undo: () => void;
  redo: () => void;
  selectAll: () => void;
  deselect: () => void;
  duplicate: () => void;
  remove: () => void;
  stack: (mode: StackMove) => void;
  /** In percent of the canvas. */
  nudge: (dx: number, dy: number) => void;
}

/**
 * Directions of length one, scaled by the nudge distance. Up is negative, so Shift+ArrowUp becomes
 * nudge(0, -5).
 */
const arrows: Record<string, [x: number, y: number]> = {
  ArrowLeft: [-1, 0],
  ArrowRight: [1, 0],
  ArrowUp: [0, -1],
  ArrowDown: [0, 1],
};
const smallNudge = 0.5;
const largeNudge = 5;

/** The studio's shortcuts. Letters and signs count by where they are, so that they work in a Hebrew layout. */
export function useStudioKeys(run: StudioKeys): void {
  usePageKeys(event => {
    const { key, code, shiftKey, repeat } = event;
    const ctrl = event.ctrlKey || event.metaKey;
    const act = (action: () => void): boolean => {
      action();
      return true;
    };

    if (ctrl) {
      // A code without a case here goes on to the checks below, which is how Ctrl+D and Ctrl with
      // a bracket are reached.
      switch (code) {
        case 'KeyZ':
          return act(shiftKey ? run.redo : run.undo);
        case 'KeyY':
          return act(run.redo);
        case 'Digit0':
          return act(() => run.onZoom(1));
        case 'Equal':
        case 'NumpadAdd':
          return act(() => run.onZoom(clampZoom(run.zoom + zoomStep)));
        case 'Minus':
        case 'NumpadSubtract':
          return act(() => run.onZoom(clampZoom(run.zoom - zoomStep)));
        case 'KeyA':
          return act(run.selectAll);
      }
    }
    if (!run.hasSelection) return false;
    if (key === 'Escape') {
      run.deselect();
      // Answers false although it has acted, so that Escape still reaches the page.
      return false;
    }
    // A held key would bury the canvas under copies.
    if (ctrl && code === 'KeyD') return repeat || act(run.duplicate);
    if (ctrl && code === 'BracketRight') return act(() => run.stack(shiftKey ? 'front' : 'forward'));
    if (ctrl && code === 'BracketLeft') return act(() => run.stack(shiftKey ? 'back' : 'backward'));
    if (key === 'Delete' || key === 'Backspace') return act(run.remove);
    const way = arrows[key];
    // Arrows with Ctrl are left to the page, as are keys that have no direction.
    if (!way || ctrl) return false;
    const far = shiftKey ? largeNudge : smallNudge;
    return act(() => run.nudge(way[0] * far, way[1] * far));
  });
}
