/*
 * Draws the lines below a word game, chosen by the status that `wordRoundStatus` gives for the
 * round. Before a round it says that one is coming, during it how to play, and after it the time
 * until the next. The list of best players depends on its setting alone and can stand under any of
 * these. Words follow the round's language through `byLang`.
 */
import type { WordLang } from '@/core/model/games/words/letters';
import type { WordGameState, WordScore } from '@/core/model/games/words/wordStates';
import { wordRoundStatus } from '@/core/model/games/words/wordStates';
import type { WidgetSettings } from '@/core/model/widgets/widget';
import { useTicker } from '@/core/time/useTicker';
import { Face } from '@/overlay/art/Face';
import { NameLine } from '@/overlay/text/NameLine';
import { clockText } from '@/overlay/time/clockText';
import { byLang } from './byLang';
import { boolSetting } from './wordFrame';

interface WordFooterProps {
  round: Pick<WordGameState, 'phase' | 'lang' | 'command' | 'advanceAt' | 'board'>;
  settings: WidgetSettings;
  /** What viewers may write now. */
  how: string;
  /** What is said before a round. */
  soon?: string;
}

/** Below a game: what to write, when it goes on, and who leads in this stream. */
export function WordFooter({ round, settings, how, soon }: WordFooterProps) {
  const { lang, command, advanceAt, board } = round;
  const status = wordRoundStatus(round);
  // The explanation is on unless switched off, and the board is off unless switched on. `WordCard`
  // repeats the conditions for the board and the countdown in its `data-best` and `data-next`, so
  // a change here is needed there too.
  return (
    <>
      {status === 'idle' && (
        <p className="wd-line">{soon ?? byLang(lang, 'המשחק יתחיל עוד רגע', 'The round starts soon')}</p>
      )}
      {status === 'live' && boolSetting(settings, 'showHow', true) && (
        <HowToPlay lang={lang} command={command} text={how} />
      )}
      {status === 'over' && <NextRoundIn advanceAt={advanceAt} lang={lang} />}
      {boolSetting(settings, 'showBoard', false) && <TopPlayers board={board} lang={lang} />}
    </>
  );
}

/**
 * An empty command leaves just the text. The pattern matches a command without letters or digits
 * in any script: "!" gets a narrow space that doesn't break, "!guess" an ordinary one.
 */
export const HowToPlay = ({ lang, command, text }: { lang: WordLang; command: string; text: string }) => (
  <p className="wd-line">
    {command && (
      <>
        {byLang(lang, 'כתבו', 'Type')} <kbd dir="ltr">{command}</kbd>
        {/* A sign alone is written at the beginning of the word, as in "!apple". */}
        {/^[^\p{L}\p{N}]+$/u.test(command) ? '\u202f' : ' '}
      </>
    )}
    {text}
  </p>
);

export function NextRoundIn({ advanceAt, lang }: { advanceAt: number; lang: WordLang }) {
  // The ticker is called before the early return, as a hook must be, and is switched off when no
  // next round is set. An `advanceAt` of 0 means just that; once the moment has passed, the line
  // goes away.
  const left = advanceAt - useTicker(advanceAt > 0, advanceAt);
  if (advanceAt === 0 || left <= 0) return null;
  return (
    <p className="wd-line">
      {byLang(lang, 'סיבוב חדש בעוד', 'Next round in')} <bdi className="wd-num">{clockText(left)}</bdi>
    </p>
  );
}

/**
 * Takes the first three as they come without sorting, so the board must arrive with the best
 * first, and with each user once because the id is the key. An empty board draws nothing, not even
 * the list.
 */
export const TopPlayers = ({ board, lang }: { board: readonly WordScore[]; lang: WordLang }) =>
  board.length > 0 && (
    <ol className="wd-top" aria-label={byLang(lang, 'השחקנים המובילים', 'Top players')}>
      {board.slice(0, 3).map(({ user, score }, place) => (
        <li key={user.id} data-rank={place + 1}>
          <b>{place + 1}</b>
          <Face user={user} size={16} glow={false} colorByName />
          <NameLine className="wd-name" name={user.name} />
          <span className="wd-num">{score}</span>
        </li>
      ))}
    </ol>
  );
