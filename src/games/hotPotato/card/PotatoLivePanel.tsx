/*
 * Shows the streamer a line of news, the top of the board and one button, which depends on the
 * round: stop while it is active, clear once it is not. Both buttons work through the same game
 * runner, and its busy flag locks the stop button.
 */
import { ClearRoundButton } from '@/core/games/ClearRoundButton';
import { PlayerRows } from '@/core/games/PlayerRows';
import type { GameOpRunner } from '@/core/games/useGameOp';
import { Button } from '@/core/kit/controls/Button';
import { confirm } from '@/core/kit/windows/confirm';
import { formatHe } from '@/core/model/text/numbers';
import { isolateText } from '@/core/model/text/textDirection';
import { translate } from '@/core/model/text/translate';
import { isPotatoActive, type PotatoState } from '../rules';

interface PotatoLivePanelProps {
  round: PotatoState;
  game: GameOpRunner;
}

/**
 * Cuts the board from its start, so its order decides who is listed.
 */
const mostListed = 8;

/** Who has the bomb, who is dangerous, and what the streamer can do. */
export function PotatoLivePanel({ round, game }: PotatoLivePanelProps) {
  const { busy, run } = game;
  return (
    <>
      <p className="small">
        {[newsOf(round), translate('{0} פעילים בצ׳אט', formatHe(round.players))].join(' · ')}
      </p>
      <PlayerRows
        ranked
        rows={round.board.slice(0, mostListed).map(({ user, kills, burns }) => ({
          user,
          text: translate('{0} פיצוצים · {1} נשרף', formatHe(kills), formatHe(burns)),
        }))}
      />
      <div className="row">
        {isPotatoActive(round) ? (
          <Button icon="stop" disabled={busy} onClick={() => void stopPotato(run)}>
            {translate('סיים את המשחק')}
          </Button>
        ) : (
          <ClearRoundButton game={game} />
        )}
      </div>
    </>
  );
}

/**
 * The order of the checks matters: a holder comes before an explosion, and the phase counts when
 * there is neither. Running without a holder means that the bomb waits for a writer.
 */
function newsOf({ phase, holder, passes, boom }: PotatoState): string {
  if (holder)
    return translate(
      'הפצצה אצל {0} · {1}',
      isolateText(holder.user.name),
      translate('{0} העברות', formatHe(passes)),
    );
  if (boom) return translate('{0} נשרף', isolateText(boom.victim.name));
  return phase === 'running' ? translate('מחכה שמישהו יכתוב בצ׳אט') : translate('המשחק נגמר');
}

async function stopPotato(run: GameOpRunner['run']): Promise<void> {
  const sure = await confirm({
    title: translate('לסיים את המשחק?'),
    body: translate('הפצצה נעלמת מהשידור והמשחק נגמר עכשיו.'),
    confirmLabel: translate('סיים'),
    danger: true,
  });
  // Declining the question leaves the game as it is.
  if (sure) await run('stop', {}, translate('המשחק נעצר'));
}
