import type { ReactNode } from 'react';
import { moveRovingFocus } from '@/core/forms/moveRovingFocus';

interface RadioTile<Value> {
  value: Value;
  /** What is read aloud, where the tile has no words. */
  label?: string;
  tip?: string;
  style?: React.CSSProperties;
  content?: ReactNode;
  /** Lies beside the tile, over its place. */
  beside?: ReactNode;
}

interface RadioTilesProps<Value> {
  label: string;
  className: string;
  value: Value;
  tiles: readonly RadioTile<Value>[];
  onChange: (value: Value) => void;
}

/** A choice among pictures or colours: one stop of the Tab key, and the arrows choose. */
export function RadioTiles<Value extends string | number>({
  label,
  className,
  value,
  tiles,
  onChange,
}: RadioTilesProps<Value>) {
  const stop = tiles.some(tile => tile.value === value) ? value : tiles[0]?.value;
  return (
    <div
      className={className}
      role="radiogroup"
      aria-label={label}
      onKeyDown={event => {
        const to = moveRovingFocus(event, '[role="radio"]');
        if (to !== undefined) onChange(tiles[to]!.value);
      }}
    >
      {tiles.map(tile => (
        <div key={tile.value} className="story-tile">
          <button
            type="button"
            role="radio"
            className={tile.style && 'own-colors'}
            aria-checked={tile.value === value}
            aria-label={tile.label}
            data-tip={tile.tip}
            tabIndex={tile.value === stop ? 0 : -1}
            style={tile.style}
            onClick={() => onChange(tile.value)}
          >
            {tile.content}
          </button>
          {tile.beside}
        </div>
      ))}
    </div>
  );
}
