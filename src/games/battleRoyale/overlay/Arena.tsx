/*
 * Draws the arena as layers: the floor with the storm scaled by how many still stand, a flash for
 * the latest storm, the seats, and the centre. Seats follow the order of the roster, so a player's
 * place changes when the order does. The flash is left out for viewers who prefer reduced motion.
 */
import type { CSSProperties } from 'react';
import { prefersReducedMotion } from '@/overlay/art/prefersReducedMotion';
import { useSince } from '@/overlay/party/useSince';
import type { RoyaleState } from '../rules';
import { RoyaleCentre } from './RoyaleCentre';
import { RoyaleSeat } from './RoyaleSeat';
import { seatPlace, stormScale } from './seats';

interface ArenaProps {
  state: RoyaleState;
  /** Whether time passes. */
  runs: boolean;
  stillAt: number | undefined;
}

/** The players around the arena's floor, and the storm behind them. */
export function Arena({ state, runs, stillAt }: ArenaProps) {
  const { roster, alive, total, storm, phase, winner } = state;
  // Once the battle is won, the winner gets no seat. The others keep the places of their roster
  // index, so nobody moves up into the gap.
  const isWinner = (id: string) => phase === 'won' && winner?.id === id;
  return (
    <div className="br-arena" data-own-color="">
      <div className="br-floor">
        <div className="br-storm" style={{ '--br-scale': stormScale(alive, total) } as CSSProperties} />
        {storm && !prefersReducedMotion() && <Flash key={storm.at} at={storm.at} />}
      </div>
      {roster.map(
        (player, index) =>
          !isWinner(player.user.id) && (
            <RoyaleSeat key={player.user.id} player={player} place={seatPlace(index, roster.length)} />
          ),
      )}
      <RoyaleCentre state={state} runs={runs} stillAt={stillAt} />
    </div>
  );
}

/**
 * Keyed by the storm's moment where it is used, so a new storm mounts a new element and its
 * animation starts afresh.
 */
const Flash = ({ at }: { at: number }) => <div className="br-flash" style={useSince(at)} />;
