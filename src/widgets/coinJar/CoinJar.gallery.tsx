/*
 * Shows the coin jar in made-up states, with the stats computed here. One number, the count of
 * gifts given, decides the whole jar: its total and the gifts in it both follow from that count,
 * so a press on a button has only to raise it.
 */
import { useState } from 'react';
import { Row, Scene } from '@/gallery/Scene';
import { vesselKinds } from '@/overlay/meters/vessel/vesselKinds';
import { sampleReaction } from '@/overlay/reactions/samples';

/**
 * Ids that divide by five get no picture, so both sorts of gift lie in the vessels.
 */
const gift = (id: number) => ({ id, image: id % 5 ? sampleReaction(id).gift.image : '', coins: 10 });
/**
 * Holds the newest 60 gifts at most, and ids go on counting: 64 given make the ids 5 to 64 and a
 * total of 2368.
 */
const jarOf = (given: number) => ({
  total: 37 * given,
  items: Array.from({ length: Math.min(60, given) }, (_, i) => gift(Math.max(0, given - 60) + i + 1)),
});

/** Gifts fall in with each press, until the vessels break or erupt. */
export function Filling() {
  // Starts with 24 gifts, thus a total of 888.
  const [given, setGiven] = useState(24);
  return (
    <>
      {[1, 12, 40].map(more => (
        <button key={more} type="button" onClick={() => setGiven(given + more)}>
          +{more}
        </button>
      ))}
      <Row>
        {vesselKinds.map(theme => (
          <Scene key={theme} kind="coinJar" px={2} settings={{ theme }} stats={{ jar: jarOf(given) }} />
        ))}
      </Row>
    </>
  );
}

/** Empty; under a long title, under none and without a total; and in flat and narrow boxes. */
export const States = () => (
  <Row>
    <Scene kind="coinJar" px={2} stats={{ jar: jarOf(0) }} />
    <Scene
      kind="coinJar"
      px={2}
      settings={{ title: 'כל המטבעות הולכים לטיול של הקהילה באוגוסט' }}
      stats={{ jar: { ...jarOf(30), total: 12_345_678 } }}
    />
    <Scene kind="coinJar" px={2} settings={{ title: '' }} stats={{ jar: jarOf(30) }} />
    <Scene kind="coinJar" px={2} settings={{ showTotal: false }} stats={{ jar: jarOf(30) }} />
    <Scene kind="coinJar" px={2} size={[160, 80]} stats={{ jar: jarOf(30) }} />
    <Scene kind="coinJar" px={2} size={[40, 140]} stats={{ jar: jarOf(30) }} />
  </Row>
);
