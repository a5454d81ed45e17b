/*
 * Draws a search field with an icon, whose text is held by the owner.
 */
import { Icon } from './Icon';

interface SearchInputProps {
  value: string;
  onChange: (text: string) => void;
  placeholder?: string;
  /**
   * The placeholder takes its place as the accessible name when this is left out.
   */
  label?: string;
}

export function SearchInput({ value, onChange, placeholder, label }: SearchInputProps) {
  return (
    <div className="input-wrap grow">
      <Icon name="search" size={16} />
      <input
        className="input"
        type="search"
        value={value}
        placeholder={placeholder}
        aria-label={label ?? placeholder}
        onChange={event => onChange(event.target.value)}
      />
    </div>
  );
}
