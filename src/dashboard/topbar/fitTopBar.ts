/**
 * What the bar gives up, one after another, when it has no room for all. `compact` are words that icons can do
 * without; `tight` are things that stand elsewhere too, and at last the single row.
 */
const steps = [
  { compact: '1' },
  { compact: '2' },
  { compact: '3' },
  { tight: '1' },
  { tight: '1 2' },
  { tight: '1 2 3' },
  { tight: '1 2 3 4' },
  { tight: '1 2 3 4 5' },
  { tight: '1 2 3 4 5 6' },
];

export function fitTopBar(bar: HTMLElement): void {
  delete bar.dataset.compact;
  delete bar.dataset.tight;
  for (const step of steps) {
    if (bar.scrollWidth <= bar.clientWidth + 1) return;
    Object.assign(bar.dataset, step);
  }
}

/** Fits the bar now and whenever it or something in it changes size; answers how to stop. */
export function keepTopBarFitting(bar: HTMLElement): () => void {
  let timer: ReturnType<typeof setTimeout> | undefined;
  // Right after the frame: within it, whatever else has changed on the page would be laid out twice.
  const sizes = new ResizeObserver(() => {
    clearTimeout(timer);
    timer = setTimeout(() => fitTopBar(bar));
  });
  sizes.observe(bar);
  for (const child of bar.children) sizes.observe(child);
  fitTopBar(bar);
  return () => {
    clearTimeout(timer);
    sizes.disconnect();
  };
}
