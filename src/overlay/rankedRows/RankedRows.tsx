import { Component, createRef, type ReactNode } from 'react';
import { isPaused } from '@/core/time/frameLoop';
import { prefersReducedMotion } from '@/overlay/art/prefersReducedMotion';
import { keysOf, steadyKeys } from './steadyKeys';
import './RankedRows.css';

interface RankedRowsProps<Row> {
  /** In the order in which they are to be seen. */
  rows: readonly Row[];
  /** What makes a row the same one at another place, as a rule the viewer's id. */
  keyOf: (row: Row) => string;
  className?: string;
  /** Without it rows change their places at once. */
  slide?: boolean;
  children: (row: Row, index: number) => ReactNode;
}

interface RankedRowsState {
  /** As they are seen. */
  keys: string[];
  /** Who has climbed passes in front of the others. */
  climbed: ReadonlySet<string>;
  /** As they stand in the page. */
  steady: string[];
}

interface Place {
  x: number;
  y: number;
}
/** Where a row stands, and where it is seen while it still slides there. */
type Places = Map<HTMLElement, { stands: Place; seen: Place }>;

const slideMs = 560;

/**
 * Rows that slide to their new places when the ranking changes. Their elements never move within the page, where each
 * move would play a row's entrance again: styles alone put them in order.
 */
export class RankedRows<Row> extends Component<RankedRowsProps<Row>, RankedRowsState> {
  override state: RankedRowsState = { keys: [], climbed: new Set(), steady: [] };
  private readonly list = createRef<HTMLDivElement>();
  private readonly slides = new WeakMap<HTMLElement, Animation>();

  static getDerivedStateFromProps<Row>(
    { rows, keyOf }: RankedRowsProps<Row>,
    { keys: before, steady }: RankedRowsState,
  ): RankedRowsState | null {
    const keys = keysOf(rows, keyOf);
    const isSame = keys.length === before.length && keys.every((key, index) => key === before[index]);
    if (isSame) return null;
    const climbed = new Set(keys.filter((key, index) => index < before.indexOf(key)));
    return { keys, climbed, steady: steadyKeys(steady, keys) };
  }

  /** Just before the page changes: nothing has to be remembered, and a resized list is no reason to slide. */
  override getSnapshotBeforeUpdate(_: RankedRowsProps<Row>, before: RankedRowsState): Places | null {
    const { slide = true } = this.props;
    const list = this.list.current;
    if (!list || !slide || before.keys === this.state.keys || isPaused(list) || prefersReducedMotion())
      return null;
    return new Map(
      Array.from(list.children as HTMLCollectionOf<HTMLElement>, row => {
        const stands = placeOf(row);
        return [row, { stands, seen: this.isSliding(row) ? seenAt(row, stands) : stands }];
      }),
    );
  }

  override componentDidUpdate(_: unknown, __: unknown, before: Places | null) {
    for (const [row, { stands, seen }] of before ?? []) {
      if (!row.isConnected) continue;
      const { x, y } = placeOf(row);
      // One that keeps its place goes on sliding there.
      if (x === stands.x && y === stands.y) continue;
      this.slides.get(row)?.cancel();
      this.slides.set(row, slideBy(row, seen.x - x, seen.y - y));
    }
  }

  private isSliding(row: HTMLElement): boolean {
    return this.slides.get(row)?.playState === 'running';
  }

  override render() {
    const { rows, className = '', children } = this.props;
    const { keys, climbed, steady } = this.state;
    return (
      <div ref={this.list} className={`ranked-rows ${className}`}>
        {steady.map(key => {
          const index = keys.indexOf(key);
          return (
            <div key={key} style={{ order: index, zIndex: climbed.has(key) ? 1 : 0 }}>
              {children(rows[index]!, index)}
            </div>
          );
        })}
      </div>
    );
  }
}

const placeOf = ({ offsetLeft, offsetTop }: HTMLElement): Place => ({ x: offsetLeft, y: offsetTop });

function seenAt(row: HTMLElement, { x, y }: Place): Place {
  const { e, f } = new DOMMatrixReadOnly(getComputedStyle(row).transform);
  return { x: x + e, y: y + f };
}

/** By `transform` alone and from a single place: only such a slide runs beside the page, which has more to draw. */
const slideBy = (row: HTMLElement, x: number, y: number): Animation =>
  row.animate([{ transform: `translate(${x}px, ${y}px)` }, { transform: 'translate(0, 0)' }], {
    duration: slideMs,
    easing: 'cubic-bezier(0.2, 0.8, 0.2, 1)',
  });
