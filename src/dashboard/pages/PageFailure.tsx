/*
 * Draws the failure card as an alert, which screen readers announce when it appears. It keeps no
 * state and retries nothing itself: the button hands over to onRetry, with which PageBoundary
 * draws its children again.
 */
import { Card } from '@/core/kit/Card';
import { Button } from '@/core/kit/controls/Button';
import { EmptyState } from '@/core/kit/EmptyState';
import { translate } from '@/core/model/text/translate';

export function PageFailure({ onRetry }: { onRetry: () => void }) {
  return (
    <div className="page" role="alert">
      <Card>
        <EmptyState
          icon="warn"
          title={translate('הדף לא נפתח')}
          action={
            <Button variant="primary" icon="refresh" onClick={onRetry}>
              {translate('נסה שוב')}
            </Button>
          }
        >
          {translate('כל השאר ממשיך לעבוד, גם השידור.')}
        </EmptyState>
      </Card>
    </div>
  );
}
