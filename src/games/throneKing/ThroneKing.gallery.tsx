/*
 * Lays out the throne in each theme: in all its phases, on an opaque white background, with the
 * crown passing on, and as editors preview it. A scene names only what sets it apart; stateOf
 * fills that up to a whole state, and Throne hands it to the Scene as the game's data.
 */
import { useEffect, useState } from 'react';
import { hardPeople } from '@/gallery/people';
import { Row, Scene, type SceneProps } from '@/gallery/Scene';
import type { ThroneState } from './rules';
import { throneThemeList } from './themes';

/**
 * Each has a third of the one before: 1,250,480, then 416,827, 138,942 and 46,314. So the court is
 * already in order, richest first. The states below need all four.
 */
const court = hardPeople
  .slice(0, 4)
  .map((user, index) => ({ ...user, avatar: user.avatar ?? '', coins: Math.round(1_250_480 / 3 ** index) }));

/**
 * The reign began 3,725,000 ms ago, which is 1 hour, 2 minutes and 5 seconds. The change is spread
 * last, so it wins over these values.
 */
const stateOf = (change: Partial<ThroneState>): ThroneState => ({
  mode: 'endless',
  phase: 'running',
  king: court[0]!,
  winner: null,
  court,
  since: Date.now() - 3_725_000,
  endsAt: 0,
  longest: null,
  dethroned: court[1]!,
  handover: 3,
  minGift: 50,
  ...change,
});
const empty = { king: null, court: [], since: 0 };
/**
 * The 95 seconds count from when the module loads, and all scenes with a round share that end.
 */
const round = { mode: 'round', endsAt: Date.now() + 95_000 } as const;

/**
 * In snipe the court is cut to begin with the third person, so that the king still comes first in
 * it.
 */
const phases: Record<string, Partial<ThroneState>> = {
  endless: {},
  alone: { king: court[1]!, court: [court[1]!], minGift: 1 },
  vacant: empty,
  idle: { ...empty, ...round, phase: 'idle' },
  round,
  snipe: { ...round, phase: 'snipe', king: court[2]!, court: court.slice(2) },
  won: { ...round, phase: 'ended', winner: court[3]! },
  ended: { ...round, ...empty, phase: 'ended' },
};

const Throne = ({ state, ...scene }: { state: Partial<ThroneState> } & Omit<SceneProps, 'kind'>) => (
  <Scene kind="throneKing" games={{ arena: { throneKing: stateOf(state) } }} {...scene} />
);
const looks = () => throneThemeList().map(({ id }) => id);

export const Phases = () => (
  <Row>
    {looks().flatMap(theme =>
      Object.entries(phases).map(([name, state]) => (
        <Throne key={theme + name} state={state} settings={{ theme }} />
      )),
    )}
  </Row>
);

export const Panels = () => (
  <Row>
    {looks().map(theme => (
      <Throne key={theme} state={round} settings={{ theme, bgOpacity: 100, bgColor: '#ffffff' }} dir="ltr" />
    ))}
  </Row>
);

/** Every few seconds somebody else takes the throne. */
export function Handover() {
  const [count, setCount] = useState(0);
  useEffect(() => {
    // The effect runs once and would see a count of 0 for good, so it counts on from the latest
    // value instead.
    const timer = setInterval(() => setCount(last => last + 1), 3000);
    return () => clearInterval(timer);
  }, []);
  // At a count of 5 the king is 5 % 4 = 1 and the dethroned 8 % 4 = 0, the king before. Adding 3
  // steps back by one without going below zero. At 0 nobody has reigned before.
  const state = {
    handover: count,
    king: court[count % 4]!,
    dethroned: count ? court[(count + 3) % 4]! : null,
  };
  return (
    <Row>
      {looks().map(theme => (
        <Throne key={theme} state={state} settings={{ theme }} />
      ))}
    </Row>
  );
}

/** What editors show: the throne changes hands by itself. */
export const Previews = () => (
  <Row>
    {looks().map(theme => (
      <Scene key={theme} kind="throneKing" settings={{ theme }} preview />
    ))}
  </Row>
);
