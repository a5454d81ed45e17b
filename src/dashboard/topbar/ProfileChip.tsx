/*
 * Draws the link to the account page with the streamer's picture, name and one line of status. The
 * chosen username is compared with the streamer last reported in the stats, and only a match, or
 * no chosen name at all, lets the reported details through. Everything shown below is then derived
 * from that result, with fallbacks.
 */
import { hostImageUrl } from '@/core/host/api';
import { Avatar } from '@/core/kit/drawings/Avatar';
import { type LiveClient, useLive } from '@/core/live/liveClient';
import { compactNumber } from '@/core/model/text/numbers';
import { translate } from '@/core/model/text/translate';
import { normalizeUsername } from '@/core/model/viewers/username';

/** Whose stream this is, and whether it is live; leads to the account page. */
export function ProfileChip({ client }: { client: LiveClient }) {
  // Once there is data its name counts even when empty; the connection's name serves only until
  // then.
  const username = useLive(client, ({ data, conn }) =>
    normalizeUsername(data ? data.settings.tiktokUsername : conn.username),
  );
  const known = useLive(client, state => state.stats.streamer);
  // A status of connected may be left over from before the server was lost, so it counts only
  // while online.
  const live = useLive(client, ({ online, conn }) => online && conn.status === 'connected');
  // What the room told of the streamer before may be about another account than the one chosen since.
  const streamer = known && (!username || normalizeUsername(known.handle) === username) ? known : null;

  // Falls from the reported name to the username with an @, and then to the fixed word.
  const name = streamer?.name || (username ? `@${username}` : 'TAVRO');
  const picture = streamer?.avatar && hostImageUrl(streamer.avatar);
  // Being live wins over the follower count, which needs a streamer that passed the check above.
  const line = live
    ? translate('בשידור עכשיו')
    : streamer
      ? translate('{0} עוקבים', compactNumber(streamer.followers))
      : translate('בוא נעלה לייב');
  return (
    <a
      className="topbar-profile"
      href="#/account"
      data-live={live || undefined}
      aria-label={translate('החשבון: {0}', `${name}, ${line}`)}
    >
      <Avatar
        key={picture}
        src={picture || undefined}
        name={streamer?.name || username || 'TAVRO'}
        size={36}
      />
      <span className="topbar-profile-text">
        <bdi className="topbar-profile-name cut">{name}</bdi>{' '}
        <span className="topbar-profile-line cut">{line}</span>
      </span>
    </a>
  );
}
