/*
 * Shows a card for each new follower for the chosen seconds, and otherwise nothing, or a sample in
 * the editor. The last follower of the stats goes into useArrivals, and its current entry decides
 * the card, the sound and when a card is mounted anew. Test viewers also come in through the feed,
 * since one who follows again leaves the last follower unchanged.
 */
import type { ChatUser } from '@/core/model/events/events';
import { emptyLiveStats } from '@/core/model/live/stats';
import { captionText, colorOr, stringOr } from '@/core/model/text/format';
import { shortenText } from '@/core/model/text/textDirection';
import { isTestViewer } from '@/core/model/viewers/testViewer';
import { readSettings } from '@/core/model/widgets/settingTable';
import { FitBox } from '@/overlay/fitting/FitBox';
import { sampleViewer } from '@/overlay/queues/sampleUser';
import { useArrivals } from '@/overlay/queues/useArrivals';
import { useNewEntries } from '@/overlay/queues/useNewEntries';
import { usePlaySound } from '@/overlay/queues/usePlaySound';
import type { WidgetViewProps } from '@/overlay/widgetContract';
import { FollowBar } from './FollowBar';
import { GyroFollowCard } from './GyroFollowCard';
import { followAlertSettings } from './settings';
import './followAlert.css';

export interface FollowCardProps {
  user: ChatUser;
  message: string;
  color: string;
  /** The picture stands on the other side. */
  reverse: boolean;
  /** It stands still, for editors. */
  sample: boolean;
}

/** With more letters all of the card would get smaller, the name too. */
const longestMessage = 100;

/** Thanks every new follower, one after another. */
export default function FollowAlertWidget({
  widget: { settings },
  stats,
  feed,
  preview,
  stopAt,
}: WidgetViewProps) {
  const { seconds, theme, reverse, volume } = readSettings(followAlertSettings, settings);
  // It is undefined until real stats have come, as against null for no follower, so that an
  // earlier follower is not taken for a new one.
  const follower = stats === emptyLiveStats ? undefined : stats.last.follow;
  const { current, repeat } = useArrivals(follower, 1000 * seconds, { cap: 5, stopAt });
  useNewEntries(feed, ({ kind, user }) => {
    if (kind === 'follow' && isTestViewer(user)) repeat();
  });
  // The serial and not the viewer tells one showing from the next.
  usePlaySound(stringOr(settings.sound, ''), volume, current?.serial, preview);

  const user = current?.item ?? (preview ? sampleViewer() : null);
  if (!user) return null;
  const card: FollowCardProps = {
    user,
    message: shortenText(captionText(settings.message, 'תודה על המעקב!'), longestMessage),
    color: colorOr(settings.color, '#ff3d2e'),
    reverse,
    sample: !current,
  };
  // A new key mounts a new card, even for the same viewer, so nothing is carried over from the one
  // before.
  return (
    <FitBox key={current?.serial ?? 0}>
      {theme === 'gyro' ? <GyroFollowCard {...card} /> : <FollowBar {...card} theme={theme} />}
    </FitBox>
  );
}
