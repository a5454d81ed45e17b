import { type CSSProperties, useLayoutEffect, useRef } from 'react';
import { caseFor, type WordLang } from '@/core/model/games/words/letters';
import { isPaused } from '@/core/time/frameLoop';

interface ScrambleTilesProps {
  tiles: readonly string[];
  /** The tile that stands at each place. */
  order: readonly number[];
  /** The answer's letters once the tiles have found their places. */
  landed: readonly string[] | null;
  round: number;
  lang: WordLang;
}

const glideMs = 640;
const nextMs = 45;
const easing = 'cubic-bezier(0.22, 1, 0.36, 1)';

/** The letters. At the end each glides to where it belongs. */
export function ScrambleTiles({ tiles, order, landed, round, lang }: ScrambleTilesProps) {
  const row = useRef<HTMLDivElement>(null);
  const last = useRef<{ round: number; order: string; boxes: Map<string, DOMRect> } | null>(null);
  const places = order.join(' ');

  useLayoutEffect(() => {
    const elements = [...(row.current?.children ?? [])] as HTMLElement[];
    const boxes = new Map(elements.map(element => [element.dataset.tile!, element.getBoundingClientRect()]));
    const before = last.current;
    last.current = { round, order: places, boxes };
    // Another word is a new round, and doesn't grow out of the old one.
    if (!before || before.round !== round || before.order === places) return;
    for (const [place, element] of elements.entries())
      glide(element, before.boxes.get(element.dataset.tile!), boxes.get(element.dataset.tile!)!, place);
  });

  const middle = (order.length - 1) / 2;
  return (
    <div
      ref={row}
      className="sc-tiles"
      data-many={tiles.length > 9 ? 'most' : tiles.length > 7 ? '' : undefined}
      style={{ '--most-d2': landed ? 0 : middle ** 2 } as CSSProperties}
    >
      {order.map((tile, place) => (
        <span
          key={`${round} ${tile}`}
          className="sc-tile"
          data-tile={tile}
          data-glow-part="art"
          data-own-color=""
          style={
            {
              '--place': place,
              ...(!landed && { '--d': place - middle, '--d2': (place - middle) ** 2 }),
            } as CSSProperties
          }
        >
          <b>{landed?.[place] ?? caseFor(tiles[tile] ?? '', lang)}</b>
        </span>
      ))}
    </div>
  );
}

function glide(element: HTMLElement, from: DOMRect | undefined, to: DOMRect, place: number): void {
  if (!from || !element.animate || isPaused(element)) return;
  if (matchMedia('(prefers-reduced-motion: reduce)').matches) return;
  // The boxes are measured on the screen; the card itself may be drawn larger or smaller.
  const scale = to.width > 0 ? element.offsetWidth / to.width : 1;
  const [x, y] = [(from.left - to.left) * scale, (from.top - to.top) * scale];
  if (Math.abs(x) < 0.5 && Math.abs(y) < 0.5) return;
  element.animate([{ transform: `translate(${x}px, ${y}px)` }, { transform: 'none' }], {
    duration: glideMs,
    delay: nextMs * place,
    easing,
    fill: 'backwards',
  });
}
