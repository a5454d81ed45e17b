import { hardPeople } from '@/gallery/people';
import { Row, Scene } from '@/gallery/Scene';

const topGifters = hardPeople.map((user, place) => ({ user, coins: Math.round(2_345_678 / 4 ** place) }));
const full = { stats: { topGifters }, settings: { count: 10, bgOpacity: 70 }, px: 2 };

/** All places taken, in the usual box and in the narrowest; then before the first gift. */
export const Places = () => (
  <Row>
    <Scene kind="gifters" {...full} />
    <Scene kind="gifters" {...full} orientation="landscape" />
    <Scene kind="gifters" {...full} size={[80, 160]} />
    <Scene kind="gifters" px={2} stats={{ topGifters: [] }} settings={{ hideWhenEmpty: false }} />
    <Scene kind="gifters" px={2} stats={{ topGifters: [] }} preview />
  </Row>
);
