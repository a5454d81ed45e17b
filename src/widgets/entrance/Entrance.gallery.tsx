/*
 * Shows entrance greetings side by side, one row for each look, to be judged by eye. The exported
 * components vary one thing each: the viewer, the reason for the greeting, or the shared setting
 * choices. They all go through `Greeted`, which mounts a scene with nobody in it and lets one
 * viewer join later.
 */
import { useEffect, useState } from 'react';
import { hardPeople } from '@/gallery/people';
import { choices, Row, Scene, type SceneProps } from '@/gallery/Scene';
import type { EntranceJoin } from './rules';
import { sampleJoin } from './samples';
import { entranceThemes } from './themes';

/**
 * Read once as the module loads. `?look=aurora` leaves one row in each component, and an id that
 * no theme has leaves none.
 */
const asked = new URLSearchParams(location.search).get('look');
const looks = entranceThemes().filter(({ id }) => !asked || id === asked);

/** Somebody comes in a moment after the widget is there. */
function Greeted({ by, join, ...scene }: Partial<SceneProps> & { by: number; join?: Partial<EntranceJoin> }) {
  // Has to start empty: the queue takes the joins of its first list as past and greets those added
  // afterwards.
  const [joins, setJoins] = useState<EntranceJoin[]>([]);
  // The timer starts again whenever `join` is another object, so callers pass constants such as
  // those in `reasons`, not literals built on each render.
  useEffect(() => {
    // `join` is spread last, so it can take away merits that the sample has.
    const timer = setTimeout(() => setJoins([{ ...sampleJoin(1), user: hardPeople[by]!, ...join }]), 1500);
    return () => clearTimeout(timer);
  }, [by, join]);
  // `settings` follows the spread of `scene` and merges its settings in; the other way round they
  // would replace the 20 seconds, the longest stay allowed.
  return (
    <Scene
      kind="entrance"
      px={1.5}
      {...scene}
      settings={{ seconds: 20, ...scene.settings }}
      games={{ moments: { entrance: { joins, epoch: 1 } } }}
    />
  );
}

export const People = () =>
  looks.map(({ id: theme }) => (
    <Row key={theme}>
      {hardPeople.map((_, index) => (
        <Greeted key={index} by={index} settings={{ theme }} />
      ))}
    </Row>
  ));

/**
 * Each takes away what would win earlier. The sample has rank 1, fan level 18 and a subscription,
 * so these give 'vip', 'fan', 'subscriber', 'moderator' and 'test' in turn.
 */
const reasons: Partial<EntranceJoin>[] = [
  { rank: 0, vip: true },
  { rank: 0 },
  { rank: 0, fanLevel: 0 },
  { rank: 0, fanLevel: 0, subscriber: false, moderator: true },
  { test: true },
];

/**
 * `moderators` is off by default, and without it the fourth reason would greet nobody. The two
 * scenes after the reasons keep the sample's rank and so show 'top'.
 */
export const Reasons = () =>
  looks.map(({ id: theme }) => (
    <Row key={theme}>
      {reasons.map((join, index) => (
        <Greeted key={index} by={1} join={join} settings={{ theme, moderators: true }} />
      ))}
      <Greeted by={0} dir="ltr" settings={{ theme, badge: false, text: 'Welcome {name}, level {level}!' }} />
      <Greeted by={5} size={[90, 150]} settings={{ theme }} />
    </Row>
  ));

export const Chosen = () =>
  looks.map(({ id: theme }) => (
    <Row key={theme}>
      {Object.entries(choices).map(([name, settings]) => (
        <Greeted key={name} by={1} settings={{ theme, ...settings }} />
      ))}
    </Row>
  ));
