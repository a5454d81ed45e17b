import { AlphaVideo, useTiktokAnims } from '.';

/** The packed animations on this computer, over a ground that shows what is transparent. */
export function PackedAnimations() {
  const anims = [...useTiktokAnims().values()];
  return (
    <div
      style={{
        display: 'flex',
        flexWrap: 'wrap',
        gap: 16,
        padding: 16,
        background: 'repeating-conic-gradient(#333 0 25%, #555 0 50%) 0 0 / 24px 24px',
      }}
    >
      {anims.length === 0 && 'None in the data folder: giftAnims/<id>/packed.json, packed.mp4'}
      {anims.map(anim => (
        <AlphaVideo key={anim.id} anim={anim} loop idle style={{ width: 180, height: 320 }} />
      ))}
    </div>
  );
}
