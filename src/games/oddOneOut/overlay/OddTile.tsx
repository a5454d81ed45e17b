/*
 * Draws one picture of the board with its number and, once the votes are passed in, a bar with
 * their count. It decides nothing about the game: the state, the place and the share of votes go
 * to the stylesheet as an attribute and CSS variables.
 */
import type { CSSProperties } from 'react';
import type { OddOneOutRules } from '@/core/model/games/words/wordRules';
import { TextLine } from '@/overlay/text/TextLine';

interface OddTileProps {
  tile: { emoji: string; caption: string };
  /**
   * Counted from 0; viewers see and type one more.
   */
  place: number;
  /**
   * 'icons' leaves out the caption and 'labels' the emoji; otherwise both are drawn.
   */
  show: OddOneOutRules['show'];
  state?: 'odd' | 'out' | 'belongs';
  /** Once they are known. */
  votes?: { count: number; total: number };
}

export function OddTile({ tile: { emoji, caption }, place, show, state, votes }: OddTileProps) {
  // From 0 to 1: 31 of 48 votes give about 0.65. With no votes at all it is 0 instead of a
  // division by zero.
  const share = votes && votes.total > 0 ? votes.count / votes.total : 0;
  return (
    <div
      className="oo-tile"
      data-state={state}
      data-own-color=""
      style={{ '--place': place, '--share': share } as CSSProperties}
    >
      <span className="oo-number">{place + 1}</span>
      {show !== 'labels' && (
        <span className="oo-emoji" data-glow-part="art" data-own-color="">
          {emoji}
        </span>
      )}
      {show !== 'icons' && <TextLine className="oo-caption" text={caption} />}
      {votes && (
        <span className="oo-bar" role="img" aria-label={String(votes.count)}>
          <i />
          <b className="wd-num">{votes.count}</b>
        </span>
      )}
      <i className="oo-mark" aria-hidden />
    </div>
  );
}
