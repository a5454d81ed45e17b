import type { KeyboardEvent } from 'react';

/**
 * Moves the focus among the items of a group that is one stop of the Tab key, round and round, as the group reads:
 * from right to left the left arrow goes on. Answers the place of the item that has the focus now; nothing for keys
 * that don't move it.
 */
export function moveRovingFocus(event: KeyboardEvent<HTMLElement>, items: string): number | undefined {
  const group = event.currentTarget;
  const all = Array.from(group.querySelectorAll<HTMLElement>(items));
  const at = all.indexOf(document.activeElement as HTMLElement);
  const [forward, back] =
    getComputedStyle(group).direction === 'rtl' ? ['ArrowLeft', 'ArrowRight'] : ['ArrowRight', 'ArrowLeft'];
  const keys: Record<string, number> = {
    Home: 0,
    End: all.length - 1,
    [forward]: at + 1,
    ArrowDown: at + 1,
    [back]: at < 0 ? 0 : at - 1,
    ArrowUp: at < 0 ? 0 : at - 1,
  };
  const wanted = keys[event.key];
  if (wanted === undefined || all.length === 0) return undefined;
  event.preventDefault();
  const to = (wanted + all.length) % all.length;
  all[to]!.focus();
  return to;
}
