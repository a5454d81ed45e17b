/*
 * Chooses the line below the options from the state and the mode of the round. While it is open,
 * viewers see how to take part and what has come in; afterwards they see an outcome. PollFooter
 * makes that choice and reduces the options to plain values for VoteHint, which can then skip
 * renders, while Payout handles the end of a prediction.
 */
import { memo, type ReactNode } from 'react';
import { formatCompact, formatNumber } from '@/core/model/text/numbers';
import { translate } from '@/core/model/text/translate';
import { Face } from '@/overlay/art/Face';
import { ChatHint } from '@/overlay/party/ChatHint';
import { ChatKey } from '@/overlay/party/ChatKey';
import { exampleBet } from '@/overlay/party/exampleBet';
import { useFittedText } from '@/overlay/text/useFittedText';
import type { PollView } from './pollView';

/** How to take part, or what became of it. */
export function PollFooter({ view }: { view: PollView }) {
  const { s, open, resolved, predict, look } = view;
  const { status, pot, voters, currency, topWinners, options, giftVotes } = s;
  // It brings its own space, so the keyword 1 and a bet of 100 make "1 100". In a poll it is empty
  // and the keyword stands alone.
  const bet = predict ? ` ${exampleBet(s)}` : '';
  // Comes first because the last return would show a resolved prediction as a mere pot, without
  // its winners.
  if (resolved && predict) return <Payout {...{ topWinners, pot, currency }} />;
  if (status === 'cancelled')
    return <Outcome>{predict ? translate('כל ההימורים הוחזרו') : translate('הסקר בוטל')}</Outcome>;
  const votersText = translate('{0} הצביעו', formatNumber(voters));
  if (open)
    return (
      <footer className="pl-foot">
        {look.showHint && (
          <VoteHint
            votes={options.map(({ keyword }) => keyword + bet).join('\n')}
            predict={predict}
            gifts={giftVotes && options.some(({ gift }) => gift)}
          />
        )}
        <span className="pl-count">{predict ? translate('בקופה {0}', formatCompact(pot)) : votersText}</span>
      </footer>
    );
  // Left for here are a locked round and a resolved poll: a prediction shows its pot, a poll its
  // number of voters.
  return <Outcome>{predict ? translate('בקופה: {0} {1}', formatNumber(pot), currency) : votersText}</Outcome>;
}

/** Smaller where it is long: a higher footer would push the options together. */
function Outcome({ children }: { children: ReactNode }) {
  const place = useFittedText<HTMLDivElement>({ wraps: true });
  return (
    <footer className="pl-foot">
      <div ref={place} className="mo-place pl-outcome">
        <p className="mo-sentence">{children}</p>
      </div>
    </footer>
  );
}

const mostFaces = 3;

function Payout({ topWinners, pot, currency }: Pick<PollView['s'], 'topWinners' | 'pot' | 'currency'>) {
  // resolve leaves this list empty when nobody bet on the result, and in that case it refunds all
  // bets.
  if (topWinners.length === 0)
    return <Outcome>{translate('אף אחד לא הימר על התוצאה, הנקודות הוחזרו')}</Outcome>;
  // The list holds the top winners alone, so their sum can be less than what was shared. The
  // larger figure counts: a pot of 500 with 300 listed shows 500.
  const shared = Math.max(
    pot,
    topWinners.reduce((sum, { won }) => sum + won, 0),
  );
  return (
    <Outcome>
      <span className="pl-faces">
        {topWinners.slice(0, mostFaces).map(({ user }) => (
          <Face key={user.id} user={user} size={14} />
        ))}
      </span>
      {translate('{0} {1} חולקו בין הזוכים', formatNumber(shared), currency)}
    </Outcome>
  );
}

/**
 * All of these are plain values, which memo compares by content. A list of keywords would be a new
 * one at each render and would draw the hint again with each vote.
 */
interface VoteHintProps {
  /** What can be written, one a line. */
  votes: string;
  predict: boolean;
  gifts: boolean;
}

/** It stays as it is while votes come in. */
const VoteHint = memo(function VoteHint({ votes, predict, gifts }: VoteHintProps) {
  const place = useFittedText<HTMLDivElement>({ wraps: true });
  return (
    // Six long words have no room in it, and each option shows its own as well.
    <div ref={place} className="mo-place pl-hint" data-meant="small">
      <ChatHint>
        {predict ? translate('כתבו בצ׳אט') : translate('הצביעו בצ׳אט')}{' '}
        {votes.split('\n').map(vote => (
          <span key={vote}>
            <ChatKey>{vote}</ChatKey>{' '}
          </span>
        ))}
        {gifts && translate('או במתנה')}
      </ChatHint>
    </div>
  );
});
