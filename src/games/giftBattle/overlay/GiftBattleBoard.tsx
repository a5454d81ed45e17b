/*
 * Draws the whole board: a clock over a bar that the teams share by score, a card for each team,
 * and the result once the battle has ended. It first settles which battle to show, the live one,
 * the live one with sample scores, or the sample alone, and then whether to show it now. From
 * there on all parts read that one state, and the cards and the result share one map of gift
 * images.
 */
import { unitSize } from '@/core/model/text/format';
import { designSizeOf } from '@/core/model/widgets/designBox';
import { AnimatedScore } from '@/overlay/boards/AnimatedScore';
import { BoardStatus } from '@/overlay/boards/BoardStatus';
import { ChallengeClock } from '@/overlay/boards/ChallengeClock';
import {
  challengeClockLabel,
  figureSize,
  isBoardVisible,
  segmentWidths,
  teamColorVars,
  withSampleScores,
} from '@/overlay/boards/rules';
import { boardTheme } from '@/overlay/boards/themes';
import { useGiftImages } from '@/overlay/boards/useGiftImages';
import { useResultWindow } from '@/overlay/boards/useResultWindow';
import { FitBox } from '@/overlay/fitting/FitBox';
import type { WidgetViewProps } from '@/overlay/widgetContract';
import '../rules';
import { sampleGiftBattle } from '../samples';
import { BattleResult } from './BattleResult';
import { BattleTeamCard } from './BattleTeamCard';
import './giftBattle.css';

/** Teams that score with their own gifts, against the clock. */
export default function GiftBattleBoard({ widget, games, preview, sample }: WidgetViewProps) {
  // A battle without teams counts as none, which lets a preview fall back to the sample instead of
  // an empty board.
  const live = games.giftBattle?.teams.length ? games.giftBattle : null;
  // Hooks must run in the same order on each render, so both are called before the early return,
  // even without a live battle.
  const showsResult = useResultWindow(live ?? undefined);
  const images = useGiftImages();
  // Sample scores go onto the live battle, so the editor keeps the streamer's own teams. Without a
  // live battle this stays null and the next line decides.
  const state = live && sample ? withSampleScores(live, sampleGiftBattle()) : live;
  const battle = state ?? (preview ? sampleGiftBattle() : null);
  // On the stream, no live battle means nothing to draw. In a preview the sample fills in.
  if (!battle || !isBoardVisible(battle, widget, preview, showsResult)) return null;

  const { teams, status, last } = battle;
  // In percent, one for each team in the same order. A figure is fitted to three times its
  // segment's percentage less 6, so a segment of 50 gives it 144.
  const widths = segmentWidths(teams, teams.length === 2 ? 12 : 8);
  // Teams are keyed by position, so a segment or card stays mounted while its score changes. The
  // VS stands between exactly two teams.
  return (
    <FitBox size={designSizeOf(widget)}>
      <div
        className="gb"
        data-theme={boardTheme('giftBattle', widget.settings)}
        data-teams={teams.length}
        data-status={status}
      >
        <div className="gb-tug">
          <ChallengeClock state={battle} className="gb-clock" label={challengeClockLabel(battle)} />
          <div className="gb-bar" data-glow-part="bar" data-own-color="">
            {teams.map(({ color, score }, team) => (
              <div
                key={team}
                className="gb-segment"
                style={{
                  ...teamColorVars(color),
                  width: `${widths[team]}%`,
                  fontSize: unitSize(figureSize(score, 3 * widths[team]! - 6, 14)),
                }}
              >
                <AnimatedScore value={score} bumpId={last?.team === team ? last.id : null} />
              </div>
            ))}
          </div>
        </div>
        <div className="gb-arena">
          {teams.map((_, team) => (
            <BattleTeamCard key={team} battle={battle} index={team} images={images} />
          ))}
          {teams.length === 2 && (
            <span className="gb-versus" aria-hidden="true" data-own-color="">
              <b>VS</b>
            </span>
          )}
        </div>
        <BoardStatus state={battle} />
        {status === 'ended' && <BattleResult battle={battle} images={images} />}
      </div>
    </FitBox>
  );
}
