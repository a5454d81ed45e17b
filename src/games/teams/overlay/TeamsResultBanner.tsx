import { translateRich } from '@/core/language/translator';
import type { ChallengeState } from '@/core/model/challenges/teamChallenge';
import { translate } from '@/core/model/text/translate';
import { ConfettiBurst } from '@/overlay/boards/ConfettiBurst';
import { teamColorVars } from '@/overlay/boards/rules';
import { TrophyMark } from '@/overlay/boards/TrophyMark';
import { NameInSentence } from '@/overlay/text/NameInSentence';
import { useFittedText } from '@/overlay/text/useFittedText';
import '@/overlay/text/FilledText.css';

export function TeamsResultBanner({ round: { teams, winner } }: { round: ChallengeState }) {
  const won = winner === null ? undefined : teams[winner];
  const place = useFittedText<HTMLParagraphElement>();
  return (
    // It covers the board that it tells the end of.
    <div
      className="ts-result"
      role="status"
      style={won && teamColorVars(won.color)}
      data-own-color=""
      data-meant="over"
    >
      <p ref={place} className="ts-result-text">
        {won && <TrophyMark size={16} />}
        <b className="mo-sentence">
          {won
            ? translateRich('{0} ניצחו!', <NameInSentence key="name" name={won.name} />)
            : translate('תיקו!')}
        </b>
      </p>
      {won && <ConfettiBurst colors={[...teams.map(({ color }) => color), '#ffd84d', '#ffffff']} />}
    </div>
  );
}
