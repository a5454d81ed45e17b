/*
 * Shows the buttons that fit a challenge's status and sends the pressed one to the host as an
 * operation. Each press goes through `run`, which first asks for confirmation where something
 * would be lost and then hands over to `useGameOp`. The component keeps no status of its own, so
 * the buttons change only when a new `c` comes in.
 */
import { Button } from '../kit/controls/Button';
import { IconButton } from '../kit/controls/IconButton';
import { type ConfirmOptions, confirm } from '../kit/windows/confirm';
import { type ChallengeStanding, isChallengeLive } from '../model/challenges/teamChallenge';
import { translate } from '../model/text/translate';
import './ChallengeControls.css';
import { useGameOp } from './useGameOp';

/**
 * There is no separate operation for going on after a pause: `start` serves for that too.
 */
type ChallengeOp = 'start' | 'pause' | 'end' | 'restart' | 'reset';

interface ChallengeControlsProps {
  /** The kind that the host is asked for. */
  game: string;
  c: ChallengeStanding;
  /** Whether there is a score or a member to lose. */
  scored: boolean;
  /** The card's rules have changes that a new round would not have. */
  dirty: boolean;
  /** The challenge's name inside messages. */
  what: string;
}

/**
 * The question to put before an operation, or null for `start` and `pause`, which go ahead without
 * one.
 */
const questionOf = (op: ChallengeOp): ConfirmOptions | null => {
  switch (op) {
    case 'end':
      return {
        title: translate('לסיים עכשיו?'),
        body: translate('המנצח ייקבע לפי הניקוד ברגע זה, והתוצאה תוצג בשידור.'),
        confirmLabel: translate('סיים'),
      };
    case 'reset':
      return {
        title: translate('לאפס את האתגר?'),
        body: translate('כל הניקוד יימחק והאתגר יחזור למצב התחלה.'),
        confirmLabel: translate('אפס'),
      };
    case 'restart':
      return {
        title: translate('להתחיל מחדש?'),
        body: translate('הניקוד יימחק והשעון יתחיל מההתחלה מיד.'),
        confirmLabel: translate('התחל מחדש'),
      };
    default:
      return null;
  }
};

/** Starts, pauses and ends a challenge between teams. Which buttons there are is up to what the host says of it. */
export function ChallengeControls({ game, c, scored, dirty, what }: ChallengeControlsProps) {
  // `running` is compared with an operation's name below, so that only the button whose operation
  // is under way looks busy.
  const { running, run: ask } = useGameOp(
    game,
    translate('{0} לא הגיב. ודא שהאפליקציה פועלת ונסה שוב.', what),
  );
  // A paused challenge is asked about separately because it is not live for these buttons: it gets
  // both the button to go on and the one to end.
  const live = isChallengeLive(c);
  const paused = c.status === 'paused';

  // Ending is confirmed even without a score, since it settles the result; other operations ask
  // only when `scored` is true. With `scored` false, `restart` goes straight to the host, and with
  // it true, `start` still does, as it has no question. Declining returns before anything is sent.
  const run = async (op: ChallengeOp, successText: string) => {
    const question = op === 'end' || scored ? questionOf(op) : null;
    if (question && !(await confirm({ ...question, danger: true }))) return;
    await ask(op, {}, successText);
  };

  // Pausing needs a clock: a running challenge with `durationMs` 0 has no pause button. While
  // `dirty` is true, starting, going on and restarting are disabled, but pausing, ending and
  // resetting still work. Reset is disabled only when the challenge is idle and nothing is scored.
  return (
    <div className="stack stack-sm">
      <div className="row challenge-controls">
        {c.status === 'running' && c.durationMs > 0 && (
          <Button
            size="lg"
            icon="pause"
            busy={running === 'pause'}
            onClick={() => run('pause', translate('האתגר הושהה. השעון עצר בכל המסכים'))}
          >
            {translate('השהה')}
          </Button>
        )}
        {!live && (
          <Button
            className="grow"
            size="lg"
            variant="ok"
            icon="play"
            disabled={dirty}
            busy={running === 'start'}
            onClick={() => run('start', paused ? translate('האתגר ממשיך') : translate('האתגר התחיל'))}
          >
            {paused ? translate('המשך') : c.status === 'ended' ? translate('אתגר חדש') : translate('התחל')}
          </Button>
        )}
        {(live || paused) && (
          <Button
            className={live ? 'grow' : undefined}
            size="lg"
            variant="stop"
            icon="trophy"
            busy={running === 'end'}
            onClick={() => run('end', translate('האתגר הסתיים'))}
          >
            {translate('סיים והכרז מנצח')}
          </Button>
        )}
        <IconButton
          size="lg"
          icon="replay"
          label={translate('התחל מחדש')}
          disabled={dirty}
          onClick={() => run('restart', translate('האתגר התחיל מחדש'))}
        />
        <IconButton
          size="lg"
          icon="refresh"
          label={translate('אפס')}
          disabled={c.status === 'idle' && !scored}
          onClick={() => run('reset', translate('האתגר אופס'))}
        />
      </div>
      {dirty && <p className="dim small">{translate('שמור את השינויים לפני שמתחילים.')}</p>}
    </div>
  );
}
