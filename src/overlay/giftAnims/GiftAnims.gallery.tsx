import { useState } from 'react';
import { AlphaVideo, GiftAnimOverlay, useTiktokAnims } from '.';

const ground = 'repeating-conic-gradient(#333 0 25%, #555 0 50%) 0 0 / 24px 24px';

/** The packed animations on this computer, over a ground that shows what is transparent. */
export function PackedAnimations() {
  const anims = [...useTiktokAnims().values()];
  return (
    <div style={{ display: 'flex', flexWrap: 'wrap', gap: 16, padding: 16, background: ground }}>
      {anims.length === 0 && 'None in the data folder: giftAnims/<id>/packed.json, packed.mp4'}
      {anims.map(anim => (
        <AlphaVideo key={anim.id} anim={anim} loop idle style={{ width: 180, height: 320 }} />
      ))}
    </div>
  );
}

/** The animation of the gift "Lion" over a card and whole, played by a click, which lets a running one go on. */
export function OverCards() {
  const [play, setPlay] = useState(1);
  const [playing, setPlaying] = useState(false);
  return (
    <button
      type="button"
      onClick={() => setPlay(play + 1)}
      style={{ display: 'flex', gap: 16, background: ground }}
    >
      <div style={{ position: 'relative', width: 200, height: 200 }}>
        {playing ? '' : 'Lion'}
        <GiftAnimOverlay gift="Lion" play={play} goOn onPlaying={setPlaying} />
      </div>
      <div style={{ width: 200, height: 320 }}>
        <GiftAnimOverlay gift="Lion" play={play} goOn wholeFrame />
      </div>
    </button>
  );
}
