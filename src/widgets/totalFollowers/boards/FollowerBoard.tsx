/*
 * Stands between the widget and its boards: it adds the demo's follower to the count, turns rises
 * of the result into bumps and asks for the board's font. As the demo goes through the same value,
 * it moves a board just as a real follower does, and its end is a silent fall. The last count it
 * remembers belongs to one channel, so the widget must give it another key for another handle.
 */
import type { ComponentType, CSSProperties } from 'react';
import { catalogFontStack, useFontLoad } from '@/overlay/art';
import { useReached } from '@/overlay/time/useReached';
import type { FollowerCount } from '../followerCount';
import type { FollowerBoardId } from '../settings';
import { FlipBoard } from './FlipBoard';
import { HudBoard } from './HudBoard';
import { NeonBoard } from './NeonBoard';
import { TrophyBoard } from './TrophyBoard';
import { type Bump, useBumps } from './useBumps';
import './boards.css';

export interface BoardProps extends FollowerCount {
  /**
   * Oldest first, three at most, and empty when no rise is being shown.
   */
  bumps: readonly Bump[];
}

const boards: Record<FollowerBoardId, ComponentType<BoardProps>> = {
  neon: NeonBoard,
  flip: FlipBoard,
  hud: HudBoard,
  trophy: TrophyBoard,
};

const followerBoardFonts: Record<FollowerBoardId, string> = {
  neon: 'righteous',
  flip: 'bebas',
  hud: 'rubikmono',
  trophy: 'russo',
};

/**
 * Longer than the 1600 ms of a pop, so the demo's +1 is gone before the count falls back.
 */
const followerDemoMs = 5000;

interface FollowerBoardProps extends FollowerCount {
  design: FollowerBoardId;
  demoAt: number | undefined;
}

/** A board that answers every new follower; its demo shows one more for a while. */
export function FollowerBoard({ design, demoAt, ...count }: FollowerBoardProps) {
  // Hooks have to run at each render, so without a demo it is called with 0; the answer doesn't
  // matter then, as `demoAt` is tested again below.
  const isDemoOver = useReached(demoAt ? demoAt + followerDemoMs : 0);
  const value = count.value + (demoAt && !isDemoOver ? 1 : 0);
  const bumps = useBumps(value);
  const font = followerBoardFonts[design];
  useFontLoad(font);
  const Board = boards[design];
  return (
    <div className="xf-board" style={{ '--xf-font': catalogFontStack(font) } as CSSProperties}>
      <Board {...count} value={value} bumps={bumps} />
    </div>
  );
}
