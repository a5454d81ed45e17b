/*
 * Gives the streamer the controls of one word game: a preview of the board, the round's status,
 * buttons for its operations, a field to try a guess, a field for an own secret word where the
 * game has one, and the leading players. Each action goes through run from useGameOp, and running
 * names the operation under way, which marks its button as busy. The status decides which actions
 * are open, and the texts for ending a round depend on the kind of game.
 */
import { type ReactNode, useId, useState } from 'react';
import { useGameOp } from '@/core/games/useGameOp';
import { Button } from '@/core/kit/controls/Button';
import { Field } from '@/core/kit/controls/Field';
import { StatusPill } from '@/core/kit/StatusPill';
import { ViewerName } from '@/core/kit/ViewerName';
import { confirm } from '@/core/kit/windows/confirm';
import type { AppData } from '@/core/model/data/appData';
import type { WordGames } from '@/core/model/games/gameGroups';
import { type WordRoundStatus, wordRoundStatus } from '@/core/model/games/words/wordStates';
import { translate } from '@/core/model/text/translate';
import { BoardPreview } from './BoardPreview';
import { wordErrorText } from './wordErrorText';
import type { WordGameEntry } from './wordGameTable';

/**
 * The state of the game in play is words[game.kind], which may be missing before a first round, so
 * the panel has to work without it.
 */
interface WordLivePanelProps {
  game: WordGameEntry;
  words: WordGames;
  data: AppData;
}

/** The round as it runs, with all that the streamer can do in it. */
export function WordLivePanel({ game, words, data }: WordLivePanelProps) {
  const { kind, description, testHint, ownWord } = game;
  const state = words[kind];
  // Read from the state on each render and not kept, so buttons follow the game when a round ends
  // by itself.
  const status = wordRoundStatus(state);
  const { running, run } = useGameOp(kind, wordErrorText);
  // What is typed in each of the two fields. They are separate, so sending a guess leaves a
  // half-typed secret word alone.
  const [guess, setGuess] = useState('');
  const [word, setWord] = useState('');
  // Both buttons ask for the same operation.
  const [own, setOwn] = useState(false);

  // Clears own before the request, so that the busy mark shows on this button and not on the one
  // for an own word.
  const start = async () => {
    setOwn(false);
    await run('start', {}, translate('סיבוב חדש התחיל'));
  };
  const startOwn = async () => {
    // The Enter key calls this directly and passes by the disabled button, so a blank word has to
    // be stopped here as well.
    if (!word.trim()) return;
    setOwn(true);
    // The field is emptied only after a success. A word that was refused stays, ready to be
    // corrected.
    if (await run('start', { word: word.trim() }, translate('סיבוב חדש עם המילה שלכם'))) setWord('');
  };
  // Revealing ends the round for everybody, so it asks first. The odd-one-out game goes ahead at
  // once: the || stops before confirm is called.
  const reveal = async () => {
    const isAgreed =
      kind === 'oddOneOut' ||
      (await confirm({
        title: translate('לחשוף את התשובה?'),
        body: translate('התשובה תופיע בשידור והסיבוב ייגמר לכולם.'),
        confirmLabel: translate('חשוף'),
        danger: true,
      }));
    if (isAgreed) await run('reveal', {}, revealed(kind));
  };
  const test = async () => {
    // The same conditions as on the button, since Enter gets here without it: no guess is sent
    // between rounds, nor a blank one.
    if (status !== 'live' || !guess.trim()) return;
    // As with an own word, a guess that did not go through stays in the field.
    if (await run('test', { text: guess.trim() }, translate('הניסיון נקלט בלוח'))) setGuess('');
  };

  // Hint, reveal and guess need a live round. Stop is open after a round is over too, and shuts
  // only when idle. Restart needs a round to go back to, so round 0 counts as none. The section of
  // leading players, with its button to clear them, appears only when somebody has a score.
  return (
    <>
      <p className="muted">{description}</p>
      <BoardPreview {...{ kind, words, data }} />
      <div className="row">
        <StatusPill kind={pillKinds[status]}>{statusText(status)}</StatusPill>
        {state && <span className="small dim">{translate('סיבוב {0}', state.round)}</span>}
      </div>
      <div className="row">
        <Button variant="primary" icon="play" busy={running === 'start' && !own} onClick={() => void start()}>
          {status === 'idle' ? translate('התחל סיבוב') : translate('סיבוב חדש')}
        </Button>
        <Button
          busy={running === 'restart'}
          disabled={!state || state.round === 0}
          onClick={() => void run('restart', {}, translate('אותו סיבוב, מההתחלה'))}
        >
          {translate('מההתחלה')}
        </Button>
        <Button
          busy={running === 'hint'}
          disabled={status !== 'live'}
          onClick={() => void run('hint', {}, translate('רמז נשלח ללוח'))}
        >
          {translate('רמז')}
        </Button>
        <Button busy={running === 'reveal'} disabled={status !== 'live'} onClick={() => void reveal()}>
          {revealLabel(kind)}
        </Button>
        <Button
          busy={running === 'stop'}
          disabled={status === 'idle'}
          onClick={() => void run('stop', {}, translate('המשחק נעצר'))}
        >
          {translate('עצור')}
        </Button>
      </div>
      <Sending
        label={translate('נסו ניחוש כמו צופה')}
        hint={translate('עובר באותם חוקים כמו הצ׳אט, בלי זמן המתנה. {0}.', testHint)}
        value={guess}
        max={60}
        onChange={setGuess}
        onSend={() => void test()}
        button={
          <Button
            busy={running === 'test'}
            disabled={status !== 'live' || !guess.trim()}
            onClick={() => void test()}
          >
            {translate('נסה')}
          </Button>
        }
      />
      {ownWord && (
        <Sending
          label={ownWord.label}
          hint={translate('מוסתרת כאן כדי שלא תיחשף בשיתוף מסך. היא לא מופיעה בשידור עד סוף הסיבוב.')}
          value={word}
          max={ownWord.max}
          isSecret
          onChange={setWord}
          onSend={() => void startOwn()}
          button={
            <Button busy={running === 'start' && own} disabled={!word.trim()} onClick={() => void startOwn()}>
              {translate('התחל איתה')}
            </Button>
          }
        />
      )}
      {state && state.board.length > 0 && (
        <section className="stack">
          <h4>{translate('המובילים בשידור הזה')}</h4>
          <ol className="word-board">
            {state.board.map(({ user, score }) => (
              <li key={user.id}>
                <ViewerName name={user.name} /> <b className="tabular">{score}</b>
              </li>
            ))}
          </ol>
          <div className="row">
            <Button
              size="sm"
              busy={running === 'clearBoard'}
              onClick={() => void run('clearBoard', {}, translate('הטבלה אופסה'))}
            >
              {translate('אפס טבלה')}
            </Button>
          </div>
        </section>
      )}
    </>
  );
}

