/*
 * Draws one event as a row: who did it, what it was, what it set off, when, and a button to show
 * it on the stream again. The item's type drives the differences: viewer counts get no row, gifts
 * get a picture and their worth in coins, and isReplayable decides on the button. The picture and
 * the button keep their own state, so a failed image or a running request redraws just that part.
 */
import { memo, useState } from 'react';
import { api } from '@/core/host/api';
import { IconButton } from '@/core/kit/controls/IconButton';
import { Avatar } from '@/core/kit/drawings/Avatar';
import { EventIcon } from '@/core/kit/drawings/EventIcon';
import { Icon } from '@/core/kit/drawings/Icon';
import { toast } from '@/core/kit/windows/toast';
import type { FeedItem, LiveEvent } from '@/core/model/events/events';
import { eventKindInfo, eventText } from '@/core/model/events/eventText';
import { isolateFactor } from '@/core/model/text/isolateLtr';
import { formatHe } from '@/core/model/text/numbers';
import { firstStrongDirection } from '@/core/model/text/textDirection';
import { timeOfDay } from '@/core/model/text/timeText';
import { translate } from '@/core/model/text/translate';
import { FiredBadges } from './FiredBadges';
import { isReplayable } from './feedFilters';

/** So long an event counts as having just come in. Chat and entrances come too often to be marked. */
const freshMs = 1500;

/** One event of the feed. It is drawn again only when its item is another record. */
export const LiveFeedRow = memo(({ item }: { item: FeedItem }) => {
  // Worked out once, when the row is first put up, so later drawings don't change the mark. A row
  // that returns after a change of filter is measured anew, and an event older than 1500 ms then
  // stays unmarked.
  const [fresh] = useState(() => isReplayable(item) && Date.now() - item.at < freshMs);
  const { id, at, event, fired } = item;
  // This return has to stay below the hook, or the number of hooks could differ between drawings.
  // It also narrows the type, so that event.user can be read.
  if (event.type === 'viewers') return null;
  const { user } = event;

  // The user's id is left out when it is empty or the same as the name. A false fresh becomes
  // undefined, which removes the attribute instead of writing data-fresh="false".
  return (
    <li className="home-row" data-type={event.type} data-fresh={fresh || undefined}>
      <EventIcon type={event.type} />
      <Avatar src={user.avatar} name={user.name} size={32} />
      <div className="home-row-text">
        <div className="home-row-who sr-place">
          <bdi className="cut" dir={firstStrongDirection(user.name)}>
            <strong>{user.name}</strong>
          </bdi>
          {user.id && user.id !== user.name && <span className="dim small cut ltr">@{user.id}</span>}
          <span className="sr-only">{eventKindInfo()[event.type].label}</span>
        </div>
        <div className="home-row-what">
          <EventLine event={event} />
          <FiredBadges fired={fired} />
        </div>
      </div>
      <time className="home-row-time ltr" dateTime={new Date(at).toISOString()}>
        {timeOfDay(at)}
      </time>
      {isReplayable(item) ? <ReplayButton id={id} /> : <span className="home-row-no-replay" />}
    </li>
  );
});

function EventLine({ event }: { event: LiveEvent }) {
  // Checks of this constant also narrow event to a gift for TypeScript, which is what allows its
  // image, coins and count below. Coins are per piece: 5 coins sent 300 times show as 1,500.
  const isGift = event.type === 'gift';
  return (
    <>
      {isGift && event.image && <GiftPicture src={event.image} />}
      <span className="home-row-line" dir={event.type === 'chat' ? 'auto' : undefined}>
        {isGift ? isolateFactor(eventText(event)) : eventText(event)}
      </span>
      {isGift && (
        <span className="badge badge-gold">
          <Icon name="coin" size={12} />
          <span className="ltr">{formatHe(event.coins * event.count)}</span>
        </span>
      )}
    </>
  );
}

/** Leaves no gap when the picture can't be fetched. */
function GiftPicture({ src }: { src: string }) {
  const [failed, setFailed] = useState(false);
  if (failed) return null;
  return (
    <img
      src={src}
      alt=""
      width={18}
      height={18}
      referrerPolicy="no-referrer"
      onError={() => setFailed(true)}
    />
  );
}

function ReplayButton({ id }: { id: number }) {
  const [busy, setBusy] = useState(false);
  // The button is disabled from the click until the answer, so one row doesn't send two requests
  // at once.
  const replay = async () => {
    setBusy(true);
    // The default text steps in when the answer carries no message of its own, as with a bare ok:
    // false.
    const { ok, message = translate('האירוע כבר לא זמין להצגה חוזרת') } = await api.replay(id);
    setBusy(false);
    if (ok) toast(translate('מוצג שוב בשידור'));
    else toast.error(message);
  };
  return (
    <IconButton
      icon="replay"
      size="sm"
      label={translate('הצג שוב בשידור')}
      disabled={busy}
      onClick={replay}
    />
  );
}
