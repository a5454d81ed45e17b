export type { WorldBody } from './body';
export { coinGlowDot } from './coin/coinGlowDot';
export { type Coin, coinSprite } from './coin/coinSprite';
export type { CoinHalo } from './coin/halo';
export { nameTagSprite } from './coin/nameTagSprite';
export { type NewBody, PhysicsWorld, type WorldOptions } from './PhysicsWorld';
