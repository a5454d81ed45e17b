import type { MediaFile } from '../../model/media/media';

interface SelectAllProps {
  /** The files shown. */
  files: readonly MediaFile[];
  selection: ReadonlySet<string>;
  onSelect: (selection: ReadonlySet<string>) => void;
  label: string;
  /** It is only read aloud. */
  labelHidden?: boolean;
}

/** Selects exactly the files shown, or none when they all are. */
export function SelectAll({ files, selection, onSelect, label, labelHidden }: SelectAllProps) {
  const count = files.filter(({ file }) => selection.has(file)).length;
  const all = count === files.length && count > 0;
  return (
    <label className="ml-all sr-place">
      <input
        type="checkbox"
        checked={all}
        ref={box => {
          if (box) box.indeterminate = count > 0 && !all;
        }}
        onChange={() => onSelect(new Set(all ? [] : files.map(({ file }) => file)))}
      />
      <span className={labelHidden ? 'sr-only' : undefined}>{label}</span>
    </label>
  );
}
