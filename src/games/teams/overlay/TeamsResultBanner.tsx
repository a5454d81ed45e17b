/*
 * Tells how a round ended, in a status that screen readers can announce. The winner's index
 * decides all of it: with a winner there are the team's name and colours, a trophy and confetti,
 * and without one just the words for a tie.
 */
import type { ChallengeState } from '@/core/model/challenges/teamChallenge';
import { translate } from '@/core/model/text/translate';
import { ConfettiBurst } from '@/overlay/boards/ConfettiBurst';
import { teamColorVars } from '@/overlay/boards/rules';
import { TrophyMark } from '@/overlay/boards/TrophyMark';
import { FilledText } from '@/overlay/text/FilledText';
import { fillTokens } from '@/overlay/text/textParts';
import { useFittedText } from '@/overlay/text/useFittedText';

export function TeamsResultBanner({ round: { teams, winner } }: { round: ChallengeState }) {
  // Index 0 is a winner too, hence the test against null and not for truth. An index without a
  // team reads as a tie.
  const won = winner === null ? undefined : teams[winner];
  const place = useFittedText<HTMLDivElement>();
  return (
    // It covers the board that it tells the end of.
    <div
      className="ts-result"
      role="status"
      style={won && teamColorVars(won.color)}
      data-own-color=""
      data-meant="over"
    >
      <div ref={place} className="ts-result-text">
        {won && <TrophyMark size={16} />}
        <FilledText
          parts={
            won
              ? fillTokens(translate('{0} ניצחו!', '{name}'), { name: won.name })
              : [{ text: translate('תיקו!') }]
          }
        />
      </div>
      {won && <ConfettiBurst colors={[...teams.map(({ color }) => color), '#ffd84d', '#ffffff']} />}
    </div>
  );
}
