export { CanvasEngine } from './CanvasEngine';
export {
  drawContain,
  drawCover,
  drawSprite,
  drawWithGlow,
  makeCanvas,
  makeSprite,
  rgbaOf,
  roundRectPath,
} from './canvas';
export { type CanvasSize, fitCanvas, useCanvasSize } from './canvasSize';
export { DueQueue } from './DueQueue';
export { lettersReady } from './letters';
export { askAgainMs, imageFailed, loadImage } from './pictures';
export { type ReactionGlow, reactionGlow } from './reactionGlow';
export { type Sprite, SpriteCache, type SpriteParts } from './SpriteCache';
export { initialUpper, sampleReaction, sampleViewers } from './samples';
export { roughCopy, turned } from './turned';
export { type SceneEngine, useCanvasEngine } from './useCanvasEngine';
