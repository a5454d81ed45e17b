/*
 * Decides whether the board shows, which round it draws and in what design. The round and the gift
 * pictures then go to one of three bodies that take the same props, so a design can be swapped
 * without touching the rest. The meta line follows, and the result banner once the round has
 * ended.
 */
import { designSizeOf } from '@/core/model/widgets/designBox';
import { isBoardVisible, withSampleScores } from '@/overlay/boards/rules';
import { boardTheme } from '@/overlay/boards/themes';
import { useGiftImages } from '@/overlay/boards/useGiftImages';
import { useResultWindow } from '@/overlay/boards/useResultWindow';
import { FitBox } from '@/overlay/fitting/FitBox';
import type { WidgetViewProps } from '@/overlay/widgetContract';
import { sampleTeams } from '../samples';
import { TeamCards } from './TeamCards';
import { TeamsMetaLine } from './TeamsMetaLine';
import { TeamsResultBanner } from './TeamsResultBanner';
import { TeamTabs } from './TeamTabs';
import { TeamTug } from './TeamTug';
import './teams.css';

/** The score of teams that viewers have joined. */
export default function TeamScoresBoard({ widget, games, preview, sample }: WidgetViewProps) {
  const live = games.teams.teams.length > 0 ? games.teams : null;
  // The hooks stand before the early return, as React needs them in the same order on every
  // render.
  const showsResult = useResultWindow(games.teams);
  const images = useGiftImages();
  const state = live && sample ? withSampleScores(live, sampleTeams()) : live;
  // Teams of the round go first; the sample round stands in only for a preview without any.
  const round = state ?? (preview ? sampleTeams() : null);
  if (!round || !isBoardVisible(round, widget, preview, showsResult)) return null;

  const chosen = boardTheme('teams', widget.settings);
  // Tabs are drawn for two sides, so one team or three get cards instead, while the setting stays
  // as chosen.
  const design = chosen === 'tabs' && round.teams.length !== 2 ? 'cards' : chosen;
  const Body = design === 'tabs' ? TeamTabs : design === 'tug' ? TeamTug : TeamCards;
  return (
    <FitBox size={designSizeOf(widget)}>
      <div className="ts" data-theme={design} data-status={round.status}>
        <Body round={round} images={images} />
        <TeamsMetaLine round={round} />
        {round.status === 'ended' && <TeamsResultBanner round={round} />}
      </div>
    </FitBox>
  );
}
