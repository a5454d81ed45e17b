import { translateRich } from '@/core/language/translator';
import { shownCommand } from '@/core/model/chat/shownCommand';
import { translate } from '@/core/model/text/translate';
import { ChatHint } from '@/overlay/party/ChatHint';
import { ChatKey } from '@/overlay/party/ChatKey';
import { exampleBet } from '@/overlay/party/exampleBet';
import { type RocketState, rocketDefaults } from '../rules';

/** What to write now, to get on the rocket or off it. */
export function RocketHint({ state }: { state: RocketState }) {
  const { phase, stakes, parachuteCoins, setup } = state;
  const join = shownCommand(state.join, rocketDefaults.join, '!fly');
  const jump = shownCommand(state.jump, rocketDefaults.jump, '!jump');
  // Between two games nobody can board.
  if (phase === 'idle') return null;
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
