/*
 * Lets the streamer run a bingo round by hand: a click on a cell sends `mark`, and the button at
 * the bottom sends `reset` after a confirmation. The panel keeps no state of its own, so a cell
 * changes its look only when a new round comes in through the props.
 */
import type { GameOpRunner } from '@/core/games/useGameOp';
import { Button } from '@/core/kit/controls/Button';
import { confirm } from '@/core/kit/windows/confirm';
import { formatHe } from '@/core/model/text/numbers';
import { isolateText } from '@/core/model/text/textDirection';
import { translate } from '@/core/model/text/translate';
import type { BingoState } from '../rules';
import { CellGrid, cellLabel } from './CellGrid';

interface BingoLivePanelProps {
  round: BingoState;
  game: GameOpRunner;
}

/** The card as it is played, where the streamer marks cells by hand. */
export function BingoLivePanel({ round: { size, cells, lines, command }, game }: BingoLivePanelProps) {
  // The reset is sent only after a yes; a declined dialog leaves the round as it is.
  const finish = async () => {
    const sure = await confirm({
      title: translate('לסיים את הבינגו?'),
      body: translate('הכרטיס יירד מהשידור.'),
      confirmLabel: translate('סיים'),
    });
    if (sure) await game.run('reset', {}, translate('הבינגו הסתיים'));
  };
  // A click sends the state the cell should have, not a bare toggle, so two quick clicks before
  // the round is updated ask for the same thing twice. Progress such as 2/5 shows only on
  // unfinished cells that need more than one. A line without a winner shows the command it is
  // waiting for.
  return (
    <>
      <p className="small dim">{translate('לחיצה על תא מסמנת אותו, לחיצה נוספת מבטלת.')}</p>
      <CellGrid size={size}>
        {cells.map(({ label, have, need, done }, index) => (
          <button
            key={index}
            type="button"
            className="bingo-cell"
            aria-pressed={done}
            data-done={done ? '' : undefined}
            onClick={() => void game.run('mark', { index, done: !done })}
          >
            <span>{cellLabel(label)}</span>
            {!done && need > 1 && (
              <small className="ltr tabular">
                {formatHe(have)}/{formatHe(need)}
              </small>
            )}
          </button>
        ))}
      </CellGrid>
      {lines.length > 0 && (
        <ul className="small">
          {lines.map(({ id, winner }) => (
            <li key={id}>
              {winner
                ? translate('שורה {0}: זכה {1}', id.toUpperCase(), isolateText(winner.name))
                : translate('שורה {0}: מחכה למי שיכתוב {1}', id.toUpperCase(), isolateText(command))}
            </li>
          ))}
        </ul>
      )}
      <div className="row">
        <Button icon="x" disabled={game.busy} onClick={() => void finish()}>
          {translate('סיים בינגו')}
        </Button>
      </div>
    </>
  );
}
