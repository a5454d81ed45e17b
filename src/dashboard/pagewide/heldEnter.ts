/**
 * Enter presses once, however long it is held: what it opens or closes moves the focus, and the next press would be one
 * on whatever has it by then, such as another layout for the stream. In a text of several lines it goes on.
 */
export function pressEnterOnce(): void {
  const listen = (event: KeyboardEvent) => {
    if (event.key !== 'Enter' || !event.repeat) return;
    if (event.target instanceof Element && event.target.matches('textarea, [contenteditable]')) return;
    event.preventDefault();
    event.stopImmediatePropagation();
  };
  window.addEventListener('keydown', listen, true);
}
