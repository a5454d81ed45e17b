import { isGiveaways } from '@/core/model/games/giveawayFirst';
import { readSettings } from '@/core/model/widgets/settingTable';
import { FitBox } from '@/overlay/fitting/FitBox';
import { usePartyOverlay } from '@/overlay/party/usePartyOverlay';
import type { WidgetViewProps } from '@/overlay/widgetContract';
import { queueDemo } from '../demo';
import { queueParty } from '../party';
import { queueSettings } from '../settings';
import { QueueBoard } from './QueueBoard';

/** Who plays with the streamer now, and who comes next. */
export default function Queue(view: WidgetViewProps) {
  const scene = usePartyOverlay(queueParty, view, view.games.play?.queue, queueDemo);
  if (!scene) return null;
  const { rows, showNotes } = readSettings(queueSettings, view.widget.settings);
  const rowHeight = rowHeightOf(rows);
  const isBarred = !view.preview && isGiveaways(view.games.giveaway, scene.state.setup.join);
  return (
    <FitBox size={roomFor(rows * (rowHeight + rowGap), scene.look.scale, scene.state.setup.join)}>
      <QueueBoard {...scene} {...{ rows, rowHeight, showNotes, isBarred }} />
    </FitBox>
  );
}

const usualRows = 5;
const rowGap = 2;

/** Many rows stand closer together: all of them get smaller, and names are to be read on a phone. */
const rowHeightOf = (rows: number): number => Math.max(13, 18 - 0.7 * Math.max(0, rows - usualRows));

/** A longer command takes a line of its own. */
const longJoin = 14;

/** All rows always have their room, so that nothing changes its size when somebody joins. */
const roomFor = (rowsHeight: number, scale: number, join: string) => ({
  w: 180,
  h: Math.max(200, 100 + rowsHeight + 60 * Math.max(0, scale - 1)) + (join.length > longJoin ? 14 : 0),
});
