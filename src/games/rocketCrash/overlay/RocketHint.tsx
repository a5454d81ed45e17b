import { translate } from '@/core/model/text/translate';
import { translateRich } from '@/core/translator';
import { ChatHint } from '@/overlay/party/ChatHint';
import { ChatKey } from '@/overlay/party/ChatKey';
import type { RocketState } from '../rules';

/** What to write now, to get on the rocket or off it. */
export function RocketHint({ state: { phase, join, jump, stakes, parachuteCoins } }: { state: RocketState }) {
  // Between two games nobody can board.
  if (phase === 'idle') return null;
  return (
    <ChatHint>
      {phase === 'betting'
        ? translateRich(
            'כתבו {0} כדי לעלות, או {1} עם קפיצה אוטומטית',
            <ChatKey>{stakes === 'points' ? `${join} 100` : join}</ChatKey>,
            <ChatKey>{join} 2x</ChatKey>,
          )
        : translateRich('כתבו {0} לפני הפיצוץ!', <ChatKey>{jump}</ChatKey>)}
      {parachuteCoins > 0 && <>&nbsp;{translate('· מתנה = מצנח')}</>}
    </ChatHint>
  );
}
