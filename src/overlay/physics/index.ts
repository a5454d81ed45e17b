export { BallEngine, type Pictured } from './BallEngine';
export type { WorldBody } from './body';
export { coinGlowDot } from './coin/coinGlowDot';
export type { CoinHalo } from './coin/coinHalo';
export { type Coin, coinSprite } from './coin/coinSprite';
export { nameTagSprite } from './coin/nameTagSprite';
export { type NewBody, PhysicsWorld, type WorldOptions } from './PhysicsWorld';
