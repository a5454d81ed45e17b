import type { HostMessage } from '@/core/model/live/live';
import { giftOf } from '@/gallery/happenings';
import { hardPeople } from '@/gallery/people';
import { Row, Scene } from '@/gallery/Scene';

const themes = ['bomb', 'neon', 'candy'];

/** From one rose to a combo of 300 and the dearest gift, which sets off all others. */
const gifts: HostMessage[] = [
  ...hardPeople.slice(0, 6).map(user => giftOf(user, 0, 1)),
  giftOf(hardPeople[1]!, 0, 300),
  giftOf(hardPeople[3]!, 12, 1),
];

export const Gifts = () => (
  <Row>
    {themes.map(theme => (
      <Scene key={theme} kind="avatarBomb" px={1.5} settings={{ theme, fuse: 5 }} messages={gifts} />
    ))}
  </Row>
);

/** In a narrow box and a flat one, with the largest bombs. */
export const Boxes = () => (
  <Row>
    {themes.map((theme, index) => (
      <Scene
        key={theme}
        kind="avatarBomb"
        settings={{ theme, bombSize: 250, fuse: 4 }}
        size={index === 1 ? [340, 90] : [70, 260]}
        px={1.5}
      />
    ))}
  </Row>
);
