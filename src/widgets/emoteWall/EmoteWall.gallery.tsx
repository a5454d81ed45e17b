import { alertOf, giftOf } from '@/gallery/happenings';
import { hardPeople } from '@/gallery/people';
import { choices, Row, Scene } from '@/gallery/Scene';

const themes = ['neon', 'magnet', 'mosaic'];

/** From one rose to a combo of 300; whoever follows sends nothing. */
const gifts = [
  alertOf(hardPeople[0]!),
  ...hardPeople.map((user, index) => giftOf(user, index, 1 + (index % 3))),
  giftOf(hardPeople[1]!, 0, 300),
];

export const Gifts = () => (
  <Row>
    {themes.map(theme => (
      <Scene key={theme} kind="emoteWall" px={1.5} settings={{ theme, linger: 10 }} messages={gifts} />
    ))}
  </Row>
);

/** The smallest wall is soon full. */
export const FullWall = () => (
  <Row>
    {[undefined, [340, 90] as const, [70, 260] as const].map(size => (
      <Scene
        key={String(size)}
        kind="emoteWall"
        settings={{ theme: 'mosaic', cols: 3, rows: 2, flight: 1 }}
        size={size}
        px={1.5}
        messages={gifts}
      />
    ))}
  </Row>
);

/** With what a streamer may choose for any widget. */
export const Chosen = () => (
  <Row>
    {Object.entries(choices).map(([name, settings]) => (
      <Scene key={name} kind="emoteWall" settings={{ ...settings, linger: 10 }} messages={gifts} />
    ))}
  </Row>
);
