/*
 * Shows the result of a challenge: three steps with the leading players on them, a line that names
 * the winner, and confetti. It relies on `top` being sorted best first and does no ranking of its
 * own. Each step and the head above it share one delay, so that they start moving together.
 */
import { translateRich } from '@/core/language/translator';
import { unitSize } from '@/core/model/text/format';
import { formatNumber } from '@/core/model/text/numbers';
import { translate } from '@/core/model/text/translate';
import { Face } from '@/overlay/art';
import { ConfettiBurst } from '@/overlay/boards/ConfettiBurst';
import { boardConfettiColors, figureSize } from '@/overlay/boards/rules';
import { TrophyMark } from '@/overlay/boards/TrophyMark';
import { FittedName } from '@/overlay/text/FittedName';
import { NameInSentence } from '@/overlay/text/NameInSentence';
import { useFittedText } from '@/overlay/text/useFittedText';
import '@/overlay/text/FilledText.css';
import type { CoinChallengeState, CoinPlayer } from '../rules';
import { CoinMark } from './CoinMark';
import { CrownMark } from './CrownMark';
import { medalOf } from './medals';

/** From the third to the first they rise, in seconds. The first place stands in the middle. */
const steps = [
  { place: 1, delay: 0.35 },
  { place: 0, delay: 0.65 },
  { place: 2, delay: 0.15 },
];

/**
 * Without a first player there is no podium, just a line saying that nobody took part. With one or
 * two players, the three blocks still stand and those without a player have no head.
 */
export function CoinPodium({ state: { top } }: { state: CoinChallengeState }) {
  const [winner] = top;
  if (!winner) return <p className="cc-nobody">{translate('הפעם אף אחד לא השתתף')}</p>;
  return (
    <div className="cc-podium">
      <div className="cc-steps">
        {steps.map(({ place, delay }) => (
          <div key={place} className="cc-step" data-medal={medalOf(place)}>
            {top[place] && <Head player={top[place]} isFirst={place === 0} delay={delay} />}
            <div className="cc-block" style={{ animationDelay: `${delay}s` }} data-own-color="">
              {place + 1}
            </div>
          </div>
        ))}
      </div>
      <WinnerLine name={winner.user.name} />
      <ConfettiBurst colors={boardConfettiColors} />
    </div>
  );
}

interface HeadProps {
  /**
   * Taken from `top` by place, after a check that the place is filled.
   */
  player: CoinPlayer;
  /**
   * Adds the crown and a larger face, 46 units instead of 36.
   */
  isFirst: boolean;
  /**
   * In seconds, the same as for the block below.
   */
  delay: number;
}

/**
 * The font size of the coins is worked out from the number itself through `figureSize`, since a
 * sum can have any number of digits and the step stays narrow.
 */
const Head = ({ player: { user, coins }, isFirst, delay }: HeadProps) => (
  <div className="cc-step-head" style={{ animationDelay: `${delay}s` }}>
    {isFirst && <CrownMark />}
    <Face user={user} size={isFirst ? 46 : 36} />
    <FittedName name={user.name} className="cc-step-name" />
    <span className="cc-step-coins" dir="ltr" style={{ fontSize: unitSize(figureSize(coins, 56, 11)) }}>
      <CoinMark size={10} />
      {formatNumber(coins)}
    </span>
  </div>
);

/**
 * The ref sits on the paragraph, so the sentence is fitted as a whole, with the name inside it.
 * `translateRich` puts the name's component where {0} stands, which leaves its position to each
 * language.
 */
function WinnerLine({ name }: { name: string }) {
  const place = useFittedText<HTMLParagraphElement>();
  return (
    <div className="cc-winner" data-own-color="">
      <TrophyMark size={16} />
      <p ref={place}>
        <b className="mo-sentence">
          {translateRich('הזוכה: {0}', <NameInSentence key="name" name={name} />)}
        </b>
      </p>
    </div>
  );
}
