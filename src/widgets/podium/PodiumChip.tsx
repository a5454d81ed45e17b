/*
 * Draws a viewer's place, face and name, with the score if asked, for the strip and spotlight
 * designs. The place alone decides the medal color, both for the ring and for the styles.
 */
import { formatNumber } from '@/core/model/text/numbers';
import { Face } from '@/overlay/art/Face';
import { NameLine } from '@/overlay/text/NameLine';
import { TextLine } from '@/overlay/text/TextLine';
import { medalColor, medalVars } from './medalVars';
import type { PodiumRow } from './rules';

interface PodiumChipProps {
  row: PodiumRow;
  /**
   * Counts from 1; past the third place medalColor gives white.
   */
  place: number;
  /**
   * Raises the face from 20 to 24 and sets data-big, which is otherwise left off.
   */
  big?: boolean;
  showScore: boolean;
}

/** A viewer in one line. */
export const PodiumChip = ({ row, place, big = false, showScore }: PodiumChipProps) => (
  <div
    className="pd-chip pd-plate"
    data-glow-part="card"
    data-big={big ? '' : undefined}
    style={medalVars(place)}
  >
    <span className="pd-disc" data-own-color="">
      {place}
    </span>
    <Face user={row} size={big ? 24 : 20} ring={medalColor(place)} />
    <div className="pd-words">
      <NameLine name={row.name} className="pd-name" />
      {showScore && <TextLine whole text={formatNumber(row.value)} className="pd-score" />}
    </div>
  </div>
);
