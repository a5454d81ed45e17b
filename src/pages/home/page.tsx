/*
 * Puts the home page together from the live state and the stored data, and hands each card the
 * part it needs. The page itself owns what several cards share: the test sender, the copied flag,
 * the filtered feed and the reference to the user name input. The first steps act through
 * callbacks made here, so copying, testing and focusing happen in one place. The list of past
 * streams is fetched apart from the live state, again with every new connection status.
 */
import { useEffect, useRef, useState } from 'react';
import { readFlag, writeFlag } from '@/core/browser/localFlag';
import { api, overlayUrl } from '@/core/host/api';
import { buttonClass } from '@/core/kit/controls/Button';
import { copyText } from '@/core/kit/controls/copyText';
import { Icon } from '@/core/kit/drawings/Icon';
import { Notice } from '@/core/kit/Notice';
import { PageHeader } from '@/core/kit/PageHeader';
import { toast } from '@/core/kit/windows/toast';
import { AnalyticsLink } from '@/core/links/AnalyticsLink';
import { translate } from '@/core/model/text/translate';
import type { StreamSession } from '@/core/model/viewers/viewers';
import type { PageProps } from '@/dashboard/pageContract';
import { PlatformActivityTicker } from './activity/PlatformActivityTicker';
import { HomeConnectionCard } from './connection/HomeConnectionCard';
import { DuplicateLinkNotice } from './DuplicateLinkNotice';
import { LiveFeedCard } from './feed/LiveFeedCard';
import { HomeChatCard } from './HomeChatCard';
import { HomeUpdateCard } from './HomeUpdateCard';
import { HomeKpis } from './numbers/HomeKpis';
import { smallGift } from './quickTests/homeTestEvents';
import { QuickTestCard } from './quickTests/QuickTestCard';
import { useTestSender } from './quickTests/sendTestEvent';
import { FirstSteps } from './steps/FirstSteps';
import { TopLists } from './TopLists';
import './home.css';

const copiedKey = 'tavro.home.copied';

/** The first page that a streamer sees, and the one that stays open beside the stream. */
export default function HomePage({ live, data }: PageProps<'home'>) {
  const { conn, presence, stats } = live;
  // Passed as a function so that the flag is read once, when the page mounts, and not on every
  // render.
  const [copied, setCopied] = useState(() => readFlag(copiedKey));
  const sessions = useSessions(conn.status);
  // One sender serves the quick tests, the first steps and the feed, so a gift sent from one of
  // them shows as busy in the others too.
  const tests = useTestSender();
  // Filled by HomeConnectionCard through inputRef and used by showUserInput; null as long as no
  // input is mounted.
  const userInput = useRef<HTMLInputElement>(null);

  // Counts of viewers come every few seconds and would push everything else out of sight.
  const feed = live.feed.filter(({ event }) => event.type !== 'viewers');
  // A text of blanks alone trims to an empty string, which draws no notice.
  const announcement = live.cloud?.config.texts.announcement?.trim();
  const sendGift = () => void tests.send(smallGift);
  // Busy only while the small gift is on its way; another quick test leaves these buttons as they
  // are.
  const gifting = tests.sending === smallGift.key;

  const copyPortraitLink = async () => {
    // A failed copy returns before the flag is written, so the first step isn't ticked for a link
    // that never reached the clipboard.
    if (!(await copyText(overlayUrl('portrait')))) {
      toast.error(translate('ההעתקה נכשלה. סמן את הלינק והעתק עם Ctrl+C.'));
      return;
    }
    toast(translate('הלינק לאורך הועתק'));
    // The stored flag serves the next visit and the state serves this one; with the flag alone,
    // the step would stay open until the page mounts again.
    writeFlag(copiedKey, true);
    setCopied(true);
  };

  const showUserInput = () => {
    // Asked at the moment of the click, so a changed system setting counts without a reload.
    const still = matchMedia('(prefers-reduced-motion: reduce)').matches;
    userInput.current?.scrollIntoView({ block: 'center', behavior: still ? 'instant' : 'smooth' });
    // Focusing scrolls by itself, which would cut the smooth scroll short; preventScroll leaves
    // the movement to the line above.
    userInput.current?.focus({ preventScroll: true });
  };

  return (
    <div className="page home">
      {announcement && (
        <div role="status">
          <Notice icon="bell">
            <span dir="auto">{announcement}</span>
          </Notice>
        </div>
      )}
      <PageHeader
        compact
        title={translate('לוח בקרה')}
        description={translate(
          'מצב השידור, הלינקים ומה קורה עכשיו. מכאן גם בודקים שהכל מגיב לפני שעולים לשידור.',
        )}
        actions={
          <AnalyticsLink className={buttonClass()} view="story">
            <Icon name="chart" size={18} />
            {translate('תודות לתומכים')}
          </AnalyticsLink>
        }
      />
      <HomeUpdateCard onAir={conn.status === 'connected' || conn.status === 'connecting'} />
      <DuplicateLinkNotice live={live} data={data} />
      <HomeConnectionCard live={live} data={data} sessions={sessions} inputRef={userInput} />
      <FirstSteps
        live={live}
        feed={feed}
        copied={copied}
        onCopy={() => void copyPortraitLink()}
        onTest={sendGift}
        testBusy={gifting}
        onFocusUser={showUserInput}
      />
      <HomeKpis stats={stats} />
      <div className="home-now">
        <LiveFeedCard feed={feed} onTest={sendGift} testBusy={gifting} />
        <div className="home-side">
          <QuickTestCard
            tests={tests}
            online={live.online}
            overlayOpen={presence.portrait + presence.landscape > 0}
          />
          <HomeChatCard lines={stats.chat} messages={stats.messages} />
        </div>
      </div>
      <TopLists topGifters={stats.topGifters} topLikers={stats.topLikers} topChatters={stats.topChatters} />
      <PlatformActivityTicker load={api.platformActivity} />
    </div>
  );
}

/** The streams so far; one may have come to its end with every change of the connection. */
function useSessions(status: string): readonly StreamSession[] {
  // Empty until the first answer. Later the old list stays in place while a new one is fetched.
  const [sessions, setSessions] = useState<readonly StreamSession[]>([]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: asked for anew with every status
  useEffect(() => {
    // Belongs to this one run of the effect. If the status goes from connecting to connected
    // before the first answer is in, that late answer is dropped and can't overwrite the newer
    // list.
    let gone = false;
    api.sessions().then(list => gone || setSessions(list));
    return () => {
      gone = true;
    };
  }, [status]);
  return sessions;
}
