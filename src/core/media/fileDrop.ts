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

/** Lets files be dropped on an element: spread `handlers` on it. `dragging` is true while files hang over it. */
export function useFileDrop(onFiles: (files: File[]) => void) {
  const [dragging, setDragging] = useState(false);
  // Every element inside tells that it was entered and left, so only the sum says where the files are.
  const depth = useRef(0);
  useEffect(guardPage, []);

  const moveTo = (next: number) => {
    depth.current = Math.max(0, next);
    setDragging(depth.current > 0);
  };
  const forFiles = (handle: (event: DragEvent) => void) => (event: DragEvent) => {
    if (isFileDrag(event)) handle(event);
  };
  const handlers = {
    onDragEnter: forFiles(event => {
      event.preventDefault();
      moveTo(depth.current + 1);
    }),
    onDragLeave: forFiles(() => moveTo(depth.current - 1)),
    onDragOver: forFiles(event => event.preventDefault()),
    onDrop: forFiles(event => {
      event.preventDefault();
      moveTo(0);
      onFiles(droppedFiles(event));
    }),
  };
  return { dragging, handlers };
}
