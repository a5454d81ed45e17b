/*
 * Builds the one PollView that every design draws from and picks the design for it. The countdown
 * runs here, so its time is passed down with the votes, and the state of the round goes onto the
 * section as data attributes for the styles.
 */
import { memo } from 'react';
import { PartyConfetti } from '@/overlay/party/PartyConfetti';
import { useCountdown } from '@/overlay/party/useCountdown';
import { useIsFresh } from '@/overlay/party/useIsFresh';
import type { PartyScene } from '@/overlay/party/usePartyOverlay';
import type { PollState } from '../rules';
import { BarsLook } from './BarsLook';
import { HexLook } from './HexLook';
import { OrbitLook } from './OrbitLook';
import { pollView } from './pollView';
import { VersusLook } from './VersusLook';
import './poll.css';

interface PollBoardProps extends PartyScene<PollState> {
  /** The votes stand as percents. */
  showPct: boolean;
}

export const PollBoard = memo(function PollBoard({ root, showPct, ...scene }: PollBoardProps) {
  const { state, sample, stillAt, look } = scene;
  const { id, status, endsAt, endedAt, winner, options } = state;
  const open = status === 'open';
  // Unless the round is open the countdown gets 0 as its end and doesn't run. A sample doesn't run
  // either.
  const left = useCountdown(open ? endsAt : 0, open && !sample, stillAt);
  const isFresh = useIsFresh(endedAt);
  // Needs the countdown first, since urgent depends on it: 10,000 ms left is urgent, 10,001 is
  // not, and neither is 0.
  const view = pollView(scene, left, showPct);
  const Look = lookOf(look.theme.id, options.length);
  return (
    <section
      {...root}
      className="pl"
      data-status={status}
      data-many={options.length > 4 ? '' : undefined}
      data-usual={look.accent === look.theme.accent ? '' : undefined}
      data-urgent={view.urgent ? '' : undefined}
      // The last seconds tell something: they go on while everything else rests.
      data-tells={view.urgent ? '' : undefined}
      data-panel="own"
      data-glow-part="card"
    >
      <Look view={view} />
      {view.resolved && winner >= 0 && look.confetti && isFresh && (
        <PartyConfetti
          burst={`${id}-${winner}`}
          colors={[options[winner]?.color || look.accent, '#ffd34d', '#ffffff', '#7cf3ff']}
        />
      )}
    </section>
  );
});

/**
 * Versus with any number of options but two ends up with the bars, and so does a theme not named
 * here.
 */
function lookOf(theme: string, options: number) {
  if (theme === 'orbit') return OrbitLook;
  if (theme === 'versus' && options === 2) return VersusLook;
  return theme === 'hex' ? HexLook : BarsLook;
}
