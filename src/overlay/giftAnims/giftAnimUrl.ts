/** The prepared video of an animation; `card` asks for the one that need only hold the card's part. */
export const giftAnimUrl = (id: string, variant: 'full' | 'card' = 'full'): string =>
  `/api/gift-anim/${id}.webm${variant === 'card' ? '?card=1' : ''}`;
