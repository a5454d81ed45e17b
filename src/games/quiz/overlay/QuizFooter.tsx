/*
 * Draws the foot of the question panel, which changes with the phase. While the question is open
 * it shows how to answer and how many have; a locked question gets a fixed banner, and a reveal
 * lists the viewers who were right. Nothing is kept between renders: it all comes from the state.
 */
import { translateRich } from '@/core/language/translator';
import { formatNumber } from '@/core/model/text/numbers';
import { isolateText } from '@/core/model/text/textDirection';
import { translate } from '@/core/model/text/translate';
import { withCommas } from '@/core/model/text/withCommas';
import { Face } from '@/overlay/art/Face';
import { ChatHint } from '@/overlay/party/ChatHint';
import { ChatKey } from '@/overlay/party/ChatKey';
import { withNames } from '@/overlay/party/NameList';
import { NameLine } from '@/overlay/text/NameLine';
import { answerLetters, countRight, type QuizState } from '../rules';

interface QuizFooterProps {
  state: QuizState;
  showHint: boolean;
}

/** What to write, what everybody waits for, or who was right. */
export function QuizFooter({ state, showHint }: QuizFooterProps) {
  const { phase, answers, voters } = state;
  // From here on the hint and the number of voters are gone.
  if (phase === 'locked')
    return (
      <footer className="qz-foot">
        <b className="qz-banner">{translate('הזמן נגמר! מה התשובה?')}</b>
      </footer>
    );
  if (phase === 'reveal')
    return (
      <footer className="qz-foot">
        <WhoWasRight state={state} />
      </footer>
    );
  // The hint has as many keys as the question has answers: two answers give A and B. The number of
  // voters stays when the hint is turned off.
  return (
    <footer className="qz-foot">
      {showHint && (
        <ChatHint>
          {translate('ענו בצ׳אט')}{' '}
          {answerLetters.slice(0, answers.length).map(letter => (
            <ChatKey key={letter}>{letter}</ChatKey>
          ))}
        </ChatHint>
      )}
      <span className="qz-voters">{translate('{0} ענו', formatNumber(voters))}</span>
    </footer>
  );
}

/**
 * Limits the faces, and decides how names are written: with 5 right the names are listed, with 6
 * it is the first name and "5 more".
 */
const mostNamed = 5;

function WhoWasRight({ state }: { state: QuizState }) {
  const { right } = state;
  // Can be higher than right.length, since the list may hold only the first of them.
  const count = countRight(state);
  if (right.length === 0) return <p className="qz-right">{translate('אף אחד לא צדק הפעם')}</p>;
  const named = withNames(right);
  // Undefined when withNames leaves nobody; then the faces stand without a line of text.
  const [first] = named;
  // Each name is isolated before the commas go in, so that names in different scripts don't change
  // the order of their neighbours.
  const names = withCommas(named.map(({ name }) => isolateText(name)));
  return (
    <>
      <span className="qz-faces">
        {right.slice(0, mostNamed).map(user => (
          <Face key={user.id} user={user} size={14} />
        ))}
      </span>
      {first && (
        <p className="qz-right" dir="auto">
          {count > mostNamed
            ? translateRich('צדקו {0} ועוד {1}', <NameLine name={first.name} />, formatNumber(count - 1))
            : translateRich('צדקו: {0}', <NameLine name={names} />)}
        </p>
      )}
    </>
  );
}
