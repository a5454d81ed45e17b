export {
  drawContain,
  drawCover,
  drawWithGlow,
  makeCanvas,
  rgbaOf,
  roundRectPath,
} from './canvas';
export { type CanvasSize, fitCanvas, useCanvasSize } from './canvasSize';
export { LruMap } from './LruMap';
export { imageFailed, loadImage } from './pictures';
export { type ReactionGlow, reactionGlow } from './reactionGlow';
export { initialUpper, sampleReaction, sampleViewers } from './samples';
