import { sampleReaction, sampleViewers } from '@/overlay/reactions';
import { rotateHue, useImageHue } from '.';

const pictures = [...sampleViewers.map(({ avatar }) => avatar), sampleReaction(5).gift.image, '/icon.png'];

/** Pictures on the colour that they are remembered by, and that colour turned by thirds. */
export const Colours = () => (
  <div style={{ display: 'flex', flexWrap: 'wrap', gap: 12, padding: 16 }}>
    {pictures.map(picture => (
      <Colour key={picture} picture={picture} />
    ))}
  </div>
);

function Colour({ picture }: { picture: string }) {
  const color = useImageHue(picture) ?? '#000000';
  return (
    <div style={{ padding: 14, background: color }}>
      <img src={picture} alt="" width={64} height={64} />
      <div style={{ height: 12, background: rotateHue(color, 120) }} />
      <div style={{ height: 12, background: rotateHue(color, 240) }} />
    </div>
  );
}
