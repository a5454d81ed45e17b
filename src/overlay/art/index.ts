export { ArenaFace } from './ArenaFace';
export { AvatarFace } from './AvatarFace';
export { arenaDemoViewers } from './arenaDemoViewers';
export { catalogFontStack, useFontLoad } from './catalogFonts';
export { colorVars } from './colorVars';
export { Flame } from './Flame';
export { type FlamePalette, flamePalette } from './looks';
export { prefersReducedMotion } from './prefersReducedMotion';
