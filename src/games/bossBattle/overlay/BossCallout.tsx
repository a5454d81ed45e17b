import { formatNumber } from '@/core/model/text/numbers';
import { translate } from '@/core/model/text/translate';
import { Face, Picture } from '@/overlay/art';
import { NameLine } from '@/overlay/text/NameLine';
import type { BossHitRecord } from '../rules';

/** Names who has struck a critical hit. */
export const BossCallout = ({ hit: { by, avatar, image, damage } }: { hit: BossHitRecord }) => (
  <>
    <i className="bo-lens" />
    <div className="bo-callout" data-glow-part="card" data-own-color="">
      <Face user={{ name: by, avatar }} size={24} glow={false} />
      <div>
        <small>{translate('מכה קריטית!')}</small>
        <NameLine name={by} />
      </div>
      {image && <Picture src={image} className="bo-callout-gift" />}
      <b dir="ltr">-{formatNumber(damage)}</b>
    </div>
  </>
);
