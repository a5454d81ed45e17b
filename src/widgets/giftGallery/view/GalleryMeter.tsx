import type { CSSProperties } from 'react';
import type { GoalProgress } from '@/core/model/gifts/giftGoals';
import type { GalleryMeterKind } from '../themes';

/** More than fit side by side stand for several gifts each. */
const mostCells = { segments: 12, blocks: 20 } as const;

/** How much of a gift's goal is reached, where the design has no ring for it. */
export function GalleryMeter({
  kind,
  row: { goal, progress },
}: {
  kind: GalleryMeterKind;
  row: GoalProgress;
}) {
  const style = { '--share': progress } as CSSProperties;
  switch (kind) {
    case 'bar':
      return (
        <span className="gg-bar" style={style}>
          <i className="gg-bar-fill" />
        </span>
      );
    case 'thermo':
      return (
        <span className="gg-thermo" style={style}>
          <span className="gg-thermo-tube">
            <i className="gg-thermo-fill" />
          </span>
          <i className="gg-thermo-bulb" />
        </span>
      );
    case 'segments':
    case 'blocks': {
      const count = Math.min(goal, mostCells[kind]);
      const full = Math.floor(progress * count + 1e-9);
      return (
        <span className={`gg-${kind}`}>
          {Array.from({ length: count }, (_, i) => (
            <i key={i} data-on={i < full ? '' : undefined} data-next={i === full ? '' : undefined} />
          ))}
        </span>
      );
    }
    default:
      return null;
  }
}
