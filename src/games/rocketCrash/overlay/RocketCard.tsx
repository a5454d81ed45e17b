/*
 * Lays out the whole card and picks its parts by the phase: a time bar while betting, riders and a
 * hint until the explosion, results after it. The sky stays in place throughout and gets the whole
 * state. A sample passes `runs` as false to the time bar and the results, so that their time
 * stands still.
 */
import { memo } from 'react';
import { formatNumber } from '@/core/model/text/numbers';
import { translate } from '@/core/model/text/translate';
import { PartyConfetti } from '@/overlay/party/PartyConfetti';
import { useIsFresh } from '@/overlay/party/useIsFresh';
import type { PartyScene } from '@/overlay/party/usePartyOverlay';
import { FittedText } from '@/overlay/text/FittedText';
import { TimeBar } from '@/overlay/timeBar/TimeBar';
import type { RocketState } from '../rules';
import { Riders } from './Riders';
import { RocketHint } from './RocketHint';
import { RocketMark } from './RocketMark';
import { RocketResults } from './RocketResults';
import { Sky } from './Sky';
import './rocket.css';

/**
 * Thanks to memo the card is drawn again only when one of its props changes. The running
 * multiplier and the countdowns keep their ticks in their own components, so these don't redraw
 * it.
 */
export const RocketCard = memo(function RocketCard({
  state,
  sample,
  stillAt,
  look,
  root,
}: PartyScene<RocketState>) {
  // A nextAt of 0 means that no further round is due, which also holds before the explosion. That
  // is why the confetti asks for the crash as well, and for at least one jump.
  const { id, round, phase, bettingEndsAt, players, jumps, nextAt, crashedAt, setup } = state;
  // Called on every drawing, whatever the phase, as hooks must be; only the confetti uses the
  // answer.
  const isFresh = useIsFresh(crashedAt);
  const hasCrashed = phase === 'crashed';
  return (
    <section {...root} className="pk-card rc" data-phase={phase} data-panel="own" data-glow-part="card">
      <header className="pk-head">
        <RocketMark size={15} />
        <FittedText className="pk-title" text={translate('טיל המכפיל')} />
        {round > 0 && <span className="pk-chip">{translate('סיבוב {0}', formatNumber(round))}</span>}
        <span className="pk-chip">{translate('{0} נוסעים', formatNumber(players))}</span>
      </header>
      <Sky state={state} sample={sample} stillAt={stillAt} />
      {phase === 'betting' && (
        <div className="rc-time">
          <TimeBar
            endsAt={bettingEndsAt}
            totalMs={1000 * setup.bettingSec}
            runs={!sample}
            stillAt={stillAt}
          />
        </div>
      )}
      {hasCrashed ? (
        <RocketResults state={state} runs={!sample} stillAt={stillAt} />
      ) : (
        <Riders riders={state.riders} />
      )}
      {look.showHint && !hasCrashed && <RocketHint state={state} />}
      {look.confetti && hasCrashed && nextAt === 0 && jumps.length > 0 && isFresh && (
        <PartyConfetti burst={`${id}-final`} colors={[look.accent, '#ffd34d', '#ffffff', '#2bff88']} />
      )}
    </section>
  );
});
