import { useMemo } from 'react';
import { glowVars, type LookWidget, resolveGlow, type StyleVars } from '@/overlay/looks';
import { useImageHue } from './imageHue';

/** The widget's glow in the colour of the gift that it shows, when its look asks for that; else nothing. */
export function useGiftGlowVars(widget: LookWidget, image: string | undefined): StyleVars | undefined {
  const { on, mode } = resolveGlow(widget);
  const color = useImageHue(on && mode === 'gift' ? image : undefined);
  return useMemo(
    () => (color ? glowVars(resolveGlow(widget, null, null, color)) : undefined),
    [widget, color],
  );
}
