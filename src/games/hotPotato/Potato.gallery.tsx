/*
 * Lays out sample games of the potato widget for looking at: one row for each theme, one scene for
 * each moment of a game. A base state is built from a number of hands and then overridden for the
 * moment in question. The exports differ in direction and text size.
 */
import { hardPeople } from '@/gallery/people';
import { Row, Scene } from '@/gallery/Scene';
import { type PotatoState, potatoDefaults } from './rules';
import { potatoThemes } from './themes';

/** `&look=dynamite` shows one design alone. */
const look = new URLSearchParams(location.search).get('look');

/**
 * The change is spread last, so it wins over the derived fields. Zero hands give a bomb that still
 * waits: no holder and a start of 0.
 */
function played(hands: number, change: Partial<PotatoState> = {}): PotatoState {
  const now = Date.now();
  // Newest holder first, 3 seconds apart. The second one is marked as thrown.
  const chain = hardPeople
    .slice(0, hands)
    .map((user, place) => ({ user, at: now - 3000 * place, thrown: place === 1 }));
  return {
    id: 1,
    phase: 'running',
    round: 3,
    rounds: 5,
    startedAt: hands ? now - 9000 : 0,
    maxFuseMs: 40_000,
    burnt: 4000,
    holder: chain[0] ?? null,
    from: chain[1]?.user ?? null,
    passes: Math.max(0, hands - 1),
    chain,
    boom: null,
    nextAt: 0,
    endedAt: 0,
    players: 1234,
    safe: [],
    board: [],
    pass: potatoDefaults.pass,
    escapeCoins: 1,
    currency: 'coins',
    setup: potatoDefaults,
    ...change,
  };
}

/**
 * Three rows get 3, 2 and 1 kills and 0, 1 and 2 burns, so the list is already ranked.
 */
const boardOf = (rows: number) =>
  hardPeople.slice(0, rows).map((user, place) => ({ user, kills: rows - place, burns: place, passes: 0 }));

function phases(): PotatoState[] {
  const at = Date.now();
  const [victim, by, other] = hardPeople as [
    PotatoState['safe'][0],
    PotatoState['safe'][0],
    PotatoState['safe'][0],
  ];
  const over = { phase: 'over', startedAt: 0, endedAt: at } as const;
  const boom = { phase: 'boom', holder: null, startedAt: 0 } as const;
  // Runs from waiting, through holding and throwing, to explosions with and without a thrower,
  // then final boards of two, eight and no rows.
  return [
    played(0),
    played(1),
    played(8, { safe: [by, other, victim] }),
    played(2, { holder: { user: by, at, thrown: true }, from: victim }),
    played(8, { ...boom, boom: { victim, by, at, passes: 7 }, nextAt: at + 7000 }),
    played(1, { ...boom, boom: { victim: by, by: null, at, passes: 0 } }),
    played(0, { ...over, board: boardOf(2) }),
    played(0, { ...over, board: boardOf(8) }),
    played(0, over),
  ];
}

const Looks = ({ dir, textScale = 100 }: { dir: 'rtl' | 'ltr'; textScale?: number }) =>
  potatoThemes()
    .filter(({ id }) => !look || id === look)
    .map(({ id }) => (
      <Row key={id}>
        {phases().map((hotPotato, index) => (
          <Scene
            key={index}
            kind="hotPotato"
            dir={dir}
            settings={{ theme: id, textScale }}
            games={{ play: { hotPotato } }}
          />
        ))}
      </Row>
    ));

export const Phases = () => <Looks dir="rtl" />;
export const LeftToRight = () => <Looks dir="ltr" />;
export const LargeText = () => <Looks dir="rtl" textScale={150} />;
