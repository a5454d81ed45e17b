/*
 * Draws the bottom line of the card: one piece of news and the running count. The news is chosen
 * by the first case that applies, from the winner down to the invitation to join, so the order of
 * the checks is what ranks them. Sentences with a name go through a line that shrinks to fit.
 */
import type { ReactNode } from 'react';
import { translateRich } from '@/core/language/translator';
import type { ChatUser } from '@/core/model/events/events';
import { formatNumber } from '@/core/model/text/numbers';
import { shortenText } from '@/core/model/text/textDirection';
import { translate } from '@/core/model/text/translate';
import { Face } from '@/overlay/art/Face';
import { ChatHint } from '@/overlay/party/ChatHint';
import { ChatKey } from '@/overlay/party/ChatKey';
import { ArrowIcon } from '@/overlay/party/icons/ArrowIcon';
import { CrownIcon } from '@/overlay/party/icons/CrownIcon';
import { NameInSentence } from '@/overlay/text/NameInSentence';
import { useFittedText } from '@/overlay/text/useFittedText';
import { type GuessState, isOver } from '../rules';

interface GuessFooterProps {
  state: GuessState;
  showHint: boolean;
}

export const GuessFooter = ({ state, showHint }: GuessFooterProps) => (
  <footer className="gn-foot">
    <GuessNews state={state} showHint={showHint} />
    <span className="gn-count">
      {state.mode === 'gift'
        ? translate('{0} מתנות', formatNumber(state.guesses))
        : translate('{0} ניחושים', formatNumber(state.guesses))}
    </span>
  </footer>
);

/** The winner, the leader, the newest guess, or how to join in. */
function GuessNews({ state, showHint }: GuessFooterProps) {
  const { status, mode, winner, target, leaders, last, hints, giftTarget, win, low, high } = state;
  // This must come before the check for the end, since a won round is over as well. A gift leader
  // who stopped at 6 of 10 is only called the winner, while a chat winner's value equals the
  // target and gets the sentence about finding the number.
  if (winner)
    return (
      <div className="gn-news gn-won">
        <CrownIcon size={13} />
        <Face user={winner.user} size={16} />
        <Line>
          {/* When the time is up, whoever leads with gifts wins also without having reached the count. */}
          {winner.value < target
            ? translateRich('הזוכה: {0}', <ShortName of={winner.user} />)
            : translateRich('{0} מצא את המספר!', <ShortName of={winner.user} />)}
        </Line>
      </div>
    );
  // Over without a winner. The target can be read here because the engine reveals it once the
  // round is no longer running.
  if (isOver(state))
    return <p className="gn-news">{translateRich('המספר היה {0}', <b>{formatNumber(target)}</b>)}</p>;

  // The first in the ranking who is not out and has sent something. The demo, for one, lists its
  // givers with 0 at the start, and nobody should be called leader for that.
  const leader = mode === 'gift' ? leaders.find(({ bust, count }) => !bust && count > 0) : undefined;
  if (leader)
    return (
      <div className="gn-news">
        <Face user={leader.user} size={14} />
        <Line>
          {translateRich(
            '{0} מוביל עם {1}',
            <ShortName of={leader.user} />,
            <b>{formatNumber(leader.count)}</b>,
          )}
        </Line>
      </div>
    );
  // The key joins time and viewer, so each new guess gets a fresh element and any entry animation
  // starts over. With hints off, the number appears without a direction.
  if (last && mode === 'chat')
    return (
      <p key={last.at + last.user.id} className="gn-news gn-guess">
        <Face user={last.user} size={14} />
        <b>{formatNumber(last.value)}</b>
        {hints && last.hint !== 'hit' && (
          <span>
            <ArrowIcon size={9} up={last.hint === 'higher'} />{' '}
            {last.hint === 'higher' ? translate('גבוה יותר') : translate('נמוך יותר')}
          </span>
        )}
      </p>
    );
  // Between two rounds nobody can guess.
  if (!showHint || status === 'idle') return null;
  // The example is the middle of what is left: 26 to 36 suggests 31. It gives away nothing, since
  // the card already shows both bounds of the range.
  return (
    <ChatHint>
      {mode === 'gift'
        ? win === 'exact'
          ? translate('שלחו {0} בדיוק', formatNumber(giftTarget))
          : translate('יעד: {0} מתנות', formatNumber(giftTarget))
        : translateRich('כתבו מספר בצ׳אט, למשל {0}', <ChatKey>{Math.round((low + high) / 2)}</ChatKey>)}
    </ChatHint>
  );
}

/** All of a very long one would make the winner the smallest text on the card. */
const ShortName = ({ of }: { of: ChatUser }) => <NameInSentence name={shortenText(of.name, 20)} />;

/** A sentence about somebody, whose letters get smaller before the name is cut. */
function Line({ children }: { children: ReactNode }) {
  // The ref sits on the outer box and the sentence in the inner span. With dir="auto" the browser
  // takes the direction from the text itself, which may mix a Hebrew sentence with a Latin name.
  const place = useFittedText<HTMLDivElement>();
  return (
    <div ref={place} className="mo-place gn-line">
      <span className="mo-sentence" dir="auto">
        {children}
      </span>
    </div>
  );
}
