/*
 * Draws a leaderboard in one of the older designs by turning the settings into a design id, a
 * colour lookup and CSS variables, then handing the rows to RingsBoard or ListBoard. The ids
 * 'rings' and 'card' are told apart here; other ids reach the stylesheet through data-theme and
 * get the list.
 */
import { type CSSProperties, memo } from 'react';
import { colorOr } from '@/core/model/text/format';
import type { WidgetSettings } from '@/core/model/widgets/widget';
import { FitBox } from '@/overlay/fitting/FitBox';
import { boardDirection } from '../board/options';
import type { LeaderRow } from '../rules';
import { classicMedalColors, leaderboardDesignId } from '../themes';
import { ListBoard } from './ListBoard';
import { RingsBoard } from './RingsBoard';
import './older.css';

interface OlderLeaderboardProps {
  /**
   * Memo compares this by reference, so a changed ranking has to come as a new array to be drawn.
   */
  rows: readonly LeaderRow[];
  title: string;
  unit: string;
  settings: WidgetSettings;
  /** Nobody stands on the board yet. */
  standIn: boolean;
}

/** More rows come closer, or nobody could read them. */
const mostWithRoom = 6;

/** A board in a design of older versions. One that nobody knows is drawn as their plain list. */
export const OlderLeaderboard = memo(function OlderLeaderboard({
  rows,
  title,
  unit,
  settings,
  standIn,
}: OlderLeaderboardProps) {
  const design = leaderboardDesignId(settings);
  const isFull = rows.length > mostWithRoom;
  const own = colorOr(settings.rankColor, '');
  // A colour of the streamer's own goes to all places; without one the medal is looked up by
  // index, and past the end of that list the result is undefined, which both boards replace.
  const colorOf = (index: number) => own || classicMedalColors[index];
  const style = {
    '--ob-name': colorOr(settings.nameColor, ''),
    '--ob-score': colorOr(settings.scoreColor, ''),
    opacity: standIn ? 0.7 : 1,
  } as CSSProperties;
  return (
    <FitBox shrink minWidth={140}>
      <div
        className="ob"
        data-theme={design}
        data-full={isFull ? '' : undefined}
        dir={boardDirection(settings)}
        style={style}
      >
        {design === 'rings' ? (
          <RingsBoard rows={rows} title={title} colorOf={colorOf} isFull={isFull} />
        ) : (
          <ListBoard rows={rows} title={title} unit={unit} colorOf={colorOf} isCard={design === 'card'} />
        )}
      </div>
    </FitBox>
  );
});
