/*
 * Lays out the overlay card of the round: title, range or gift, remaining time, digits, heat and
 * the news line. The parts get the same round state and draw from it, and the theme decides on
 * extras such as the dial and the lights. Status, mode and heat level are also put on the section
 * as data attributes for the stylesheet.
 */
import { memo } from 'react';
import { formatNumber } from '@/core/model/text/numbers';
import { translate } from '@/core/model/text/translate';
import { GiftImage } from '@/overlay/party/GiftImage';
import { PartyConfetti } from '@/overlay/party/PartyConfetti';
import { useCountdown } from '@/overlay/party/useCountdown';
import { useIsFresh } from '@/overlay/party/useIsFresh';
import type { PartyScene } from '@/overlay/party/usePartyOverlay';
import { FittedText } from '@/overlay/text/FittedText';
import { TextLine } from '@/overlay/text/TextLine';
import { clockText } from '@/overlay/time/clockText';
import { guessParty } from '../party';
import { type GuessState, heatLevel, isOver } from '../rules';
import { DigitBoxes } from './DigitBoxes';
import { GuessFooter } from './GuessFooter';
import { HeatMeter } from './HeatMeter';
import { VaultDial } from './VaultDial';
import './guess.css';

export const GuessBoard = memo(function GuessBoard({
  state,
  sample,
  stillAt,
  look,
  root,
}: PartyScene<GuessState>) {
  const { id, status, mode, heat, endsAt, guesses } = state;
  // Counts down only in a real running round, not in a sample. The chip is hidden at 0, which also
  // covers a round without a limit.
  const left = useCountdown(endsAt, status === 'running' && !sample, stillAt);
  // Confetti needs a win that has just happened, so a card that first appears long after the end
  // stays calm. The burst name holds the round's id, which sets one win apart from the next.
  const isFresh = useIsFresh(guessParty.endedAt(state));
  // root is spread first, so the attributes written after it win over any of the same name in it.
  return (
    <section
      {...root}
      className="gn"
      data-status={status}
      data-mode={mode}
      data-heat={heatLevel(heat)}
      data-panel="own"
      data-glow-part="card"
    >
      <header className="gn-head">
        <FittedText
          className="gn-title"
          text={mode === 'gift' ? translate('הגיעו למספר במתנות') : translate('נחשו את המספר')}
        />
        <Aim state={state} />
        {!isOver(state) && left > 0 && (
          <span className="gn-chip" dir="ltr">
            {clockText(left)}
          </span>
        )}
      </header>
      <div className="gn-middle">
        {look.theme.id === 'vault' && <VaultDial state={state} />}
        <DigitBoxes state={state} besideDial={look.theme.id === 'vault'} />
      </div>
      <HeatMeter heat={heat} hasGuess={guesses > 0} lights={look.theme.id === 'led'} />
      <GuessFooter state={state} showHint={look.showHint} />
      {status === 'won' && look.confetti && isFresh && (
        <PartyConfetti burst={`${id}-won`} colors={[look.accent, '#ffd34d', '#ffffff', '#ff7a1a']} />
      )}
    </section>
  );
});

/** Where the number can still be, or the gift that counts. */
function Aim({ state: { mode, gift, giftImage, low, high } }: { state: GuessState }) {
  // The two bounds meet once the number is found, and then a single number is shown instead of a
  // range such as 26 – 36. Without a chosen gift the label says that any gift counts, and no
  // picture is drawn.
  return mode === 'gift' ? (
    <span className="gn-chip">
      {gift && <GiftImage name={gift} image={giftImage} size={12} />}
      <TextLine text={gift || translate('כל מתנה')} />
    </span>
  ) : (
    <span className="gn-chip" dir="ltr">
      {low === high ? formatNumber(low) : `${formatNumber(low)} – ${formatNumber(high)}`}
    </span>
  );
}
