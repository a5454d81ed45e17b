import type { CSSProperties } from 'react';
import { unitSize } from '@/core/model/text/format';
import { Picture } from '@/overlay/art';
import type { DamagePop } from './hitPops';

/** What the latest hits have taken, flying off the boss. */
export const DamagePops = ({ pops }: { pops: readonly (DamagePop & { key: number })[] }) =>
  pops.map(({ key, text, kind, image, x, y }) => (
    <span
      key={key}
      className="bo-pop"
      dir="ltr"
      data-kind={kind}
      data-own-color=""
      data-noglow=""
      style={{ '--x': unitSize(x), '--y': unitSize(y) } as CSSProperties}
    >
      {image && <Picture src={image} className="bo-pop-gift" />}
      {text}
    </span>
  ));
