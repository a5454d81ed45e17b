/*
 * Shows the coin challenge board in every registered look and in its main states: running, crowded
 * with a long title and a target, idle and empty, and ended. The last two scenes name no theme and
 * show an ended round with one player and with none.
 */
import { hardPeople } from '@/gallery/people';
import { Row, Scene, type SceneProps } from '@/gallery/Scene';
import { challengeBoardLooks } from '@/overlay/boards/themes';
import type { CoinChallengeState } from './rules';
import { sampleCoinChallenge } from './samples';

/**
 * Dividing by seven at each place gives figures of very different widths: 1250480, 178640, 25520,
 * and 2 at the eighth place.
 */
const top = (count: number) =>
  hardPeople.slice(0, count).map((user, at) => ({ user, coins: Math.round(1_250_480 / 7 ** at), at }));

const Board = ({ state, ...scene }: { state: Partial<CoinChallengeState> } & Omit<SceneProps, 'kind'>) => (
  <Scene
    kind="coinChallenge"
    px={2}
    size={[240, 320]}
    games={{ coinChallenge: { ...sampleCoinChallenge(), ...state } }}
    {...scene}
  />
);

/**
 * Counted from the moment of rendering, so each scene starts with its full time left.
 */
const endsIn = (seconds: number) => ({ endsAt: Date.now() + seconds * 1000 });

export const Designs = () => (
  <Row>
    {challengeBoardLooks().coinChallenge.choices.flatMap(([theme]) => [
      <Board key={theme} settings={{ theme }} state={{ top: top(5), ...endsIn(95) }} />,
      <Board
        key={`${theme} full`}
        settings={{ theme, title: 'מי שולח הכי הרבה מטבעות הערב?', color: '#47b8ff' }}
        state={{ top: top(8), slots: 10, coins: 1_250_480, target: 2_000_000, ...endsIn(9) }}
      />,
      <Board key={`${theme} empty`} settings={{ theme }} state={{ top: [], players: 0, status: 'idle' }} />,
      <Board key={`${theme} over`} settings={{ theme }} state={{ top: top(5), status: 'ended' }} />,
    ])}
    <Board state={{ top: top(1), status: 'ended' }} />
    <Board state={{ top: [], status: 'ended' }} />
  </Row>
);
