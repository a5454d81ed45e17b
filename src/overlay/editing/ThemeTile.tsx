/*
 * Draws one design as a choice in a radio group. The drawing is left out until the tile comes near
 * the view, and is told to move while the tile is pointed at or focused.
 */
import { memo, type ReactNode, useRef, useState } from 'react';
import { PickOne } from './look/PickOne';
import type { ThemeEntry } from './ThemeGallery';
import './ThemeGallery.css';
import { useNearView } from './useNearView';

interface ThemeTileProps {
  group: string;
  theme: ThemeEntry;
  checked: boolean;
  /**
   * Both functions have to stay the same between renders, or `memo` can't skip the tile;
   * `ThemeGallery` sees to that with `useCallback`.
   */
  onPick: (id: string) => void;
  draw: (id: string, live: boolean) => ReactNode;
  /** Says what it is like at once, and not only when it is pointed at. */
  described?: boolean;
}

export const ThemeTile = memo(function ThemeTile({
  group,
  theme,
  checked,
  onPick,
  draw,
  described = false,
}: ThemeTileProps) {
  const { id, name, description } = theme;
  // Kept per tile, so pointing at one draws only that one again.
  const [live, setLive] = useState(false);
  const drawing = useRef<HTMLSpanElement>(null);
  const near = useNearView(drawing);
  return (
    <PickOne
      group={group}
      className="theme-tile"
      checked={checked}
      onPick={() => onPick(id)}
      tip={described ? undefined : description || name}
      onPointerEnter={() => setLive(true)}
      onPointerLeave={() => setLive(false)}
      onFocus={() => setLive(true)}
      onBlur={() => setLive(false)}
    >
      <span ref={drawing} className="theme-drawing" data-still={live ? undefined : ''} inert>
        {near && draw(id, live)}
      </span>
      <span className="theme-name">{name}</span>
      {described && <small className="theme-about">{description}</small>}
    </PickOne>
  );
});
