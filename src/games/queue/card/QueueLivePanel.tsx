/*
 * Shows the queue and sends the streamer's commands for it to the host. Nothing is changed
 * locally: a button runs an operation through game, and the panel draws the queue it is given
 * next. Each entry becomes a WaitingRow that sends through the same runner, so while one operation
 * is busy the buttons of the panel and of its rows are disabled together.
 */
import type { GameOpRunner } from '@/core/games/useGameOp';
import { Button } from '@/core/kit/controls/Button';
import { Avatar } from '@/core/kit/drawings/Avatar';
import { ViewerName } from '@/core/kit/ViewerName';
import { confirm } from '@/core/kit/windows/confirm';
import { translateRich } from '@/core/language/translator';
import { formatHe } from '@/core/model/text/numbers';
import { isolateText } from '@/core/model/text/textDirection';
import { translate } from '@/core/model/text/translate';
import type { QueueState } from '../rules';
import { WaitingRow } from './WaitingRow';
import './card.css';

interface QueueLivePanelProps {
  /** Nothing before the host has told of it. */
  queue: QueueState | null | undefined;
  game: GameOpRunner;
}

/** The queue as it stands: who plays, who waits, and what the streamer can do with them. */
export function QueueLivePanel({ queue, game }: QueueLivePanelProps) {
  // Until the host has told of a queue it is drawn as closed and empty, so the button to open it
  // is already there.
  const { open = false, entries = [], total = 0, current = null } = queue ?? {};
  // Undefined when nobody waits, which both disables the next button and changes its words.
  const first = entries[0]?.user;
  // Isolated, so that a name in another writing direction doesn't reorder the message it is put
  // into.
  const name = first ? isolateText(first.name) : '';
  // The entries may be just the head of the queue: with a total of 1200 and 8 entries, 1192 more
  // are told of below the list. At 0 that line is left out.
  const more = total - entries.length;

  // Asks first, as everyone who waits is dropped at once; declining sends nothing. Its button also
  // shows when nobody waits but someone is playing.
  const clear = async () => {
    const sure = await confirm({
      title: translate('לרוקן את התור?'),
      body: translate('כל מי שמחכה יוצא מהתור.'),
      confirmLabel: translate('רוקן'),
      danger: true,
    });
    if (sure) await game.run('clear', {}, translate('התור רוקן'));
  };

  // The primary look moves with the state: to opening while the queue is closed, to calling the
  // next one while it is open. Rows are keyed by the viewer's id, so a viewer may stand in the
  // entries only once.
  return (
    <>
      <div className="row">
        {open ? (
          <Button
            icon="lock"
            disabled={game.busy}
            onClick={() => void game.run('close', {}, translate('התור נסגר לכניסות חדשות'))}
          >
            {translate('סגור כניסה')}
          </Button>
        ) : (
          <Button
            variant="primary"
            icon="unlock"
            disabled={game.busy}
            onClick={() => void game.run('open', {}, translate('התור פתוח'))}
          >
            {translate('פתח תור')}
          </Button>
        )}
        <Button
          variant={open ? 'primary' : undefined}
          className="queue-next"
          disabled={!first || game.busy}
          onClick={() => void game.run('next', {}, translate('{0} עולה עכשיו', name))}
        >
          {first ? (
            <span className="queue-next-name">
              {translateRich('הבא: {0}', <ViewerName name={first.name} />)}
            </span>
          ) : (
            translate('אין אף אחד בתור')
          )}
        </Button>
      </div>
      {current && (
        <div className="queue-current">
          <Avatar src={current.user.avatar} name={current.user.name} size={36} />
          <div className="grow">
            <small className="muted">{translate('עכשיו משחק')}</small>
            <ViewerName name={current.user.name} />
          </div>
          <Button size="sm" disabled={game.busy} onClick={() => void game.run('done', {}, translate('סיים'))}>
            {translate('סיים')}
          </Button>
        </div>
      )}
      {entries.length > 0 ? (
        <ol className="queue-waiting">
          {entries.map((entry, index) => (
            <WaitingRow
              key={entry.user.id}
              entry={entry}
              place={index + 1}
              isLast={index + 1 === entries.length}
              game={game}
            />
          ))}
        </ol>
      ) : (
        <p className="muted">
          {open ? translate('התור פתוח ומחכה לצופים…') : translate('פתח את התור כדי שצופים יוכלו להיכנס.')}
        </p>
      )}
      {more > 0 && <p className="small muted">{translate('ועוד {0} בתור', formatHe(more))}</p>}
      {(total > 0 || current) && (
        <div className="row">
          <Button size="sm" variant="ghost" icon="trash" disabled={game.busy} onClick={() => void clear()}>
            {translate('רוקן את התור')}
          </Button>
        </div>
      )}
    </>
  );
}
