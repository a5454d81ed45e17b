import { formatNumber } from '@/core/model/text/format';
import { translate } from '@/core/model/text/translate';
import { translateRich } from '@/core/translator';
import { Face } from '@/overlay/art/Face';
import { ChatHint } from '@/overlay/party/ChatHint';
import { ChatKey } from '@/overlay/party/ChatKey';
import { NameList } from '@/overlay/party/NameList';
import { NameLine } from '@/overlay/text/NameLine';
import { isRoyaleActive, type RoyaleSetup, type RoyaleState, type RoyaleStorm } from '../rules';

interface RoyaleFooterProps {
  state: RoyaleState;
  showHint: boolean;
}

/** What has just happened, and what viewers can do. */
export function RoyaleFooter({ state, showHint }: RoyaleFooterProps) {
  if (!isRoyaleActive(state)) return null;
  const { phase, storm, last, join, shield, setup } = state;
  return (
    <footer className="br-foot">
      {phase === 'fighting' && storm && storm.count > 0 ? (
        <StormNews key={storm.at} storm={storm} />
      ) : (
        last && <RoyaleNews key={`${last.at} ${last.user.id}`} last={last} />
      )}
      {showHint && (
        <ChatHint>
          {phase === 'joining'
            ? translateRich('כתבו {0} כדי להיכנס', <ChatKey>{join}</ChatKey>)
            : offersOf(setup)}
          {shield && <>&nbsp;{translateRich('· {0} קונה מגן', <ChatKey>{shield}</ChatKey>)}</>}
        </ChatHint>
      )}
    </footer>
  );
}

/** Only what helps in this battle: nobody should send a gift for nothing. */
function offersOf({ shieldCoins, reviveCoins, maxRevives, likesPerLuck }: RoyaleSetup): string {
  const helps = [shieldCoins > 0, reviveCoins > 0 && maxRevives > 0, likesPerLuck > 0];
  return translate('מתנה = מגן · מתנה גדולה = חזרה לחיים · לייקים = מזל')
    .split(' · ')
    .filter((_, place) => helps[place])
    .join(' · ');
}

const mostNamed = 3;

const StormNews = ({ storm: { fallen, saved, count } }: { storm: RoyaleStorm }) => (
  <p className="br-news">
    <span>
      {translate('הסערה העיפה {0}', formatNumber(count))}: <NameList users={fallen.slice(0, mostNamed)} />
      {saved[0] && translateRich(' · מגן הציל את {0}', <NameLine name={saved[0].name} />)}
    </span>
  </p>
);

type Last = NonNullable<RoyaleState['last']>;

const RoyaleNews = ({ last: { kind, user } }: { last: Last }) => (
  <p className="br-news" data-kind={kind}>
    <Face user={user} size={13} />
    <span>{translateRich(newsOf(kind), <NameLine name={user.name} />)}</span>
  </p>
);

function newsOf(kind: Last['kind']): string {
  if (kind === 'join') return '{0} נכנס לזירה';
  if (kind === 'shield') return '{0} קיבל מגן';
  return kind === 'revive' ? '{0} חזר לחיים!' : '{0} קיבל מזל מהלייקים';
}
