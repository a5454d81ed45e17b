import { translate } from '@/core/model/text/translate';
import './PageSkeleton.css';

/** Holds the page's place while its data or its code is on the way. */
export function PageSkeleton() {
  return (
    <div className="page" role="status" aria-busy="true" aria-label={translate('טוען')}>
      <div className="skeleton" style={{ width: 260, height: 34 }} />
      <div className="skeleton" style={{ height: 180 }} />
      <div className="skeleton" style={{ height: 120 }} />
    </div>
  );
}
