import { alertOf, giftOf } from '@/gallery/happenings';
import { hardPeople } from '@/gallery/people';
import { Row, Scene } from '@/gallery/Scene';

const texts = ['עקיבה חדשה', 'שיתף/ה את השידור'];

const messages = hardPeople.map((user, index) =>
  index % 2 ? alertOf(user, { text: texts[(index >> 1) % 2] }) : giftOf(user, index, 1 + 5 * index),
);

/** After a lively while: in its usual place, with all lines, and in a narrow box. */
export const Lively = () => (
  <Row>
    <Scene kind="feed" px={2} messages={messages} />
    <Scene kind="feed" px={2} messages={messages} settings={{ lines: 10, bgOpacity: 70 }} />
    <Scene kind="feed" px={2} messages={messages} size={[80, 120]} />
  </Row>
);
