/*
 * Lays out gift battle boards with awkward content, to be looked at side by side in each theme.
 * `teamsOf` builds the teams, `Board` lays them over the sample battle, and the two exported pages
 * vary the number of teams, the scores, the status and the winner.
 */
import type { ChallengeState, ChallengeTeam } from '@/core/model/challenges/teamChallenge';
import { faceOf, hardPeople } from '@/gallery/people';
import { Row, Scene, type SceneProps } from '@/gallery/Scene';
import { challengeBoardLooks } from '@/overlay/boards/themes';
import { sampleGiftBattle } from './samples';

const gifts = ['Rose', 'TikTok', 'Finger Heart', 'Nowhere listed', 'Lion'];
/**
 * Names of differing length and script, one of them nothing but emoji, to try the fitting of text.
 */
const names = ['ורדים', 'Les Grands Champions de Paris', '🔥🔥', 'הקבוצה של כל מי שבא מהדרום'];
const colors = ['#ff2d55', '#1e90ff', '#facc15', '#22c55e'];

/**
 * Scores, names and colours are matched by position, so four teams are the most it can build. The
 * fourth gift has no picture and the third team no best player, which shows how the board copes
 * without them. Faces differ by gift and team: gift 2 of team 1 asks for 60 * 7 = 420.
 */
const teamsOf = (count: number, scores: number[], giftCount = 1): ChallengeTeam[] =>
  scores.slice(0, count).map((score, team) => ({
    name: names[team]!,
    color: colors[team]!,
    score,
    members: 0,
    gifts: gifts.slice(0, giftCount).map((name, index) => ({
      name,
      image: index === 3 ? '' : faceOf(60 * (index + 5 * team)),
      points: 0,
    })),
    mvp: team === 2 ? null : { ...hardPeople[team]!, avatar: hardPeople[team]!.avatar, score: 10 },
  }));

const Board = ({ state, ...scene }: { state: Partial<ChallengeState> } & Omit<SceneProps, 'kind'>) => (
  <Scene kind="giftBattle" px={2} games={{ giftBattle: { ...sampleGiftBattle(), ...state } }} {...scene} />
);

/**
 * Counted from the moment of rendering, so the clock starts afresh whenever the page is drawn.
 */
const endsIn = (seconds: number) => ({ endsAt: Date.now() + seconds * 1000 });

export const Designs = () => (
  <Row>
    {challengeBoardLooks().giftBattle.choices.flatMap(([theme]) => [
      <Board key={theme} settings={{ theme }} state={{ teams: teamsOf(2, [12_480, 980]), ...endsIn(90) }} />,
      <Board
        key={`${theme} 3`}
        settings={{ theme }}
        state={{ teams: teamsOf(3, [12_480, 980, 980], 3), overtime: 2, ...endsIn(18) }}
      />,
      <Board
        key={`${theme} 4`}
        settings={{ theme }}
        state={{ teams: teamsOf(4, [1_250_480, 12_980, 980, -5], 5), status: 'sudden' }}
      />,
    ])}
  </Row>
);

/**
 * The winner is set by hand and not worked out from the scores: 3 wins here with just 5 points,
 * and null stands for no winner.
 */
export const Results = () => (
  <Row>
    {challengeBoardLooks().giftBattle.choices.flatMap(([theme]) =>
      [1, 3, null].map(winner => (
        <Board
          key={`${theme} ${winner}`}
          settings={{ theme }}
          state={{ teams: teamsOf(4, [1480, 12_980, 980, 5]), status: 'ended', winner }}
        />
      )),
    )}
  </Row>
);
