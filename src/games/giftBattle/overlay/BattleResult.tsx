/*
 * Shows how a battle ended: the winning team with its gift, score and confetti, and the others in
 * one line, or all teams side by side after a draw. The winner's position in the list chooses
 * between the two. Gift images are looked up in the map that the board passes in, and names and
 * numbers are set apart so that right-to-left and left-to-right text don't mix.
 */
import { Fragment } from 'react';
import type { ChallengeState } from '@/core/model/challenges/teamChallenge';
import { unitSize } from '@/core/model/text/format';
import { formatNumber } from '@/core/model/text/numbers';
import { isolateText } from '@/core/model/text/textDirection';
import { translate } from '@/core/model/text/translate';
import { BoardGiftArt } from '@/overlay/boards/BoardGiftArt';
import { ConfettiBurst } from '@/overlay/boards/ConfettiBurst';
import { boardConfettiColors, figureSize, giftImageOf, teamColorVars } from '@/overlay/boards/rules';
import { TrophyMark } from '@/overlay/boards/TrophyMark';
import { Dotted } from '@/overlay/party/Dotted';
import { FittedText } from '@/overlay/text/FittedText';

interface BattleResultProps {
  battle: ChallengeState;
  images: ReadonlyMap<string, string>;
}

/** Lies over the board once the battle is over. */
export function BattleResult({ battle: { teams, winner }, images }: BattleResultProps) {
  // The winner is a position, and 0 is a valid one, so the test is for null and not for falsy. A
  // position without a team also ends up as a draw.
  const won = winner === null ? undefined : teams[winner];
  if (!won) return <Draw teams={teams} images={images} />;
  // One gift stands for the team, and a team without gifts simply shows none.
  const [gift] = won.gifts;
  // The others are found by identity, so two teams with the same name and score stay apart. The
  // dot goes before each but the first, so a battle of two has none.
  return (
    <div className="gb-result" role="status" style={teamColorVars(won.color)} data-own-color="">
      <div className="gb-result-title">
        <TrophyMark size={26} />
        {translate('המנצחים')}
      </div>
      {gift && <BoardGiftArt src={giftImageOf(gift, images)} size={40} />}
      <FittedText text={won.name} className="gb-winner" />
      <b className="gb-winner-score" dir="ltr">
        {formatNumber(won.score)}
      </b>
      <p className="gb-others">
        <Dotted>
          {teams
            .filter(team => team !== won)
            .map(({ name, score }, index) => (
              <Fragment key={index}>
                {index > 0 && ' · '}
                <span className="gb-other">
                  {isolateText(name)} {isolateText(formatNumber(score))}
                </span>
              </Fragment>
            ))}
        </Dotted>
      </p>
      <ConfettiBurst colors={[won.color, ...boardConfettiColors]} />
    </div>
  );
}

/**
 * The teams share a width of 250, less 12 each: a figure is fitted to 113 for two teams and to
 * 50.5 for four.
 */
const Draw = ({ teams, images }: Pick<ChallengeState, 'teams'> & Pick<BattleResultProps, 'images'>) => (
  <div className="gb-result" role="status" data-draw="" data-own-color="">
    <div className="gb-result-title">{translate('תיקו!')}</div>
    <p className="gb-others">{translate('אף קבוצה לא ניצחה הפעם')}</p>
    <div className="gb-draw">
      {teams.map(({ name, color, score, gifts: [gift] }, team) => (
        <div key={team} style={teamColorVars(color)}>
          {gift && <BoardGiftArt src={giftImageOf(gift, images)} size={26} />}
          <FittedText text={name} className="gb-draw-name" />
          <b dir="ltr" style={{ fontSize: unitSize(figureSize(score, 250 / teams.length - 12, 15)) }}>
            {formatNumber(score)}
          </b>
        </div>
      ))}
    </div>
  </div>
);
