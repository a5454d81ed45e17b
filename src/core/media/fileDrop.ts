import { type DragEvent, useEffect, useRef, useState } from 'react';

interface DragLike {
  dataTransfer: DataTransfer | null;
}

/** Dragged texts and pictures of a page are no files. */
export const isFileDrag = ({ dataTransfer }: DragLike): boolean =>
  Array.from(dataTransfer?.types ?? []).includes('Files');

export const droppedFiles = ({ dataTransfer }: DragLike): File[] => Array.from(dataTransfer?.files ?? []);

let guards = 0;

/** A file that misses its place would be opened by the browser, in place of the dashboard. */
function guardPage(): () => void {
  if (guards++ === 0) {
    window.addEventListener('dragover', refuse);
    window.addEventListener('drop', refuse);
  }
  return () => {
    if (--guards > 0) return;
    window.removeEventListener('dragover', refuse);
    window.removeEventListener('drop', refuse);
  };
}

function refuse(event: globalThis.DragEvent): void {
  if (event.defaultPrevented || !isFileDrag(event)) return;
  event.preventDefault();
  if (event.dataTransfer) event.dataTransfer.dropEffect = 'none';
}

/** Browsers repeat it at least twice as often. */
const silentMs = 1200;

/** Lets files be dropped on an element: spread `handlers` on it. `dragging` is true while files hang over it. */
export function useFileDrop(onFiles: (files: File[]) => void) {
  const [dragging, setDragging] = useState(false);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(guardPage, []);
  useEffect(() => () => clearTimeout(timer.current), []);

  const end = () => {
    clearTimeout(timer.current);
    setDragging(false);
  };
  const hang = (event: DragEvent) => {
    event.preventDefault();
    setDragging(true);
    // Files that hang somewhere say so all the time. Their end may go unsaid: the element under them was removed.
    clearTimeout(timer.current);
    timer.current = setTimeout(end, silentMs);
  };
  const forFiles = (handle: (event: DragEvent) => void) => (event: DragEvent) => {
    if (isFileDrag(event)) handle(event);
  };
  const handlers = {
    onDragEnter: forFiles(hang),
    onDragOver: forFiles(hang),
    // Every element inside tells that it was left, too.
    onDragLeave: forFiles(({ currentTarget, relatedTarget }) => {
      if (!currentTarget.contains(relatedTarget as Node | null)) end();
    }),
    onDrop: forFiles(event => {
      event.preventDefault();
      end();
      onFiles(droppedFiles(event));
    }),
  };
  return { dragging, handlers };
}
