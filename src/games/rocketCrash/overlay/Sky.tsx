/*
 * Draws the sky: the stars and the rocket on two layers that climb together, the blast in the
 * rocket's place, and the countdown or multiplier in the centre. In flight the styles move the
 * layers, from a duration and a start that are worked out once; where the picture stands still, a
 * fixed share of the way replaces them. Keys decide when a layer begins anew, so they have to
 * change with the take-off.
 */
import { type CSSProperties, type ReactNode, useState } from 'react';
import { translate } from '@/core/model/text/translate';
import { useStillAt } from '@/core/time/motion';
import { useCountdown } from '@/overlay/party/useCountdown';
import { clockText } from '@/overlay/time/clockText';
import type { RocketState } from '../rules';
import { Blast } from './Blast';
import { climbedAt, climbMs, rocketScaleFraction } from './climb';
import { JumpTags } from './JumpTags';
import { Multiplier } from './Multiplier';
import { RocketMark } from './RocketMark';
import { Stars } from './Stars';

interface SkyProps {
  state: RocketState;
  sample: boolean;
  stillAt: number | undefined;
}

/** The rocket on its way, drawn from left to right whichever way the page runs. */
export function Sky({ state, sample, stillAt }: SkyProps) {
  const { id, round, phase, maxMult, crashMult, crashedAt } = state;
  // Part of the rocket's key: at the take-off the layer is mounted afresh and picks up the new
  // launch time. From betting to flying the stars' key changes too, through the phase.
  const flies = phase === 'flying';
  // While bets are taken no jumps are shown, whatever the state still holds.
  const jumps = phase === 'betting' ? [] : state.jumps;
  return (
    <div className="rc-sky" dir="ltr" data-own-color="" data-jumped={jumps.length > 0 ? '' : undefined}>
      <Climbing key={`stars ${id} ${round} ${phase}`} state={state} stillAt={stillAt} className="rc-stars">
        <Stars />
      </Climbing>
      {phase === 'crashed' ? (
        <Blast key={crashedAt} at={crashedAt} share={rocketScaleFraction(crashMult, maxMult)} />
      ) : (
        <Climbing key={`rocket ${id} ${round} ${flies}`} state={state} stillAt={stillAt} className="rc-craft">
          <span className="rc-rocket">
            <RocketMark size={30} flame={flies} />
          </span>
        </Climbing>
      )}
      <div className="rc-centre">
        {phase === 'betting' ? (
          <Boarding endsAt={state.bettingEndsAt} runs={!sample} stillAt={stillAt} />
        ) : (
          <Multiplier state={state} stillAt={stillAt} />
        )}
      </div>
      <JumpTags jumps={jumps} />
    </div>
  );
}

interface ClimbingProps {
  state: RocketState;
  stillAt: number | undefined;
  className: string;
  children: ReactNode;
}

/** A layer that moves with the climb: one animation for the whole flight, which a late overlay joins in the middle. */
function Climbing({ state, stillAt, className, children }: ClimbingProps) {
  // A moment at which the page's motion is held; null becomes undefined, so that both sources can
  // be asked alike.
  const pictureAt = useStillAt() ?? undefined;
  const { phase, launchedAt, doublingMs, maxMult } = state;
  // The scene's own fixed moment goes before that of the page.
  const at = stillAt ?? pictureAt;
  const flies = phase === 'flying' && launchedAt > 0;
  // Kept from the first drawing: worked out again each time, the start would shift in the middle
  // of the animation. A launch 5 seconds ago gives −5000ms, so the flight is joined where it is.
  // The upper limit of 0 keeps a clock that runs behind the host's from delaying the start.
  const [flight] = useState(() => ({
    '--rc-ms': `${climbMs(maxMult, doublingMs)}ms`,
    '--rc-since': `${Math.min(0, launchedAt - Date.now())}ms`,
  }));
  // `at` is certain to be set where it is used: a flight without it takes the first branch. With
  // 4000 ms for each doubling and the top at 10, a still picture after 5 seconds has a share of
  // about 0.37. Off flight the share is 0.
  const style = flies && at === undefined ? flight : { '--rc-share': flies ? climbedAt(state, at!) : 0 };
  return (
    <div
      className={className}
      data-climbs={flies && at === undefined ? '' : undefined}
      style={style as CSSProperties}
    >
      {children}
    </div>
  );
}

function Boarding({ endsAt, runs, stillAt }: { endsAt: number; runs: boolean; stillAt: number | undefined }) {
  // The text is also the key of the number below, so each new text mounts a new element and an
  // animation on it can start over.
  const left = clockText(useCountdown(endsAt, runs, stillAt));
  return (
    <>
      <span className="rc-label" dir="auto">
        {translate('ההמראה בעוד')}
      </span>
      <b key={left} className="rc-count">
        {left}
      </b>
    </>
  );
}
