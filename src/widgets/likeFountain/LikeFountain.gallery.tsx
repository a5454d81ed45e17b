import { choices, Row, Scene } from '@/gallery/Scene';
import { likeFountainThemeIds } from './themes';

/** Every few likes rain hearts, and burst. */
const storm = { density: 10, comboAt: 10 };

export const Storm = () => (
  <Row>
    {likeFountainThemeIds.map(theme => (
      <Scene key={theme} kind="likeFountain" px={1.5} settings={{ ...storm, theme }} />
    ))}
  </Row>
);

/** Faces alone, in narrow and in wide boxes; the first ones hardly fit. */
export const Boxes = () => (
  <Row>
    {(['random', 'edges', 'right', 'left', 'center'] as const).map(spawn => (
      <Scene
        key={spawn}
        kind="likeFountain"
        settings={{ ...storm, spawn, avatars: 100, size: spawn === 'random' ? 80 : 22, spread: 100 }}
        size={spawn === 'center' ? [340, 120] : [60, 250]}
        px={1.5}
      />
    ))}
  </Row>
);

/** With what a streamer may choose for any widget. */
export const Chosen = () => (
  <Row>
    {Object.entries(choices).map(([name, settings]) => (
      <Scene key={name} kind="likeFountain" settings={{ ...storm, ...settings }} />
    ))}
  </Row>
);
