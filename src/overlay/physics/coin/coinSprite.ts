import type { CoinTier } from '@/core/model/effects/reactionRules';
import {
  drawWithGlow,
  makeSprite,
  type ReactionGlow,
  type Sprite,
  type SpriteParts,
} from '@/overlay/reactions';
import type { CoinHalo } from './coinHalo';
import { type CoinFace, drawBadge, drawFace } from './face';
import { drawHalo, marginOf } from './halo';
import { fillDisc } from './radial';
import { drawRim, drawSparkles, tierMetals } from './rim';

export interface Coin extends CoinFace {
  r: number;
  /** That of the scene's size. */
  ratio: number;
  /** Its rim tells what the gift is worth. */
  tier: CoinTier;
  halo: CoinHalo;
  /** In place of the halo's own colour. */
  haloColor: string | null;
  glow: ReactionGlow;
}

/** A ball with a viewer's face or a gift on it. `letters` is that of the sprite's parts. */
export function coinSprite(coin: Coin, letters: SpriteParts['letters']): Sprite | null {
  const { r, ratio, tier, glow, gift, giftFace = false } = coin;
  const outer = r * (1 + marginOf(coin));
  const faceR = 0.84 * r;
  const { light, middle } = tierMetals[tier];
  return makeSprite(2 * outer, 2 * outer, ratio, context => {
    context.translate(outer, outer);
    drawHalo(context, r, outer, coin);
    drawWithGlow(context, glow.layers, 2 * r * ratio, middle, () => fillDisc(context, { r }, middle));
    drawFace(context, faceR, coin, letters);
    drawRim(context, r, faceR, tier);
    if (tier === 'diamond' || tier === 'legend') drawSparkles(context, r);
    if (gift && !giftFace) drawBadge(context, r, gift, light);
  });
}
