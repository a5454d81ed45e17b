/*
 * Renders the viewer count on a real Stage for each pair of title and count, sixteen in all. The
 * Stage gets the empty live state with just the viewers replaced, and a client that never delivers
 * a message, so each picture stays as it is.
 */
import { initialLiveState } from '@/core/live/liveState';
import { emptyLiveStats } from '@/core/model/live/stats';
import { newWidget } from '@/core/model/widgets/newWidget';
import { Stage } from '@/overlay/stage/Stage';

const counts = [7, 1284, 12_345, 1_234_567];
/**
 * undefined keeps the title of a new widget, whereas an empty text replaces it.
 */
const titles = [undefined, '', 'Spectateurs', 'צופים איתנו עכשיו בשידור החי'];

/** In the place of a new widget: few viewers and very many, under no title and under long ones. */
export const Counts = () => (
  <div style={{ display: 'flex', flexWrap: 'wrap', gap: 8 }}>
    {titles.flatMap(title =>
      counts.map(viewers => (
        <div key={`${title} ${viewers}`} style={{ width: 200, height: 100, background: '#5b6f86' }}>
          <Stage
            {...initialLiveState}
            fill
            widgets={[viewerCount(title)]}
            orientation="portrait"
            stats={{ ...emptyLiveStats, viewers }}
            client={{ onMessage: () => () => {} }}
            preview={false}
            wheelSegments={[]}
            automations={[]}
          />
        </div>
      )),
    )}
  </div>
);

function viewerCount(title: string | undefined) {
  const widget = newWidget('viewers');
  // Spreading false adds nothing, so an undefined title leaves no key that would cover the
  // default.
  return {
    ...widget,
    settings: { ...widget.settings, bgOpacity: 70, ...(title !== undefined && { title }) },
  };
}
