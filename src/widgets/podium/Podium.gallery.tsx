import { useEffect, useState } from 'react';
import type { WidgetSettings } from '@/core/model/widgets/widget';
import { hardPeople } from '@/gallery/people';
import { choices, Row, Scene } from '@/gallery/Scene';
import { podiumDesigns } from './rules';

const gifters = (people: readonly number[], first = 128_400) =>
  people.map((index, place) => ({ user: hardPeople[index]!, coins: Math.round(first / 3 ** place) }));

const Podiums = ({ people = [0, 4, 2], ...settings }: { people?: number[] } & WidgetSettings) => (
  <Row>
    {podiumDesigns.map(design => (
      <Scene
        key={design}
        kind="podium"
        stats={{ topGifters: gifters(people) }}
        settings={{ design, ...settings }}
        px={1.5}
      />
    ))}
  </Row>
);

/** Names that are hard to set, two viewers, one, and no numbers. */
export const Designs = () => (
  <>
    <Podiums />
    <Podiums people={[5, 3, 6]} />
    <Podiums people={[1, 7]} />
    <Podiums people={[3]} />
    <Podiums showScore={false} />
  </>
);

/** With what a streamer may choose for any widget. */
export const Chosen = () =>
  Object.entries(choices).map(([name, settings]) => <Podiums key={name} {...settings} />);

/** All three pass each other all the time. */
export function Race() {
  const [turn, setTurn] = useState(0);
  useEffect(() => {
    const timer = setInterval(() => setTurn(last => last + 1), 250);
    return () => clearInterval(timer);
  }, []);
  return <Podiums people={[turn, turn + 1, turn + 2].map(place => place % 3)} />;
}
