import { formatNumber } from '@/core/model/text/numbers';
import { translate } from '@/core/model/text/translate';

/** How many have followed in this stream. */
export const FreshFollowers = ({ fresh }: { fresh: number }) =>
  fresh > 0 && (
    <span className="xf-fresh" data-own-color="">
      <bdi dir="ltr">+{formatNumber(fresh)}</bdi> {translate('בשידור¦gained')}
    </span>
  );
