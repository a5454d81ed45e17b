import { unitSize } from '@/core/model/text/format';

/** The winner's; it bobs up and down. */
export const PodiumCrown = ({ size }: { size: number }) => (
  <span
    className="pd-crown"
    data-glow-part="art"
    data-own-color=""
    style={{ fontSize: unitSize(size) }}
    aria-hidden="true"
  >
    👑
  </span>
);
