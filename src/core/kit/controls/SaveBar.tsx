import type { ReactNode } from 'react';
import { translate } from '@/core/model/text/translate';
import { Button } from './Button';

interface SaveBarProps {
  /** The edited copy of a stored record. */
  draft: {
    /** It differs from the stored one. */
    dirty: boolean;
    /** A save is under way. */
    busy: boolean;
    discard: () => void;
  };
  onSave: () => void;
  label?: ReactNode;
  /** Stands beside the button while there is nothing to save. */
  note?: ReactNode;
}

export function SaveBar({ draft, onSave, label, note }: SaveBarProps) {
  return (
    <div className="row">
      <Button variant="primary" disabled={!draft.dirty} busy={draft.busy} onClick={onSave}>
        {label ?? translate('שמור')}
      </Button>
      {draft.dirty ? (
        <Button variant="ghost" onClick={draft.discard}>
          {translate('בטל שינויים')}
        </Button>
      ) : (
        <span className="dim small">{note ?? translate('אין שינויים')}</span>
      )}
    </div>
  );
}
