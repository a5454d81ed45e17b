export const superfanPalette = {
  purple: '#7b2ff7',
  pink: '#ff2d95',
  gold: '#ffd36b',
  ink: '#14071f',
} as const;

/** The emblem jumps at every new super fan; a large one less. */
export const badgePop = {
  ms: 750,
  frames: popFrames('scale(1.28) rotate(-10deg)', 'scale(0.95) rotate(4deg)'),
};
export const crestPop = {
  ms: 800,
  frames: popFrames('scale(1.12) rotate(-6deg)', 'scale(0.97) rotate(3deg)'),
};

function popFrames(out: string, back: string): Keyframe[] {
  return [
    { transform: 'none', offset: 0 },
    { transform: out, offset: 0.35 },
    { transform: back, offset: 0.7 },
    { transform: 'none', offset: 1 },
  ];
}
