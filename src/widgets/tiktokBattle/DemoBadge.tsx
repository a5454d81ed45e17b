/*
 * A small tag that both battle layouts show on a demo.
 */
import { translate } from '@/core/model/text/translate';

export const DemoBadge = () => (
  <span className="tb-demo" data-own-color="">
    {translate('הדגמה')}
  </span>
);
