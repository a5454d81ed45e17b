import { type CSSProperties, type HTMLAttributes, useMemo } from 'react';
import { glowVars, type LookWidget, resolveGlow } from '@/overlay/looks';
import { useImageHue } from './imageHue';

/**
 * For the element around all of a view: the widget's glow in the colour of the gift that it shows, when its look asks for
 * that; else nothing.
 */
export function useGiftGlow(widget: LookWidget, image: string | undefined): HTMLAttributes<HTMLElement> {
  const { on, mode } = resolveGlow(widget);
  const color = useImageHue(on && mode === 'gift' ? image : undefined);
  return useMemo(
    () =>
      color
        ? { 'data-gl-anew': '', style: glowVars(resolveGlow(widget, null, null, color)) as CSSProperties }
        : {},
    [widget, color],
  );
}
