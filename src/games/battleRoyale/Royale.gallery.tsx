/*
 * Shows the battle's overlay in many states side by side, to be judged by eye. Every design gets a
 * row for 2, 14 and 48 players, and each row runs through four moments: joining, fighting, won,
 * and ended without a winner. All of it is built from one made-up state with a few fields changed.
 */
import { hardPeople } from '@/gallery/people';
import { Row, Scene } from '@/gallery/Scene';
import { type RoyalePlayer, type RoyaleState, royaleDefaults } from './rules';
import { royaleThemes } from './themes';

/** `&look=arena` shows one design alone. */
const look = new URLSearchParams(location.search).get('look');

/**
 * Starts over when there are more players than people. The place in the id keeps the repeated ones
 * apart.
 */
const person = (place: number) => {
  const one = hardPeople[place % hardPeople.length]!;
  return { ...one, id: `${one.id} ${place}` };
};

/** So many players, of whom the last ones have fallen. */
const rosterOf = (players: number, fallen: number): RoyalePlayer[] =>
  Array.from({ length: players }, (_, place) => ({
    user: person(place),
    shields: place % 4 === 1 ? 2 : 0,
    luck: place % 3 === 0 ? 1 : 0,
    revived: 0,
    fell: place >= players - fallen ? 2 : 0,
  }));

function fought(players: number, fallen: number, change: Partial<RoyaleState>): RoyaleState {
  const now = Date.now();
  // The fallen are the last places: of 14 players with 7 fallen, places 7 to 13 are out. Place 0
  // therefore outlasts the others and can be the winner.
  const roster = rosterOf(players, fallen);
  return {
    id: 1,
    phase: 'fighting',
    round: 2,
    joinEndsAt: now + 20_000,
    nextAt: now + 7000,
    roundMs: 8000,
    alive: players - fallen,
    total: players,
    roster,
    storm: null,
    last: null,
    comeback: null,
    winner: null,
    endedAt: 0,
    pot: 0,
    currency: 'coins',
    join: royaleDefaults.join,
    shield: royaleDefaults.shield,
    setup: royaleDefaults,
    ...change,
  };
}

function phases(players: number): RoyaleState[] {
  const at = Date.now();
  const fallen = Math.floor(players / 2);
  const last = { kind: 'shield', user: person(0), at } as const;
  // Names a few of the fallen, while the count stands for all: 24 of 48.
  const storm = { round: 2, at, fallen: [2, 3, 0].map(person), saved: [person(1)], count: fallen };
  // The storm names places up to 3, so a battle of two shows a shield instead. A won battle has
  // one player left.
  return [
    fought(players, 0, { phase: 'joining', round: 0, last: players ? { ...last, kind: 'join' } : null }),
    fought(players, fallen, players > 2 ? { storm } : { last }),
    fought(players, players - 1, { phase: 'won', winner: person(0), endedAt: at, pot: 1_250_000 }),
    fought(players, fallen, { phase: 'ended', endedAt: at }),
  ];
}

/**
 * Without a chosen look all designs are drawn.
 */
const Counts = ({ dir, textScale = 100 }: { dir: 'rtl' | 'ltr'; textScale?: number }) =>
  royaleThemes()
    .filter(({ id }) => !look || id === look)
    .map(({ id }) =>
      [2, 14, 48].map(players => (
        <Row key={id + players}>
          {phases(players).map((battleRoyale, index) => (
            <Scene
              key={index}
              kind="battleRoyale"
              dir={dir}
              settings={{ theme: id, textScale }}
              games={{ play: { battleRoyale } }}
            />
          ))}
        </Row>
      )),
    );

export const Phases = () => <Counts dir="rtl" />;
export const LeftToRight = () => <Counts dir="ltr" />;
/**
 * Half as large again, to see where long names and big numbers run out of room.
 */
export const LargeText = () => <Counts dir="rtl" textScale={150} />;
