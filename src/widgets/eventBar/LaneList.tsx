/*
 * Lists every lane with a switch and buttons to move it, and writes each change straight to the
 * settings. It keeps no state: the next rendering reads order and switches from the settings
 * again.
 */
import { MoveButtons } from '@/core/kit/controls/MoveButtons';
import { Switch } from '@/core/kit/controls/Switch';
import type { SettingsPanelProps } from '@/overlay/widgetContract';
import { fullLaneOrder, type LaneId, laneEnabled, laneKeyOf } from './rules';
import { laneLabels } from './themes';
import './LaneList.css';

/** All lanes in the order in which the bar shows them: on or off, further up or down. */
export function LaneList({
  widget: { settings },
  setSetting,
}: Pick<SettingsPanelProps, 'widget' | 'setSetting'>) {
  // Includes lanes that are off, so they can be turned on and keep their place.
  const lanes = fullLaneOrder(settings);
  const labels = laneLabels();
  const swap = (place: number, other: number) => {
    // Both values are read from the untouched list, since with() returns a copy: swapping 0 and 1
    // in share,follow,gift gives follow,share,gift.
    const order = lanes.with(place, lanes[other]!).with(other, lanes[place]!);
    setSetting('order', order.join(','));
  };
  const row = (lane: LaneId, place: number) => (
    <li key={lane} className="eb-row">
      <Switch
        label={labels[lane]}
        checked={laneEnabled(settings, lane)}
        onChange={on => setSetting(laneKeyOf(lane), on)}
      />
      <span>{labels[lane]}</span>
      <MoveButtons
        isFirst={place === 0}
        isLast={place === lanes.length - 1}
        onMove={by => swap(place, place + by)}
      />
    </li>
  );
  return <ul className="eb-rows">{lanes.map(row)}</ul>;
}
