import { type DragEvent, useLayoutEffect, useMemo, useRef, useState } from 'react';
import type { WidgetRecord } from '@/core/model/widgets/widget';
import type { DropPlace, LayersPanelProps } from '../contract';

interface DropTarget {
  id: string;
  place: DropPlace;
}

interface Drag {
  dragged: string | null;
  target: DropTarget | null;
}

const noDrag: Drag = { dragged: null, target: null };

/** What a row does while rows are dragged; each is told its widget's id. */
export interface LayerDragHandlers {
  start: (event: DragEvent, id: string) => void;
  over: (event: DragEvent, id: string) => void;
  drop: (event: DragEvent) => void;
  end: () => void;
}

/** Rows of the list that are dragged to another place in it. */
export function useLayerDrag(widgets: WidgetRecord[], onReorder: LayersPanelProps['onReorder']) {
  const [shown, show] = useState(noDrag);
  // Whose row has gone in the middle of the drag never hears of its end.
  const drag = widgets.some(({ id }) => id === shown.dragged) ? shown : noDrag;
  const latest = useRef({ drag, onReorder });
  useLayoutEffect(() => {
    latest.current = { drag, onReorder };
  });

  const handlers = useMemo<LayerDragHandlers>(
    () => ({
      start({ dataTransfer }, id) {
        dataTransfer.effectAllowed = 'move';
        dataTransfer.setData('text/plain', id);
        show({ dragged: id, target: null });
      },
      over(event, id) {
        const { dragged, target } = latest.current.drag;
        if (!dragged || dragged === id) return;
        event.preventDefault();
        event.dataTransfer.dropEffect = 'move';
        const { top, height } = event.currentTarget.getBoundingClientRect();
        const place = event.clientY < top + height / 2 ? 'above' : 'below';
        if (target?.id !== id || target.place !== place) show({ dragged, target: { id, place } });
      },
      drop(event) {
        const { drag, onReorder } = latest.current;
        if (!drag.dragged) return;
        event.preventDefault();
        if (drag.target) onReorder(drag.dragged, drag.target.id, drag.target.place);
        show(noDrag);
      },
      end: () => show(noDrag),
    }),
    [],
  );
  return { ...drag, handlers };
}
