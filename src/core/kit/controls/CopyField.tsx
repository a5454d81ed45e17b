import { translate } from '@/core/model/text/translate';
import { Button } from './Button';
import './CopyField.css';

interface CopyFieldProps {
  url: string;
  label?: string;
  /** Copies and tells the outcome; the field only shows the address. */
  onCopy: () => void;
}

/** An address to take elsewhere. */
export function CopyField({ url, label, onCopy }: CopyFieldProps) {
  return (
    <div className="copy-field">
      <input
        className="input"
        type="text"
        dir="ltr"
        readOnly
        value={url}
        aria-label={label}
        onFocus={event => event.currentTarget.select()}
        onClick={event => event.currentTarget.select()}
      />
      <Button variant="primary" icon="copy" onClick={onCopy}>
        {translate('העתק')}
      </Button>
    </div>
  );
}
