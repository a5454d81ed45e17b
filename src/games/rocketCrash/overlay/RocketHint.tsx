/*
 * Tells viewers which command to write in the chat, by the phase. While betting it shows two ways
 * to board, one plain and one with an automatic jump at 2x; otherwise it shows the command to
 * jump.
 */
import { translateRich } from '@/core/language/translator';
import { translate } from '@/core/model/text/translate';
import { ChatHint } from '@/overlay/party/ChatHint';
import { ChatKey } from '@/overlay/party/ChatKey';
import { exampleBet } from '@/overlay/party/exampleBet';
import { type RocketState, shownCommands } from '../rules';

/** What to write now, to get on the rocket or off it. */
export function RocketHint({ state }: { state: RocketState }) {
  const { phase, stakes, parachuteCoins, setup } = state;
  const { join, jump } = shownCommands(state);
  // Between two games nobody can board.
  if (phase === 'idle') return null;
  // The card leaves the hint out after the explosion, so the second branch stands for the flight.
  // An amount follows the command only when points are at stake.
  return (
    <ChatHint>
      {phase === 'betting'
        ? translateRich(
            'כתבו {0} כדי לעלות, או {1} עם קפיצה אוטומטית',
            <ChatKey>{stakes === 'points' ? `${join} ${exampleBet(setup)}` : join}</ChatKey>,
            <ChatKey>{join} 2x</ChatKey>,
          )
        : translateRich('כתבו {0} לפני הפיצוץ!', <ChatKey>{jump}</ChatKey>)}
      {parachuteCoins > 0 && translate('· מתנה = מצנח')}
    </ChatHint>
  );
}
