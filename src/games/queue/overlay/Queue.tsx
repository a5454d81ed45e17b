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
  return (
    <FitBox size={roomFor(rows, scene.look.scale, scene.state.setup.join)}>
      <QueueBoard {...scene} rows={rows} showNotes={showNotes} />
    </FitBox>
  );
}

/** A longer command takes a line of its own. */
const longJoin = 14;

/** All rows always have their room, so that nothing changes its size when somebody joins. */
const roomFor = (rows: number, scale: number, join: string) => ({
  w: 180,
  h: Math.max(200, 100 + 20 * rows + 60 * Math.max(0, scale - 1)) + (join.length > longJoin ? 14 : 0),
});
