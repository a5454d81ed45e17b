import { useEffect, useRef } from 'react';
import { SearchInput } from '@/core/kit/controls/SearchInput';
import { isSearchKey } from '@/core/kit/search/search';
import { translate } from '@/core/model/text/translate';

interface SettingsSearchProps {
  value: string;
  onChange: (query: string) => void;
}

/** The search above the settings of a widget. Its host provides the query to them in a `SearchContext`. */
export function SettingsSearch({ value, onChange }: SettingsSearchProps) {
  const field = useRef<HTMLInputElement>(null);

  useEffect(() => {
    const onKey = (event: KeyboardEvent) => {
      const input = field.current;
      if (!input || !isSearchKey(event) || isBehindDialog(input)) return;
      event.preventDefault();
      // Everywhere else the key opens the dashboard's own search.
      event.stopPropagation();
      input.focus();
      input.select();
    };
    window.addEventListener('keydown', onKey, true);
    return () => window.removeEventListener('keydown', onKey, true);
  }, []);

  return (
    <SearchInput
      ref={field}
      value={value}
      onChange={onChange}
      placeholder={translate('חיפוש הגדרה (Ctrl+K)')}
      label={translate('חיפוש הגדרה')}
    />
  );
}

function isBehindDialog(element: Element): boolean {
  const top = Array.from(document.querySelectorAll('[aria-modal="true"]')).at(-1);
  return top !== undefined && !top.contains(element);
}
