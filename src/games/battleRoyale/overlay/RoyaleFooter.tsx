/*
 * Draws the strip under the arena while gates are open or storms run, and nothing in other phases.
 * One piece of news is chosen from the state: the storm's toll, else the latest comeback, else the
 * last event. Below it an optional hint tells viewers which command or gift is of use now. News
 * texts are templates whose `{0}` is filled with a styled name, so the wording stays translatable
 * as a whole.
 */
import { translateRich } from '@/core/language/translator';
import { formatNumber } from '@/core/model/text/numbers';
import { translate } from '@/core/model/text/translate';
import { Face } from '@/overlay/art/Face';
import { ChatHint } from '@/overlay/party/ChatHint';
import { ChatKey } from '@/overlay/party/ChatKey';
import { Dotted } from '@/overlay/party/Dotted';
import { NameList, withNames } from '@/overlay/party/NameList';
import { NameLine } from '@/overlay/text/NameLine';
import {
  isRoyaleActive,
  type RoyaleEvent,
  type RoyaleSetup,
  type RoyaleState,
  type RoyaleStorm,
  shownCommands,
} from '../rules';

interface RoyaleFooterProps {
  state: RoyaleState;
  showHint: boolean;
}

/** What has just happened, and what viewers can do. */
export function RoyaleFooter({ state, showHint }: RoyaleFooterProps) {
  if (!isRoyaleActive(state)) return null;
  const { phase, storm, last, comeback, setup, total } = state;
  // Zero means no limit. With a limit of 50 and 50 entered, the hint stops asking viewers to join
  // and lists the gifts instead.
  const isFull = setup.maxPlayers > 0 && total >= setup.maxPlayers;
  const { join, shield } = shownCommands(state);
  // A comeback outranks later events and also hides the storm's news, until the next storm sets it
  // back to null.
  const news = comeback ?? last;
  // A storm whose hits all met shields has a count of 0, so the ordinary news shows in its place.
  // The keys carry the time of the news, which mounts a fresh element for each new item, even when
  // the same viewer is named twice.
  return (
    <footer className="br-foot">
      {phase === 'fighting' && storm && storm.count > 0 && !comeback ? (
        <StormNews key={storm.at} storm={storm} />
      ) : (
        news && <RoyaleNews key={`${news.at} ${news.user.id}`} news={news} />
      )}
      {showHint && (
        <ChatHint>
          {phase === 'joining' && !isFull
            ? translateRich('כתבו {0} כדי להיכנס', <ChatKey>{join}</ChatKey>)
            : offersOf(setup)}
          {shield && translateRich('· {0} קונה מגן', <ChatKey>{shield}</ChatKey>)}
        </ChatHint>
      )}
    </footer>
  );
}

/** Only what helps in this battle: nobody should send a gift for nothing. */
function offersOf({ shieldCoins, reviveCoins, maxRevives, likesPerLuck }: RoyaleSetup): string {
  // The order has to match the three parts of the text below, in translations too, since they are
  // kept by position. With shieldCoins 1, maxRevives 0 and likesPerLuck 100 this is true, false,
  // true, and the middle part drops out.
  const helps = [shieldCoins > 0, reviveCoins > 0 && maxRevives > 0, likesPerLuck > 0];
  return translate('מתנה = מגן · מתנה גדולה = חזרה לחיים · לייקים = מזל')
    .split(' · ')
    .filter((_, place) => helps[place])
    .join(' · ');
}

const mostNamed = 3;

function StormNews({ storm: { fallen, saved, count } }: { storm: RoyaleStorm }) {
  // At most three names are listed, while the number in the text counts all who fell. One rescued
  // viewer is named at most.
  const taken = withNames(fallen).slice(0, mostNamed);
  const [rescued] = withNames(saved);
  return (
    <p className="br-news">
      <span>
        {translate('הסערה העיפה {0}', formatNumber(count))}
        {taken.length > 0 && (
          <>
            : <NameList users={taken} />
          </>
        )}
        {rescued && <Dotted>{translateRich(' · מגן הציל את {0}', <NameLine name={rescued.name} />)}</Dotted>}
      </span>
    </p>
  );
}

const RoyaleNews = ({ news: { kind, user } }: { news: RoyaleEvent }) => (
  <p className="br-news" data-kind={kind}>
    <Face user={user} size={13} />
    <span>{translateRich(newsOf(kind), <NameLine name={user.name} />)}</span>
  </p>
);

/**
 * Whatever is not one of the first three kinds gets the luck text, so a new kind needs its own
 * case here.
 */
function newsOf(kind: RoyaleEvent['kind']): string {
  if (kind === 'join') return '{0} נכנס לזירה';
  if (kind === 'shield') return '{0} קיבל מגן';
  return kind === 'revive' ? '{0} חזר לחיים!' : '{0} קיבל מזל מהלייקים';
}
