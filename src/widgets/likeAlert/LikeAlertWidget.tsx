/*
 * Shows a card for the latest person who sent likes and takes it away again after the set time.
 * The liker comes from the live stats and passes through useArrivals, which decides who is
 * current; that user, with the settings, is handed to LikeCard to draw. A separate subscription to
 * the likes context lets a test viewer bring the alert up again. In preview a sample viewer stands
 * in when nobody is current.
 */
import { type CSSProperties, use, useEffect } from 'react';
import type { ChatUser } from '@/core/model/events/events';
import { emptyLiveStats } from '@/core/model/live/stats';
import { captionText, colorOr, unitSize } from '@/core/model/text/format';
import { shortenText } from '@/core/model/text/textDirection';
import { isTestViewer } from '@/core/model/viewers/testViewer';
import { readSettings } from '@/core/model/widgets/settingTable';
import { colorVars } from '@/overlay/art/colorVars';
import { Face } from '@/overlay/art/Face';
import { FitBox } from '@/overlay/fitting/FitBox';
import { sampleViewer } from '@/overlay/queues/sampleUser';
import { useArrivals } from '@/overlay/queues/useArrivals';
import { likesContext } from '@/overlay/stage/likes';
import { NameLine } from '@/overlay/text/NameLine';
import { withPrefixes } from '@/overlay/text/textParts';
import type { WidgetViewProps } from '@/overlay/widgetContract';
import { likeAlertSettings } from './settings';
import './likeAlert.css';

/** With more letters all of the card would get smaller, the name too. */
const longestMessage = 60;

/** Shows who sends likes, in a cloud of hearts or butterflies. */
export default function LikeAlertWidget({ widget: { settings }, stats, preview, stopAt }: WidgetViewProps) {
  const { seconds, theme } = readSettings(likeAlertSettings, settings);
  // Compared by identity: only the shared empty object counts as having no stats yet, not another
  // object that happens to look empty.
  const liker = stats === emptyLiveStats ? undefined : stats.last.like;
  // The setting is in seconds and the hook gets milliseconds, so 3 becomes 3000.
  const { current, repeat } = useArrivals(liker, 1000 * seconds, { cap: 2, stopAt });
  const likes = use(likesContext);
  // A batch of bursts calls repeat at most once, however many test viewers it holds. What
  // subscribe returns is handed to React as the effect's cleanup, so the old subscription ends
  // before a new one starts.
  useEffect(() => likes.subscribe(bursts => void (bursts.some(isTestViewer) && repeat())), [likes, repeat]);

  const user = current?.item ?? (preview ? sampleViewer() : null);
  // This early return has to stay below all the hooks, as React needs them to run in the same
  // order on every render.
  if (!user) return null;
  // The serial as key mounts a new card for each arrival, so its animations start from the
  // beginning even if the same person comes twice. The sample viewer has no serial and uses 0.
  return (
    <FitBox key={current?.serial ?? 0}>
      <LikeCard
        user={user}
        message={shortenText(captionText(settings.message, 'שלח/ה לייקים ❤️'), longestMessage)}
        glyph={theme === 'butterfly' ? '🦋' : '❤'}
        color={colorOr(settings.color, '#ff3d6e')}
      />
    </FitBox>
  );
}

interface LikeCardProps {
  user: ChatUser;
  message: string;
  glyph: string;
  color: string;
}

/**
 * Name and message are each left out when empty. Six glyphs float around the card: they start at
 * 10%, 25% and so on up to 85%, take the sizes 10, 13 and 16 in turn, and set off 120 ms apart,
 * the last after 600 ms.
 */
const LikeCard = ({ user, message, glyph, color }: LikeCardProps) => (
  <div className="li-card" style={colorVars(color) as CSSProperties}>
    <div className="li-body" data-panel="own" data-glow-part="card">
      <Face user={user} size={30} ring={color} />
      <div className="li-words">
        {user.name && <NameLine name={user.name} className="li-name" />}
        {message && (
          <span className="li-message" dir="auto">
            {withPrefixes(message)}
          </span>
        )}
      </div>
    </div>
    {Array.from({ length: 6 }, (_, index) => (
      <i
        key={index}
        className="li-float"
        aria-hidden="true"
        style={{
          insetInlineStart: `${10 + 15 * index}%`,
          fontSize: unitSize(10 + (index % 3) * 3),
          animationDelay: `${120 * index}ms`,
        }}
      >
        {glyph}
      </i>
    ))}
  </div>
);
