/*
 * Puts five gradients into one `defs`, each named by the drawing's id and a suffix such as `rim`
 * or `gold`. Shapes reach them through `url(#…)`, so a drawing passes the same id here and to its
 * parts, and two drawings on one page need different ids.
 */
import { ColorStops } from '../kit/ColorStops';
import { superfanPalette } from './superfanPalette';

/**
 * Six hex digits each, because the bloom appends two more for opacity: `${pink}cc` becomes
 * `#ff2d95cc`, which is 80% opaque.
 */
const { purple, pink, gold, ink } = superfanPalette;

/** What all super fan designs are coloured with, for the drawing of this id. */
export const SuperfanGradients = ({ id }: { id: string }) => (
  <defs>
    <linearGradient id={`${id}rim`}>
      <ColorStops colors={[purple, [pink, 60], gold]} />
    </linearGradient>
    <linearGradient id={`${id}crest`} x2="0" y2="1">
      <ColorStops colors={[pink, purple]} />
    </linearGradient>
    <linearGradient id={`${id}gold`} x2="0" y2="1">
      <ColorStops colors={['#fff1b8', gold, '#c98a1f']} />
    </linearGradient>
    <linearGradient id={`${id}ink`} x2="1" y2="1">
      <ColorStops colors={['#2b0b4f', ink]} />
    </linearGradient>
    <radialGradient id={`${id}bloom`}>
      <ColorStops colors={[`${pink}cc`, [`${purple}4d`, 45], `${purple}00`]} />
    </radialGradient>
  </defs>
);