/**
 * Maps the round's status to the pill's look; a finished round is a good end, not an error.
 */
const pillKinds = { idle: 'idle', live: 'live', over: 'ok' } as const;

/**
 * The last branch is "idle", the only status that is left.
 */
const statusText = (status: WordRoundStatus): string =>
  status === 'live'
    ? translate('סיבוב רץ')
    : status === 'over'
      ? translate('הסיבוב הסתיים')
      : translate('ממתין');

/**
 * In a word chain nothing is hidden: there the reveal operation closes the chain, and in the
 * odd-one-out game it locks the vote. The label says what really happens.
 */
const revealLabel = (kind: WordGameEntry['kind']): string =>
  kind === 'oddOneOut'
    ? translate('נעל וחשוף')
    : kind === 'wordChain'
      ? translate('סיים שרשרת')
      : translate('חשוף תשובה');

/**
 * The message after a reveal. It splits the games just as revealLabel does, so a new kind with its
 * own wording needs a case in both.
 */
const revealed = (kind: WordGameEntry['kind']): string =>
  kind === 'oddOneOut'
    ? translate('ההצבעה ננעלה')
    : kind === 'wordChain'
      ? translate('השרשרת נסגרה')
      : translate('התשובה נחשפה');

/**
 * The caller owns the value and the button; Sending holds no state. The button and onSend should
 * lead to the same action, so that a click and Enter do the same.
 */
interface SendingProps {
  label: string;
  hint: string;
  value: string;
  max: number;
  /** What is typed can't be read over the streamer's shoulder, nor on a shared screen. */
  isSecret?: boolean;
  onChange: (value: string) => void;
  onSend: () => void;
  button: ReactNode;
}

/**
 * One line of text with a button, which Enter sends too. The default is a plain text field.
 */
function Sending({ label, hint, value, max, isSecret = false, onChange, onSend, button }: SendingProps) {
  // Two of these can stand in one panel, so each needs an id of its own to tie its label to its
  // input.
  const id = useId();
  // Enter is passed over while the key is held down, which would send again and again, and while
  // an input method is composing, where Enter only accepts the suggested text. The secret field is
  // a password field marked "new-password", so that browsers don't fill in a saved one.
  return (
    <Field label={label} hint={hint} htmlFor={id}>
      <div className="row">
        <input
          id={id}
          className="input grow"
          dir="auto"
          type={isSecret ? 'password' : 'text'}
          autoComplete={isSecret ? 'new-password' : 'off'}
          maxLength={max}
          value={value}
          onChange={event => onChange(event.currentTarget.value)}
          onKeyDown={event =>
            event.key === 'Enter' && !event.repeat && !event.nativeEvent.isComposing && onSend()
          }
        />
        {button}
      </div>
    </Field>
  );
}
