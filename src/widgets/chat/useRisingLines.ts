import { type RefObject, useLayoutEffect, useRef } from 'react';
import { isPaused } from '@/core/time/frameLoop';
import { isPageHidden } from '@/core/time/pageHidden';
import { prefersReducedMotion } from '@/overlay/art/prefersReducedMotion';
import { watchSize } from '@/overlay/stage/watchSize';

const riseMs = 280;

/**
 * Lets new lines push the older ones up in one movement. In a chat that is too fast to be followed they just stand there,
 * as do those that came while the page was hidden: nothing is spent on entrances that nobody could see. `keys` are those
 * of the lines in the page, the newest first.
 */
export function useRisingLines(keys: readonly string[]): RefObject<HTMLDivElement | null> {
  const lines = useRef<HTMLDivElement>(null);
  const last = useRef({ newest: '', oldest: '', at: Number.NEGATIVE_INFINITY });
  const firstAt = useRef<number>(null);
  const newest = keys.at(0) ?? '';
  const oldest = keys.at(-1) ?? '';

  useLayoutEffect(() => {
    const list = lines.current!;
    const before = last.current;
    if (newest === before.newest && oldest === before.oldest) return;
    const now = performance.now();
    firstAt.current ??= now;
    const rows = rowsOf(list);
    // Old ones for which there is room only now, as in a box that has grown, are no news.
    const older = keys.indexOf(before.oldest) + 1;
    if (older > 0 && now - firstAt.current > riseMs) hurry(rows.slice(older));
    last.current = { ...before, oldest };
    if (newest === before.newest) return;
    last.current = { newest, oldest, at: now };
    shortenLongOnes(list);
    const known = keys.indexOf(before.newest);
    if (now - before.at < riseMs || isPageHidden()) hurry(known < 0 ? rows : rows.slice(0, known));
    else if (known > 0 && !isPaused(list) && !prefersReducedMotion()) rise(list, rows[known]!);
  });

  useLayoutEffect(() => {
    const list = lines.current!;
    return watchSize(list, () => shortenLongOnes(list));
  }, []);
  return lines;
}

function hurry(rows: readonly HTMLElement[]): void {
  for (const row of rows) row.dataset.hurried = '';
}

const rowsOf = (list: HTMLElement) => Array.from(list.children as HTMLCollectionOf<HTMLElement>);

/** `last` is the row that stood at the lower edge until now. */
function rise(list: HTMLElement, last: HTMLElement): void {
  const risen = list.clientHeight - last.offsetTop - last.offsetHeight;
  list.animate([{ transform: `translateY(${risen}px)` }, { transform: 'translateY(0)' }], {
    duration: riseMs,
    easing: 'cubic-bezier(0.2, 0.8, 0.2, 1)',
  });
}

/** Of a message that is higher than the whole chat as many lines stay as there is room for, with an ellipsis. */
function shortenLongOnes(list: HTMLElement): void {
  const rows = rowsOf(list);
  for (const row of rows) showWhole(row);
  const room = list.clientHeight;
  // All heights first: each change would have the page laid out anew.
  for (const row of rows.filter(({ offsetHeight }) => offsetHeight > room)) shorten(row, room);
}

const wordsOf = (row: HTMLElement) => row.querySelector<HTMLElement>('.ch-words')!;

function showWhole(row: HTMLElement): void {
  const words = wordsOf(row);
  if (!('cut' in words.dataset)) return;
  delete words.dataset.cut;
  words.dir = '';
}

function shorten(row: HTMLElement, room: number): void {
  const words = wordsOf(row);
  words.dataset.cut = '';
  // Else the ellipsis would take the beginning of a line that runs against the page.
  words.dir = words.querySelector<HTMLElement>('.ch-text')?.dir ?? '';
  const lineHeight = Number.parseFloat(getComputedStyle(words).lineHeight);
  let lines = Math.max(1, Math.floor(room / lineHeight));
  do words.style.setProperty('--ch-lines', String(lines));
  while (row.offsetHeight > room && --lines > 0);
}
