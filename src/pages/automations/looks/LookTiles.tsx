/*
 * Lets one option be chosen from a row of drawn samples. The parent holds the chosen value: a tile
 * is checked when its option equals `value`, and a pick only calls `onChange`. The sample is
 * hidden from screen readers, so the text from `names` is what identifies an option to them.
 */
import { type CSSProperties, type ReactNode, useId } from 'react';
import { PickOne } from '@/overlay/editing/look/PickOne';
import './LookTiles.css';

interface LookTilesProps<Value extends string> {
  label: string;
  value: Value;
  options: readonly Value[];
  names: Record<Value, string>;
  /** What the option looks like; its lengths are frame units, here one pixel each. */
  sample: (value: Value) => ReactNode;
  onChange: (value: Value) => void;
}

/** A choice by what it looks like. */
export function LookTiles<Value extends string>({
  label,
  value,
  options,
  names,
  sample,
  onChange,
}: LookTilesProps<Value>) {
  // Ties the tiles into one group; `useId` gives each instance its own, so two sets on a page stay
  // apart.
  const group = useId();
  return (
    <div className="sd-tiles" role="radiogroup" aria-label={label} style={{ '--u': '1px' } as CSSProperties}>
      {options.map(option => (
        <PickOne
          key={option}
          group={group}
          className="sd-tile"
          checked={option === value}
          onPick={() => onChange(option)}
        >
          <span className="sd-tile-sample" aria-hidden="true">
            {sample(option)}
          </span>
          {names[option]}
        </PickOne>
      ))}
    </div>
  );
}
