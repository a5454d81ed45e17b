import { Component, createRef, type ReactNode } from 'react';
import { isPaused } from '@/core/frameLoop';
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
  /** As they stand in the page. */
  steady: string[];
}

type Places = Map<HTMLElement, { x: number; y: number }>;

const slideMs = 560;

/**
 * Rows that slide to their new places when the ranking changes. Their elements never move within the page, where each
 * move would play a row's entrance again: styles alone put them in order.
 */
export class RankedRows<Row> extends Component<RankedRowsProps<Row>, RankedRowsState> {
  override state: RankedRowsState = { keys: [], steady: [] };
  private readonly list = createRef<HTMLDivElement>();

  static getDerivedStateFromProps<Row>(
    { rows, keyOf }: RankedRowsProps<Row>,
    { keys: before, steady }: RankedRowsState,
  ): RankedRowsState | null {
    const keys = keysOf(rows, keyOf);
    const isSame = keys.length === before.length && keys.every((key, index) => key === before[index]);
    return isSame ? null : { keys, steady: steadyKeys(steady, keys) };
  }

  /** Just before the page changes: nothing has to be remembered, and a resized list is no reason to slide. */
  override getSnapshotBeforeUpdate(_: RankedRowsProps<Row>, before: RankedRowsState): Places | null {
    const { slide = true } = this.props;
    const list = this.list.current;
    if (!list || !slide || before.keys === this.state.keys || isPaused(list) || prefersReducedMotion())
      return null;
    return new Map(Array.from(list.children as HTMLCollectionOf<HTMLElement>, row => [row, placeOf(row)]));
  }

  override componentDidUpdate(_: unknown, __: unknown, before: Places | null) {
    for (const [row, old] of before ?? []) if (row.isConnected) slideFrom(row, old);
  }

  override render() {
    const { rows, className = '', children } = this.props;
    const { keys, steady } = this.state;
    return (
      <div ref={this.list} className={`ranked-rows ${className}`}>
        {steady.map(key => {
          const index = keys.indexOf(key);
          return (
            <div key={key} style={{ order: index }}>
              {children(rows[index]!, index)}
            </div>
          );
        })}
      </div>
    );
  }
}

const placeOf = ({ offsetLeft, offsetTop }: HTMLElement) => ({ x: offsetLeft, y: offsetTop });

function slideFrom(row: HTMLElement, old: { x: number; y: number }): void {
  const { x, y } = placeOf(row);
  const [dx, dy] = [old.x - x, old.y - y];
  if (dx === 0 && dy === 0) return;
  // Who climbs passes in front of the others.
  const zIndex = dy > 0 ? 1 : 0;
  row.animate(
    [
      { transform: `translate(${dx}px, ${dy}px)`, zIndex },
      { transform: 'translate(0, 0)', zIndex },
    ],
    // Added to a slide that is still under way, so that a row never jumps.
    { duration: slideMs, easing: 'cubic-bezier(0.2, 0.8, 0.2, 1)', composite: 'add' },
  );
}
