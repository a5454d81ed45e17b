export { arenaDemoViewers } from './arenaDemoViewers';
export { catalogFontStack, useFontLoad } from './catalogFonts';
export { colorVars } from './colorVars';
export { Face } from './Face';
export { Flame } from './Flame';
export { Picture } from './Picture';
export { prefersReducedMotion } from './prefersReducedMotion';
export { Sheen } from './Sheen';
export { flamePalette } from './themes';
