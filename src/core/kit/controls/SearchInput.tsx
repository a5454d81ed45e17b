import type { ComponentProps } from 'react';
import { Icon } from '../drawings/Icon';

interface SearchInputProps extends Pick<ComponentProps<'input'>, 'ref' | 'onKeyDown'> {
  value: string;
  onChange: (text: string) => void;
  placeholder?: string;
  label?: string;
}

export function SearchInput({ value, onChange, placeholder, label, onKeyDown, ...input }: SearchInputProps) {
  return (
    <div className="input-wrap search-wrap grow">
      <Icon name="search" size={16} />
      <input
        {...input}
        // Escape empties it first. Only then does the key close what the search stands in.
        data-keeps-escape={value ? '' : undefined}
        onKeyDown={event => {
          if (event.key === 'Escape' && value) {
            event.stopPropagation();
            onChange('');
          }
          onKeyDown?.(event);
        }}
        className="input"
        type="search"
        // While it is empty, the placeholder runs like the page.
        dir={value ? 'auto' : undefined}
        value={value}
        placeholder={placeholder}
        aria-label={label ?? placeholder}
        onChange={event => onChange(event.target.value)}
      />
    </div>
  );
}
