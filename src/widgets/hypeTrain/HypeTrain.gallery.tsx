/*
 * Shows the train in fixed states, with a row for each theme and a scene for each state. The
 * states are handed over as finished game data, so no host has to count anything.
 */
import type { WidgetSettings } from '@/core/model/widgets/widget';
import { hardPeople } from '@/gallery/people';
import { Row, Scene } from '@/gallery/Scene';
import { type HypeState, hypeLadder } from './rules';
import { hypeTrainThemes } from './themes';

/** Nothing fades: the pictures stay as they are. */
const stateWith = (hype: number, level: number, levels = 5, cost = 150, person = 0): HypeState => ({
  hype,
  level,
  ladder: hypeLadder({ levels, cost }),
  sampledAt: 0,
  graceUntil: Number.MAX_SAFE_INTEGER,
  decayFlat: 6,
  decayPct: 0.05,
  rate: hype / 8,
  top: level > 0 ? [{ name: hardPeople[person]!.name, avatar: '', points: 90 }] : [],
  levelUps: 0,
});

/**
 * Level and hype are set by hand and have to agree. With a cost of 150, level 3 runs from 435 to
 * about 977, so 700 fits. At a cost of 100,000, level 6 starts near 2.6 million and level 7 near
 * 5.1 million, so 4 million fits.
 */
const states: readonly { state: HypeState; settings?: WidgetSettings }[] = [
  { state: stateWith(0, 0) },
  { state: stateWith(80, 1, 5, 150, 1) },
  { state: stateWith(700, 3) },
  { state: stateWith(900_000, 5) },
  { state: stateWith(12_000, 7, 8, 150, 2) },
  { state: stateWith(14_800, 8, 8) },
  {
    state: stateWith(4_000_000, 6, 8, 100_000),
    settings: { showTop: false, title: 'Der Hype-Zug des Abends' },
  },
  { state: stateWith(700, 3, 5, 150, 6), settings: { bgOpacity: 100, bgColor: '#ffffff' } },
];

/** Every look without hype, on its way, on the last level and far beyond, with long names and huge levels. */
export const States = () =>
  hypeTrainThemes().map(({ id }) => (
    <Row key={id}>
      {states.map(({ state, settings }, i) => (
        <Scene
          key={i}
          kind="hypeTrain"
          settings={{ theme: id, ...settings }}
          games={{ goals: { hypeTrain: state } }}
        />
      ))}
    </Row>
  ));
