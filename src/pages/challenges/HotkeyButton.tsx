import { useEffect, useState } from 'react';
import { holdTeamKeys } from '@/core/desktop/desktop';
import { Button } from '@/core/kit/controls/Button';
import { translate } from '@/core/model/text/translate';
import { hotkeyName } from './hotkeyName';

/** A click makes it wait for a key, until one comes or the button is left. */
export function HotkeyButton({ value, onChange }: { value: string; onChange: (key: string) => void }) {
  const [records, setRecords] = useState(false);
  useEffect(() => {
    if (!records) return;
    holdTeamKeys(true);
    return () => holdTeamKeys(false);
  }, [records]);

  return (
    <Button
      className="hotkey-button"
      aria-pressed={records}
      onClick={() => setRecords(true)}
      onBlur={() => setRecords(false)}
      onKeyDown={event => {
        if (!records) return;
        event.preventDefault();
        // The page has keys of its own.
        event.stopPropagation();
        const name = hotkeyName(event);
        if (name === null) return;
        onChange(name);
        setRecords(false);
      }}
    >
      {records ? translate('לחץ על מקש…') : value ? <kbd dir="ltr">{value}</kbd> : translate('לא נבחר')}
    </Button>
  );
}
