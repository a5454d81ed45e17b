/*
 * Builds rounds with the same functions from the rules that other code here uses, and shows them
 * in scenes without a host. One group of scenes shares a round that goes on by a timer, the others
 * get rounds that are made once and kept in state, so that drawing again does not start them over.
 */
import { useEffect, useState } from 'react';
import { hardPeople } from '@/gallery/people';
import { choices, Row, Scene } from '@/gallery/Scene';
import { grabLootCoin, idleLootRound, type LootRound, startLootRound } from './rules';

const themes = ['gold', 'neon', 'royal'];

/**
 * The seed is fixed, so rounds with the same number of coins get the same layout.
 */
const begin = (coins: number, command = '!grab'): LootRound =>
  startLootRound(idleLootRound, { now: Date.now(), coins, durationMs: 45_000, seed: 11, command });

const grab = (round: LootRound, count = 1): LootRound =>
  Array.from({ length: count }).reduce<LootRound>(so => {
    // The number of grabs so far picks the next person, and the modulo starts the list again once
    // everybody had a turn.
    const user = hardPeople[so.grabs.length % hardPeople.length]!;
    return grabLootCoin(so, user, Date.now(), 20, Math.random());
  }, round);

const over = (round: LootRound): LootRound => ({ ...round, phase: 'done', doneAt: Date.now() });

/** One viewer after another grabs a coin, until all are gone. */
function useRound(coins: number): LootRound {
  const [round, setRound] = useState(() => begin(coins));
  useEffect(() => {
    // Ticks come every 900 ms but grabs wait for 2500, so the first is at about 2700 ms. Until
    // then the same object is returned and React has nothing to draw.
    const timer = setInterval(() => setRound(so => (Date.now() - so.startedAt > 2500 ? grab(so) : so)), 900);
    return () => clearInterval(timer);
  }, []);
  return round;
}

export const Rounds = () => {
  const lootDrop = useRound(14);
  return (
    <Row>
      {themes.map(theme => (
        <Scene
          key={theme}
          kind="lootDrop"
          px={1.5}
          settings={{ theme }}
          games={{ reactions: { lootDrop } }}
        />
      ))}
    </Row>
  );
};

/** The end of a round with and without grabs, in a narrow box and a flat one. */
export const Results = () => {
  // The coin counts are also the keys of the scenes, so they have to differ. By index, 12 coins
  // get the usual box, 60 the flat one and 30 the narrow one.
  const [rounds] = useState(() => [over(begin(12)), over(grab(begin(60), 30)), over(grab(begin(30), 9))]);
  return (
    <Row>
      {rounds.map((lootDrop, index) => (
        <Scene
          key={lootDrop.coins}
          kind="lootDrop"
          px={1.5}
          games={{ reactions: { lootDrop } }}
          size={[undefined, [340, 90] as const, [70, 260] as const][index]}
        />
      ))}
    </Row>
  );
};

/** With long commands, and what a streamer may choose for any widget. */
export const Chosen = () => {
  const [rounds] = useState(() =>
    ['!תפוס מטבע עכשיו', '!grab-me-one-of-these-golden-coins-now', '💰'].map(command => begin(20, command)),
  );
  return (
    <Row>
      {Object.entries(choices).map(([name, settings], index) => (
        <Scene
          key={name}
          kind="lootDrop"
          settings={settings}
          games={{ reactions: { lootDrop: rounds[index % rounds.length] } }}
        />
      ))}
    </Row>
  );
};
