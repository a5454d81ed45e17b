import { Notice } from '../kit/Notice';
import { translate } from '../model/text/translate';

/** For rules that give, take or stake points while the streamer has switched them off: they would do nothing. */
export const PointsOffNotice = () => (
  <Notice kind="warn">{translate('מערכת הנקודות כבויה. הפעל אותה במסך הנקודות כדי לשחק על נקודות.')}</Notice>
);
