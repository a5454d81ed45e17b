export { AlphaVideo } from './AlphaVideo';
export { useGiftAnimId, useManualGiftAnimId } from './animLookup';
export { useGiftAnimBox, useGiftAnimState } from './animStates';
export { GiftAnimOverlay } from './GiftAnimOverlay';
export { giftAnimClip } from './giftAnimClip';
export { giftAnimUrl } from './giftAnimUrl';
export { loopWindowMs, type RestLoop, restFrameAt, restLoop, restPauseMs } from './restLoop';
export { type AnimState, type CropBox, isPlainVideo, tiktokAnimId } from './rules';
export { loadTiktokAnims, type TikTokAnims, tiktokAnimUrl, useTiktokAnims } from './tiktokAnims';
