/*
 * Renders the overlay of the game in fixed situations, so that a theme can be judged without
 * playing. Sample riders are turned into full rocket states, a list of states covers the stages of
 * a round, and each state is drawn as a Scene for each shown theme and for no, two and eight
 * riders. Times are counted from the moment of rendering, so the flights look as if they were
 * under way.
 */
import { hardPeople } from '@/gallery/people';
import { Row, Scene } from '@/gallery/Scene';
import { type RocketRider, type RocketState, rocketDefaults, rocketPayout } from './rules';
import { rocketThemes } from './themes';

/** `&look=chart` shows one design alone. */
const look = new URLSearchParams(location.search).get('look');

/**
 * Indexed by place in the list: 0 stands for a rider who has not jumped, so there must be an entry
 * for each of the up to 8 riders.
 */
const jumps = [0, 2.2, 1.07, 0, 12.45, 0, 1.5, 0];

/** Riders with hard names, of whom some have jumped when it `flies`, and the others are down when it has `crashed`. */
const ridersOf = (count: number, flies: boolean, crashed: boolean): RocketRider[] =>
  hardPeople.slice(0, count).map((user, place) => {
    const bet = [250, 100, 1_250_000, 50][place % 4]!;
    const jumped = flies ? jumps[place]! : 0;
    const payout = rocketPayout(bet, jumped);
    const rest = { auto: 0, parachute: place === 3, crashed: crashed && jumped === 0, at: Date.now() - 900 };
    return { user, bet, jumped, payout, ...rest };
  });

/**
 * Fields in change win because they are spread last, but the riders and jumps follow from its
 * phase. No riders means 0 players, otherwise 1234, far more than are listed.
 */
function flown(count: number, change: Partial<RocketState>): RocketState {
  const now = Date.now();
  const { phase = 'betting' } = change;
  const riders = ridersOf(count, phase !== 'betting', phase === 'crashed');
  return {
    id: 1,
    round: 12,
    phase,
    bettingEndsAt: now + 15_000,
    launchedAt: 0,
    doublingMs: 4000,
    maxMult: 50,
    crashedAt: 0,
    crashMult: 0,
    delayMs: 0,
    nextAt: 0,
    riders,
    players: count && 1234,
    pot: 0,
    paid: 0,
    jumps: riders.filter(({ jumped }) => jumped > 0).sort((one, other) => other.jumped - one.jumped),
    board: [],
    stakes: 'points',
    currency: 'coins',
    join: rocketDefaults.join,
    jump: rocketDefaults.jump,
    parachuteCoins: 1,
    setup: rocketDefaults,
    ...change,
  };
}

/**
 * The profits are 1,250,000, 600,000 and -50,000, so that a loss is drawn too.
 */
const board = hardPeople
  .slice(0, 3)
  .map((user, place) => ({ user, profit: 1_250_000 - 650_000 * place, best: 3 }));

function phases(count: number): RocketState[] {
  const now = Date.now();
  // Shared by both explosions; the second one puts its own crashMult of 1 after the spread and so
  // explodes right at the launch.
  const crashed = { phase: 'crashed', crashedAt: now, crashMult: 5.21 } as const;
  return [
    flown(count, {}),
    flown(count, { phase: 'flying', launchedAt: now - 5000 }),
    flown(count, { ...crashed, nextAt: now + 10_000 }),
    flown(count, { ...crashed, board, crashMult: 1 }),
  ];
}

const Counts = ({ dir, textScale = 100 }: { dir: 'rtl' | 'ltr'; textScale?: number }) =>
  rocketThemes()
    .filter(({ id }) => !look || id === look)
    .map(({ id }) =>
      [0, 2, 8].map(count => (
        <Row key={id + count}>
          {phases(count).map((rocketCrash, index) => (
            <Scene
              key={index}
              kind="rocketCrash"
              dir={dir}
              settings={{ theme: id, textScale }}
              games={{ play: { rocketCrash } }}
            />
          ))}
        </Row>
      )),
    );

export const Phases = () => <Counts dir="rtl" />;
export const LeftToRight = () => <Counts dir="ltr" />;
export const LargeText = () => <Counts dir="rtl" textScale={150} />;
