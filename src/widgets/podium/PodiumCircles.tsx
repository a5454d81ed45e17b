import { formatNumber } from '@/core/model/text/numbers';
import { Face } from '@/overlay/art/Face';
import { RankedRows } from '@/overlay/rankedRows/RankedRows';
import { NameLine } from '@/overlay/text/NameLine';
import { TextLine } from '@/overlay/text/TextLine';
import { medalColor, medalVars } from './medalVars';
import { PodiumCrown } from './PodiumCrown';
import type { PodiumDesignProps } from './PodiumWidget';
import { standingRows } from './rules';

/** Three faces in rings, the winner's larger and higher. */
export const PodiumCircles = ({ rows, showScore }: PodiumDesignProps) => (
  <RankedRows rows={standingRows(rows)} keyOf={({ row }) => row.id} className="pd-stand">
    {({ row, place }) => (
      <div className="pd-circle" data-place={place} style={medalVars(place)}>
        {place === 1 && <PodiumCrown size={20} />}
        <span className="pd-face">
          <Face user={row} size={place === 1 ? 62 : 46} ring={medalColor(place)} />
          <span className="pd-badge" data-own-color="">
            {place}
          </span>
        </span>
        <NameLine name={row.name} className="pd-name" />
        {showScore && (
          <span className="pd-score pd-plate" data-glow-part="card">
            <TextLine whole text={formatNumber(row.value)} />
          </span>
        )}
      </div>
    )}
  </RankedRows>
);
