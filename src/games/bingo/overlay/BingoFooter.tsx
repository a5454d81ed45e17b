import { translate } from '@/core/model/text/translate';
import { translateRich } from '@/core/translator';
import { ChatHint } from '@/overlay/party/ChatHint';
import { ChatKey } from '@/overlay/party/ChatKey';
import { NameLine } from '@/overlay/text/NameLine';
import type { BingoState, ClosedBingoLine } from '../rules';

interface BingoFooterProps {
  state: BingoState;
  newest: ClosedBingoLine | undefined;
  showHint: boolean;
}

/** What to do now, or who has won. */
export function BingoFooter({ state, newest, showHint }: BingoFooterProps) {
  const winners = state.lines.flatMap(({ winner }) => winner ?? []);
  return (
    <footer className="bg-foot">
      <BingoNews {...{ state, newest, showHint }} />
      {winners.length > 1 && (
        <p className="bg-winners">
          {translateRich(
            'זכו: {0}',
            <bdi>{winners.map(({ name }) => `\u2068${name}\u2069`).join(', ')}</bdi>,
          )}
        </p>
      )}
    </footer>
  );
}

function BingoNews({ state: { status, lines, claim, command }, newest, showHint }: BingoFooterProps) {
  const key = <ChatKey>{command}</ChatKey>;
  if (lines.some(({ winner }) => !winner))
    return <p className="bg-news">{translateRich('שורה! הראשון שכותב {0} זוכה', key)}</p>;
  if (newest?.winner)
    return <p className="bg-news">{translateRich('בינגו! {0}', <NameLine name={newest.winner.name} />)}</p>;
  // Between two games nobody can close a line.
  if (!showHint || status === 'idle') return null;
  return (
    <ChatHint>
      {claim === 'chat' ? translateRich('סגרו שורה וכתבו {0}', key) : translate('מי שסוגר שורה זוכה בה')}
    </ChatHint>
  );
}
