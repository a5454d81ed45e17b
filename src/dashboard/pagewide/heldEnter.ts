/** Pressed twice as quickly, Enter was meant once. */
const doubleMs = 500;

/**
 * Enter presses once, however long it is held: what it opens or closes moves the focus, and the next press would be one
 * on whatever has it by then, such as another layout for the stream. The same goes for a double press that has closed a
 * window: the second one would open it again. In a text of several lines it goes on.
 */
export function pressEnterOnce(): void {
  let last: { at: number; pressedIn?: Element | null } = { at: 0 };
  const listen = (event: KeyboardEvent) => {
    if (event.key !== 'Enter') return;
    const target = event.target instanceof Element ? event.target : null;
    const { at, pressedIn } = last;
    const hasClosed = pressedIn && (!pressedIn.isConnected || pressedIn.closest('.closing') !== null);
    if (!event.repeat && !(hasClosed && event.timeStamp - at < doubleMs)) {
      last = { at: event.timeStamp, pressedIn: target?.closest('[aria-modal="true"]') };
      return;
    }
    if (target?.matches('textarea, [contenteditable]')) return;
    event.preventDefault();
    event.stopImmediatePropagation();
  };
  window.addEventListener('keydown', listen, true);
}
