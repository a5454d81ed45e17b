/*
 * Shows a place number at half the badge's size; index 3 is past the medals, so it reads 4 and
 * gets the plain look.
 */
import { unitSize } from '@/core/model/text/format';
import { medalOf } from './medals';

interface MedalBadgeProps {
  /** Counted from 0. */
  index: number;
  /** In frame units. */
  size: number;
}

export const MedalBadge = ({ index, size }: MedalBadgeProps) => (
  <span
    className="cc-medal"
    data-medal={medalOf(index) ?? 'plain'}
    data-own-color=""
    style={{ width: unitSize(size), height: unitSize(size), fontSize: unitSize(size / 2) }}
  >
    {index + 1}
  </span>
);
