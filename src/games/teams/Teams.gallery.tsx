/*
 * Shows the teams board in the gallery, in the looks that challengeBoardLooks offers for it.
 * teamsOf makes the teams from bare scores, Board lays a partial state over the sample teams and
 * puts it into a Scene, and the two exported views differ in what they pass. Designs holds still
 * states: plain, timed, four teams, uneven gifts and a finished round. Hits runs a timer and
 * passes a new last hit at each beat.
 */
import { useEffect, useState } from 'react';
import type { ChallengeState, ChallengeTeam } from '@/core/model/challenges/teamChallenge';
import { faceOf } from '@/gallery/people';
import { Row, Scene, type SceneProps } from '@/gallery/Scene';
import { challengeBoardLooks } from '@/overlay/boards/themes';
import { sampleTeams } from './samples';

const names = ['אדומים', 'Les Grands Champions de Paris', '🔥🔥', 'הקבוצה של כל מי שבא מהדרום'];
const colors = ['#ff2d55', '#2f6bff', '#facc15', '#22c55e'];

/**
 * Names and colours are picked by index, so it takes up to four scores. The third team has no
 * members and the second gift has no picture, which shows both gaps on the board. Gift points
 * alternate: five gifts give 10, -5, 1000, -5 and 100000.
 */
const teamsOf = (scores: number[], gifts = 2): ChallengeTeam[] =>
  scores.map((score, team) => ({
    name: names[team]!,
    color: colors[team]!,
    score,
    members: team === 2 ? 0 : 12_480,
    gifts: Array.from({ length: gifts }, (_, index) => ({
      name: '',
      image: index === 1 ? '' : faceOf(60 * (index + 5 * team)),
      points: index % 2 ? -5 : 10 ** (index + 1),
    })),
    mvp: null,
  }));

const Board = ({ state, ...scene }: { state: Partial<ChallengeState> } & Omit<SceneProps, 'kind'>) => (
  <Scene kind="teams" px={2} size={[300, 96]} games={{ teams: { ...sampleTeams(), ...state } }} {...scene} />
);

/**
 * The end is counted from the moment of the call, so a render later on starts again with the full
 * seconds left of a five minute clock.
 */
const timed = (seconds: number) => ({ durationMs: 300_000, endsAt: Date.now() + seconds * 1000 });

export const Designs = () => (
  <Row>
    {challengeBoardLooks().teams.choices.flatMap(([theme]) => [
      <Board key={theme} settings={{ theme }} state={{ teams: teamsOf([120, 95]) }} />,
      <Board
        key={`${theme} timed`}
        settings={{ theme }}
        state={{ teams: teamsOf([1_250_480, 95], 5), target: 2_000_000, ...timed(90) }}
      />,
      <Board
        key={`${theme} 4`}
        settings={{ theme }}
        state={{ teams: teamsOf([1_250_480, 12_980, -5, 980], 3), ...timed(8) }}
      />,
      <Board
        key={`${theme} some gifts`}
        settings={{ theme }}
        state={{
          teams: teamsOf([120, 95, 7], 2).map((team, at) => (at === 1 ? team : { ...team, gifts: [] })),
        }}
      />,
      <Board
        key={`${theme} over`}
        settings={{ theme }}
        state={{ teams: teamsOf([1, 2, 3]), status: 'ended', winner: theme === 'tug' ? null : 2 }}
      />,
    ])}
  </Row>
);

/** What each hit adds, one team after the other. */
export const Hits = () => {
  const [hits, setHits] = useState(0);
  useEffect(() => {
    const timer = setInterval(() => setHits(count => count + 1), 1500);
    return () => clearInterval(timer);
  }, []);
  // The id grows with each beat, so equal points still make a new hit. With two teams, beat 3
  // gives team 1 299 points and beat 4 gives team 0 29,999.
  const hit = (teams: number) => ({ id: hits, team: hits % teams, points: hits % 3 ? 29_999 : 299 });
  return (
    <Row>
      {challengeBoardLooks().teams.choices.flatMap(([theme]) =>
        [2, 4].map(count => (
          <Board
            key={`${theme} ${count}`}
            settings={{ theme }}
            state={{ teams: teamsOf([12_480, 980, 640, 7].slice(0, count)), last: hit(count) }}
          />
        )),
      )}
    </Row>
  );
};
