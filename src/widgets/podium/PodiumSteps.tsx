import { unitSize } from '@/core/model/text/format';
import { formatNumber } from '@/core/model/text/numbers';
import { Face } from '@/overlay/art/Face';
import { RankedRows } from '@/overlay/rankedRows/RankedRows';
import { NameLine } from '@/overlay/text/NameLine';
import { TextLine } from '@/overlay/text/TextLine';
import { medalColor, medalVars } from './medalVars';
import { PodiumCrown } from './PodiumCrown';
import type { PodiumDesignProps } from './PodiumWidget';
import { podiumStepHeights, standingRows } from './rules';

/** Three blocks on the floor with a viewer on each. */
export const PodiumSteps = ({ rows, showScore }: PodiumDesignProps) => (
  <RankedRows rows={standingRows(rows)} keyOf={({ row }) => row.id} className="pd-stand">
    {({ row, place }) => (
      <div className="pd-step" data-place={place} style={medalVars(place)}>
        {place === 1 && <PodiumCrown size={16} />}
        <Face user={row} size={place === 1 ? 40 : 32} ring={medalColor(place)} />
        <NameLine name={row.name} className="pd-name" />
        <div
          className="pd-block"
          data-glow-part="card"
          data-own-color=""
          style={{ height: unitSize(podiumStepHeights[place - 1]!) }}
        >
          <b>{place}</b>
          {showScore && <TextLine whole text={formatNumber(row.value)} className="pd-score" />}
        </div>
      </div>
    )}
  </RankedRows>
);
