/*
 * Draws what stands below the card: one line of news and, once at least two different viewers have
 * won, a list of their names. An unclaimed line comes before the latest winner, and the latest
 * winner before the hint on how to play.
 */
import { Fragment, type ReactNode } from 'react';
import { translateRich } from '@/core/language/translator';
import { translate } from '@/core/model/text/translate';
import { NameInSentence } from '@/overlay/text/NameInSentence';
import '@/overlay/text/FilledText.css';
import { ChatHint } from '@/overlay/party/ChatHint';
import { ChatKey } from '@/overlay/party/ChatKey';
import { withNames } from '@/overlay/party/NameList';
import { useFittedText } from '@/overlay/text/useFittedText';
import type { BingoState, ClosedBingoLine } from '../rules';

interface BingoFooterProps {
  state: BingoState;
  /**
   * Undefined until a line is closed; chosen by the board, which uses it for the confetti too.
   */
  newest: ClosedBingoLine | undefined;
  showHint: boolean;
}

/** What to do now, or who has won. */
export function BingoFooter({ state, newest, showHint }: BingoFooterProps) {
  // Whoever has won several lines is named once.
  const winners = new Map(state.lines.flatMap(({ winner }) => (winner ? [[winner.id, winner]] : [])));
  // The map is keyed by viewer id, and a repeated id keeps its first place, so the names stand in
  // the order of their first win.
  const names = withNames([...winners.values()]).map(({ name }) => name);
  return (
    <footer className="bg-foot">
      <BingoNews {...{ state, newest, showHint }} />
      {names.length > 1 && <Winners names={names} />}
    </footer>
  );
}

/**
 * From seven names on the list is flagged with data-many for the stylesheet. The index serves as
 * key because two viewers can share a name.
 */
function Winners({ names }: { names: readonly string[] }) {
  // Unlike the news, the list may take several lines.
  const place = useFittedText<HTMLDivElement>({ wraps: true });
  return (
    <div ref={place} className="mo-place bg-winners" data-many={names.length > 6 ? '' : undefined}>
      <p className="mo-sentence">
        {translateRich(
          'זכו: {0}',
          names.map((name, index) => (
            <Fragment key={index}>
              {index > 0 && ' '}
              {/* No line begins with a comma. */}
              <span className="mo-value">
                <NameInSentence name={name} />
                {index < names.length - 1 && ','}
              </span>
            </Fragment>
          )),
        )}
      </p>
    </div>
  );
}

/**
 * The order of the checks is the order of importance, and the first that holds decides.
 */
function BingoNews({ state: { status, lines, claim, command }, newest, showHint }: BingoFooterProps) {
  const key = <ChatKey>{command}</ChatKey>;
  // Comes first even with "auto", because a line that the streamer closed still waits for the
  // command. It also wins over a newer line that already has its winner.
  if (lines.some(({ winner }) => !winner))
    return <News>{translateRich('שורה! הראשון שכותב {0} זוכה', key)}</News>;
  // No line waits by now, so this fails only when none has been closed.
  if (newest?.winner)
    return <News>{translateRich('בינגו! {0}', <NameInSentence name={newest.winner.name} />)}</News>;
  // Between two games nobody can close a line.
  if (!showHint || status === 'idle') return null;
  // With "auto" there is no command to tell about, since closing the line is enough.
  return (
    <ChatHint>
      {claim === 'chat' ? translateRich('סגרו שורה וכתבו {0}', key) : translate('מי שסוגר שורה זוכה בה')}
    </ChatHint>
  );
}

/** In one line, however long the command or the name is. */
function News({ children }: { children: ReactNode }) {
  const place = useFittedText<HTMLDivElement>();
  return (
    <div ref={place} className="bg-news">
      <p className="mo-sentence">{children}</p>
    </div>
  );
}
