import { type ReactNode, useId } from 'react';
import { Field } from '@/core/kit/controls/Field';
import { translate } from '@/core/model/text/translate';
import './DesignTiles.css';
import { PickOne } from './look/PickOne';
import type { ThemeEntry } from './ThemeGallery';

interface DesignTilesProps<Design extends ThemeEntry> {
  designs: readonly Design[];
  value: string;
  onPick: (id: string) => void;
  /** What stands for the design, beside its name. */
  mark: (design: Design) => ReactNode;
}

/** Designs that are told rather than shown: each with a mark, its name and what it is like. */
export function DesignTiles<Design extends ThemeEntry>({
  designs,
  value,
  onPick,
  mark,
}: DesignTilesProps<Design>) {
  const group = useId();
  const label = translate('עיצוב');
  return (
    <Field label={label}>
      <div className="design-tiles" role="radiogroup" aria-label={label}>
        {designs.map(design => (
          <PickOne
            key={design.id}
            group={group}
            className="theme-tile design-tile"
            checked={design.id === value}
            onPick={() => onPick(design.id)}
          >
            {mark(design)}
            <b>{design.name}</b>
            <small className="muted">{design.description}</small>
          </PickOne>
        ))}
      </div>
    </Field>
  );
}
