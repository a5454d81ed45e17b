/*
 * Lays out scenes of the totalFollowers widget to be looked at side by side. The design list is
 * worked out once when the module loads, from the page's address, and the exported components
 * build their scenes from it, varying the count, the box or the settings. streamerOf makes the
 * streamer record that goes in as stats. Only Rising keeps state: its buttons change one count
 * that feeds its scenes together.
 */
import { useState } from 'react';
import { faceOf, hardPeople } from '@/gallery/people';
import { choices, Row, Scene } from '@/gallery/Scene';
import { followerBoards, followerPlainDesigns } from './settings';

const query = new URLSearchParams(location.search);
/**
 * Without `design` in the address, a design is compared with itself and stays. An unknown name
 * leaves no designs, and so no scenes.
 */
const designs = [...followerPlainDesigns, ...followerBoards].filter(
  design => (query.get('design') ?? design) === design,
);
/**
 * The handle stays the same at every count, so a board takes a higher count as a rise of one
 * channel and not as another channel.
 */
const streamerOf = (followers: number, name = 'נועה לייב') => ({
  name,
  handle: 'noa',
  avatar: faceOf(210),
  followers,
});
/**
 * Also the React keys, so no number may come twice. The place picks a person from hardPeople,
 * which needs at least as many entries, and gives the new followers: 0 * 97 = 0 for the first, 7 *
 * 97 = 679 for the last.
 */
const counts = [0, 7, 950, 6803, 12_345, 345_678, 1_234_567, 12_345_678];

/** Every design at few and at many followers; `&design=neon` shows one alone. */
export const Counts = () =>
  designs.map(design => (
    <Row key={design}>
      {counts.map((followers, index) => (
        <Scene
          key={followers}
          kind="totalFollowers"
          px={1.2}
          settings={{ design }}
          stats={{ streamer: streamerOf(followers, hardPeople[index]!.name), follows: index * 97 }}
        />
      ))}
    </Row>
  ));

/** Followers come with each press. */
export function Rising() {
  // Just under a round number: +9 gives 9,999, and +1 then brings a fifth digit and the gold
  // medal. After -50 the count is below this start, so `follows` is held at 0.
  const [followers, setFollowers] = useState(9990);
  return (
    <>
      {[1, 9, 340, -50].map(more => (
        <button key={more} type="button" onClick={() => setFollowers(followers + more)}>
          {more}
        </button>
      ))}
      <Row>
        {designs.map(design => (
          <Scene
            key={design}
            kind="totalFollowers"
            px={2}
            settings={{ design }}
            stats={{ streamer: streamerOf(followers), follows: Math.max(0, followers - 9990) }}
          />
        ))}
      </Row>
    </>
  );
}

/** A long title, none, and a narrow and a flat box. */
export const Boxes = () =>
  designs.map(design => (
    <Row key={design}>
      <Scene
        kind="totalFollowers"
        settings={{ design, title: 'כל מי שעוקב אחרי הערוץ שלנו כבר שלוש שנים' }}
      />
      <Scene kind="totalFollowers" settings={{ design, title: '', showNew: false }} />
      <Scene kind="totalFollowers" settings={{ design }} size={[60, 140]} />
      <Scene kind="totalFollowers" settings={{ design }} size={[240, 60]} />
      <Scene kind="totalFollowers" settings={{ design }} orientation="landscape" />
    </Row>
  ));

/** With what a streamer may choose for any widget. */
export const Chosen = () =>
  designs.map(design => (
    <Row key={design}>
      {Object.entries(choices).map(([name, settings]) => (
        <Scene key={name} kind="totalFollowers" settings={{ design, ...settings }} />
      ))}
    </Row>
  ));
