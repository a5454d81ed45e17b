/*
 * Shows a checklist of setup steps until the streamer closes it. What counts as done comes from
 * the live state, the feed and the copied flag, and sticky flags keep a step ticked after its
 * condition has passed. The buttons only call back to the page, which does the work; the tick
 * follows when the new state arrives through the props. Closing is remembered in a flag, so the
 * list stays away on later visits.
 */
import { type ReactNode, useState } from 'react';
import { readFlag, writeFlag } from '@/core/browser/localFlag';
import { Card } from '@/core/kit/Card';
import { Button } from '@/core/kit/controls/Button';
import { IconButton } from '@/core/kit/controls/IconButton';
import { Icon } from '@/core/kit/drawings/Icon';
import { Mascot } from '@/core/kit/drawings/Mascot';
import { keepPrefixes } from '@/core/kit/keepPrefixes';
import type { FeedItem } from '@/core/model/events/events';
import type { LiveState } from '@/core/model/live/live';
import { translate } from '@/core/model/text/translate';
import { useStickyFlag } from './useStickyFlag';
import './steps.css';

interface FirstStepsProps {
  live: LiveState;
  /**
   * The page hands this over without the viewer counts, so those alone don't tick the test step.
   */
  feed: readonly FeedItem[];
  /** The portrait link was copied here. */
  copied: boolean;
  onCopy: () => void;
  onTest: () => void;
  testBusy: boolean;
  onFocusUser: () => void;
}

interface Step {
  title: string;
  detail: string;
  done: boolean;
  /**
   * Drawn only while the step isn't done. A step without one is ticked by something that happens
   * outside this list.
   */
  action?: ReactNode;
}

const dismissedKey = 'tavro.home.checklist.dismissed';
/**
 * Either flag hides the list, but closing writes only the first; the second is just read here.
 */
const isDismissed = () => readFlag(dismissedKey) || readFlag('tavro.firstSteps.dismissed');

/** The way from a fresh start to the first stream; each step ticks itself off. */
export function FirstSteps({ live, feed, copied, onCopy, onTest, testBusy, onFocusUser }: FirstStepsProps) {
  const [dismissed, setDismissed] = useState(isDismissed);
  const { presence, conn } = live;
  // Either orientation is enough, and closing the overlay later doesn't take the tick away.
  const opened = useStickyFlag('tavro.home.seen.presence', presence.portrait + presence.landscape > 0);
  // Whatever is in the feed ticks this step, a real event as well as the test gift.
  const tested = useStickyFlag('tavro.home.seen.event', feed.length > 0);
  const connected = useStickyFlag('tavro.home.seen.connected', conn.status === 'connected');
  // Has to stay below the hooks, because React needs the same hooks in the same order on every
  // render. It also means that the sticky flags are still recorded while the list is hidden.
  if (dismissed) return null;

  // An overlay that was opened ticks the copy step too, so a link copied elsewhere doesn't leave
  // the first step open behind a finished second one.
  const steps: Step[] = [
    {
      title: translate('מעתיקים את הלינק'),
      detail: translate('הלינק לאורך מתאים ל-LIVE Studio.'),
      done: copied || opened,
      action: (
        <Button size="sm" icon="copy" onClick={onCopy}>
          {translate('העתק לינק')}
        </Button>
      ),
    },
    {
      title: translate('מוסיפים אותו ל-LIVE Studio'),
      detail: translate('הוסף מקור ← Link ← הדבק. נסמן לבד כשהלינק נפתח.'),
      done: opened,
    },
    {
      title: translate('שולחים אירוע בדיקה'),
      detail: translate('מתנה מדומה מופיעה בלינק כמו באמת, בלי לעלות לשידור.'),
      done: tested,
      action: (
        <Button size="sm" icon="gift" busy={testBusy} onClick={onTest}>
          {translate('שלח מתנת בדיקה')}
        </Button>
      ),
    },
    {
      title: translate('מתחברים לשידור'),
      detail: translate('כותבים את שם המשתמש ולוחצים התחבר, או מפעילים חיבור אוטומטי.'),
      done: connected,
      action: (
        <Button size="sm" icon="plug" onClick={onFocusUser}>
          {translate('לשם המשתמש')}
        </Button>
      ),
    },
  ];
  // Steps can be finished out of order, so the count and the next step are worked out apart. With
  // the first, second and fourth done, the count is 3, the bar stands at 75% and next is index 2.
  const done = steps.filter(step => step.done).length;
  const allDone = done === steps.length;
  // Gives -1 when all are done, which matches no index, so no step is marked as the current one.
  const next = steps.findIndex(step => !step.done);

  const close = () => {
    // The flag keeps the list closed on the next visit; the state below removes it right now.
    writeFlag(dismissedKey, true);
    setDismissed(true);
  };

  // Both forms of the close button run the same close, so the list can be dismissed with steps
  // still open. For an open step data-done is undefined, which leaves the attribute out
  // altogether.
  return (
    <Card>
      <div className="home-steps-head">
        <Mascot size={52} />
        <div className="grow">
          <h2>{allDone ? translate('הכל מוכן לשידור') : translate('ארבעה צעדים עד השידור הראשון')}</h2>
          <div className="home-steps-progress">
            <span
              className="home-steps-bar own-colors bar-track"
              role="progressbar"
              aria-label={translate('התקדמות')}
              aria-valuemin={0}
              aria-valuemax={steps.length}
              aria-valuenow={done}
            >
              <span style={{ width: `${(done / steps.length) * 100}%` }} />
            </span>
            <span className="muted small">{translate('{0} מתוך {1}', done, steps.length)}</span>
          </div>
        </div>
        {allDone ? (
          <Button variant="ghost" onClick={close}>
            {translate('סגור')}
          </Button>
        ) : (
          <IconButton icon="x" label={translate('הסתר את הצעדים')} onClick={close} />
        )}
      </div>
      <ol className="home-steps-list">
        {steps.map((step, i) => (
          <li
            key={step.title}
            data-done={step.done || undefined}
            aria-current={i === next ? 'step' : undefined}
          >
            <span className="home-step-mark" aria-hidden="true">
              {step.done ? <Icon name="check" size={16} /> : i + 1}
            </span>
            <div className="home-step-text">
              <h3 className="sr-place">
                {keepPrefixes(step.title)}
                <span className="sr-only">{step.done ? translate(' (בוצע)') : translate(' (עוד לא)')}</span>
              </h3>
              <p>{keepPrefixes(step.detail)}</p>
            </div>
            {!step.done && step.action}
          </li>
        ))}
      </ol>
    </Card>
  );
}
