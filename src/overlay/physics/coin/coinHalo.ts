/** What a design has around its balls: a shadow, flames, light, or something sweet. */
export type CoinHalo = 'none' | 'iron' | 'fire' | 'neon' | 'candy';
