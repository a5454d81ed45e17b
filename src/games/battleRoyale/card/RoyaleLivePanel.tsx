/*
 * Shows the streamer a battle from the state it is given: the winner once there is one, the storm
 * and survivor counts, a short list of players who still stand, and the buttons that suit the
 * phase. Nothing is kept here. A button sends 'begin' or 'stop' through the runner in the game
 * prop, and the panel changes when a new battle state comes in. The runner's busy flag disables
 * both buttons while it is set.
 */
import { ClearRoundButton } from '@/core/games/ClearRoundButton';
import { PlayerRows } from '@/core/games/PlayerRows';
import type { GameOpRunner } from '@/core/games/useGameOp';
import { WinnerRow } from '@/core/games/WinnerRow';
import { Button } from '@/core/kit/controls/Button';
import { confirm } from '@/core/kit/windows/confirm';
import { formatHe } from '@/core/model/text/numbers';
import { translate } from '@/core/model/text/translate';
import { isRoyaleActive, type RoyalePlayer, type RoyaleState } from '../rules';

interface RoyaleLivePanelProps {
  battle: RoyaleState;
  game: GameOpRunner;
}

/**
 * Cuts the rows but not the counts: with 20 standing, the first 8 in roster order are listed while
 * the line above still says 20.
 */
const mostListed = 8;

/** The battle as it is fought, and what the streamer can do in it. */
export function RoyaleLivePanel({ battle, game }: RoyaleLivePanelProps) {
  const { busy, run } = game;
  const { phase, round, alive, total, roster, winner, pot } = battle;
  return (
    <>
      {winner && <WinnerRow user={winner} title={translate('המנצח')} figure={pot > 0 && formatHe(pot)} />}
      <p className="small">
        {translate('סערה {0} · נשארו {1} מתוך {2}', formatHe(round), formatHe(alive), formatHe(total))}
      </p>
      <PlayerRows
        rows={roster
          .filter(({ fell }) => fell === 0)
          .slice(0, mostListed)
          .map(player => ({ user: player.user, text: strengthOf(player) }))}
      />
      <div className="row">
        {phase === 'joining' && (
          <Button icon="zap" disabled={busy} onClick={() => void run('begin', {}, translate('הסערה מתחילה'))}>
            {translate('התחל את הסערה עכשיו')}
          </Button>
        )}
        {isRoyaleActive(battle) ? (
          <Button icon="stop" disabled={busy} onClick={() => void stopRoyale(run)}>
            {translate('עצור בלי מנצח')}
          </Button>
        ) : (
          <ClearRoundButton game={game} />
        )}
      </div>
    </>
  );
}

/**
 * A count of zero gives false, which the filter drops, so two shields without luck leave one part
 * and no separator. A player with neither gets an empty text.
 */
const strengthOf = ({ shields, luck }: RoyalePlayer): string =>
  [shields > 0 && translate('{0} מגנים', formatHe(shields)), luck > 0 && translate('מזל {0}', formatHe(luck))]
    .filter(Boolean)
    .join(' · ');

/**
 * Waits for the answer before anything is sent, as stopping ends the battle without a winner.
 * Declining leaves the battle as it is.
 */
async function stopRoyale(run: GameOpRunner['run']): Promise<void> {
  const sure = await confirm({
    title: translate('לעצור את הקרב?'),
    body: translate('הקרב ייגמר בלי מנצח, ודמי הכניסה יוחזרו.'),
    confirmLabel: translate('עצור'),
    danger: true,
  });
  if (sure) await run('stop', {}, translate('הקרב נעצר'));
}
