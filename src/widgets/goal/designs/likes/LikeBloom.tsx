import { ColorStops } from '../kit/ColorStops';

/** The light of both like designs: pink, then red to its edge. */
export const LikeBloom = ({ id }: { id: string }) => (
  <radialGradient id={id}>
    <ColorStops colors={['#ff5f8fd9', '#ff1f4b4d', '#ff1f4b00']} />
  </radialGradient>
);
