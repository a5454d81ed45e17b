/*
 * Lays out sample coins to be looked at: four sheets, from two backgrounds and two glow settings,
 * each with a row for every halo and fifteen columns. `Sheet` draws once its canvas has a size,
 * and hands `draw` on as the callback for pictures and fonts. So `draw` may run many times and has
 * to begin from a blank canvas. Name tags and a glow dot stand below the coins.
 */
import { type CSSProperties, useRef } from 'react';
import type { CoinTier } from '@/core/model/effects/reactionRules';
import { resolveGlow } from '@/overlay/looks';
import {
  drawSprite,
  fitCanvas,
  lettersReady,
  loadImage,
  reactionGlow,
  sampleReaction,
  useCanvasSize,
} from '@/overlay/reactions';
import { type CoinHalo, coinGlowDot, coinSprite, nameTagSprite } from '.';

const tiers: CoinTier[] = ['bronze', 'silver', 'gold', 'diamond', 'legend'];
const halos: CoinHalo[] = ['none', 'iron', 'fire', 'neon', 'candy'];
/**
 * Picked by the halo's row, so this list must be at least as long as `halos`.
 */
const names = ['נועה', 'Ari ×12', 'محمد عبد الله', '🦁🔥', 'Wolfeschlegelsteinhausenbergerdorff ×300']; // untranslated: names

/** Each tier in each design's halo: with a face and a gift, with a letter, as a gift; then with the streamer's glow. */
export const Coins = () =>
  ['#1b2436', '#ffffff'].flatMap(back =>
    [{}, { 'lk.glow': 'neon', 'lk.glowMode': 'custom', 'lk.glowColor': '#22d3ee' }].map((settings, index) => (
      <div
        key={back + index}
        style={{ '--u': '2px', height: 470, width: 1100, background: back } as CSSProperties}
      >
        <Sheet settings={{ 'lk.glowOn': true, 'lk.glowTarget': 'both', ...settings }} />
      </div>
    )),
  );

function Sheet({ settings }: { settings: Record<string, unknown> }) {
  const canvas = useRef<HTMLCanvasElement>(null);
  useCanvasSize(canvas, size => {
    const context = canvas.current?.getContext('2d');
    if (!canvas.current || !context) return;
    fitCanvas(canvas.current, size);
    const { ratio } = size;
    const chosen = reactionGlow(resolveGlow({ kind: 'giftCannon', settings }));
    // Without a tint the layers are emptied and `own` becomes 1; a tinted glow passes through
    // unchanged.
    const glow = chosen.tint ? chosen : { ...chosen, own: 1, layers: [] };
    const draw = () => {
      const letters = (font: string, text: string) => void lettersReady(font, text, draw);
      // Set outright, not multiplied: a `scale` here would grow with each repeated `draw`.
      context.setTransform(ratio, 0, 0, ratio, 0, 0);
      context.clearRect(0, 0, size.w, size.h);
      halos.forEach((halo, row) => {
        for (let column = 0; column < 15; column++) {
          const { viewer, gift } = sampleReaction(row * 15 + column);
          // Column 7 gives way 1 and tier 7 % 5 = 2: a gold coin with neither avatar nor gift.
          const way = Math.floor(column / 5);
          const coin = coinSprite(
            {
              r: 22,
              ratio,
              halo,
              haloColor: glow.tint,
              glow,
              name: names[row]!,
              ball: '#ea580c',
              tier: tiers[column % 5]!,
              avatar: way === 0 ? loadImage(viewer.avatar, draw) : null,
              gift: way === 1 ? null : loadImage(gift.image, draw),
              giftFace: way === 2,
            },
            letters,
          );
          if (coin) drawSprite(context, coin, 40 + 72 * column, 40 + 76 * row);
        }
        // The row's index moves the tag sideways here, from 110 for the first to 970 for the
        // fifth.
        const tag = nameTagSprite(
          { text: names[row]!, fontSize: 17, ratio, color: '#ff7a1a', glow },
          letters,
        );
        if (tag) drawSprite(context, tag, 110 + 215 * row, 430);
      });
      const dot = coinGlowDot('#ffb02e', '#ff3b1a', 64);
      if (dot) context.drawImage(dot, 1030, 400);
    };
    draw();
  });
  return <canvas ref={canvas} style={{ width: '100%', height: '100%' }} />;
}
