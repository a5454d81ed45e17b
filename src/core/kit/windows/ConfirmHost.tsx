import { useEffect } from 'react';
import { translate } from '@/core/model/text/translate';
import { Button } from '../controls/Button';
import { keepPrefixes } from '../keepPrefixes';
import { usePageStore } from '../pageStore';
import { pendingConfirm } from './confirm';
import { Dialog } from './Dialog';

/** Shows what `confirm` asks; one a page. */
export function ConfirmHost() {
  const question = usePageStore(pendingConfirm);
  // What one page has asked is no question of the next: a yes there would delete what is out of sight.
  useEffect(() => {
    const decline = () => pendingConfirm.get()?.answer(false);
    addEventListener('hashchange', decline);
    return () => removeEventListener('hashchange', decline);
  }, []);
  if (!question) return null;
  const { id, title, body, confirmLabel, cancelLabel, danger = false, notice = false, answer } = question;
  return (
    <Dialog
      // A question that takes another's place is a dialog of its own, with its own first focus.
      key={id}
      size="narrow"
      title={title}
      onClose={() => answer(false)}
      footer={
        <>
          <Button
            variant={danger ? undefined : 'primary'}
            className={danger ? 'btn-danger-solid' : undefined}
            onClick={() => answer(true)}
          >
            {confirmLabel ?? translate('אישור')}
          </Button>
          {!notice && (
            <Button variant="ghost" onClick={() => answer(false)} data-autofocus={danger || undefined}>
              {cancelLabel ?? translate('ביטול')}
            </Button>
          )}
        </>
      }
    >
      {body && <div className="muted">{keepPrefixes(body)}</div>}
    </Dialog>
  );
}
