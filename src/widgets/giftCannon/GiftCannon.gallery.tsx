import type { HostMessage } from '@/core/model/live/live';
import { giftOf } from '@/gallery/happenings';
import { hardPeople } from '@/gallery/people';
import { Row, Scene } from '@/gallery/Scene';

const themes = ['dragon', 'neon', 'pirate'];

/** From one rose to a combo of 300 and the dearest gift. */
const gifts: HostMessage[] = [
  giftOf(hardPeople[0]!, 0, 1),
  giftOf(hardPeople[1]!, 0, 300),
  giftOf(hardPeople[2]!, 5, 3),
  giftOf(hardPeople[3]!, 12, 1),
];

export const Gifts = () => (
  <Row>
    {themes.map(theme => (
      <Scene key={theme} kind="giftCannon" px={1.5} settings={{ theme }} messages={gifts} />
    ))}
  </Row>
);

/** In a narrow box and a flat one, with the largest balls at full power. */
export const Boxes = () => (
  <Row>
    {themes.map((theme, index) => (
      <Scene
        key={theme}
        kind="giftCannon"
        settings={{ theme, ballSize: 250, power: 100 }}
        size={index === 1 ? [340, 90] : [70, 260]}
        px={1.5}
      />
    ))}
  </Row>
);
