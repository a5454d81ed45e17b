/*
 * Gathers what there is to tell and lays it out: announcements from the cloud configuration and
 * messages from the store go through selectMessages, which splits them into banners and at most
 * one dialog. Two memories keep things closed, the store's done set for messages and the browser's
 * list of dismissed keys for banners. The clock takes part as well, since a message can become due
 * or end without any new data.
 */
import { type LiveClient, useLive } from '@/core/live/liveClient';
import type { Route } from '@/core/routes';
import { useNow } from '@/core/time/useNow';
import { bannerRecords, featureOffBanner } from './bannerRecords';
import { useDismissedBanners } from './dismissedBanners';
import { MessageModal } from './MessageModal';
import { sendMessageEvent, useMakerMessages } from './messageStore';
import { NoticeBanner } from './NoticeBanner';
import { selectMessages } from './selectMessages';
import { UpdateReadyBanner } from './UpdateReadyBanner';
import { WebControlBanner } from './WebControlBanner';

/** How soon a message shows after its time has come, and goes when it is over. */
const lookMs = 30_000;

/** Everything that there is to tell above the page, and at most one message over it. */
export function NoticeCenter({ client, route }: { client: LiveClient; route: Route }) {
  const config = useLive(client, state => state.cloud?.config);
  const { messages, done } = useMakerMessages();
  const now = useNow(true, lookMs);
  const [dismissed, dismiss] = useDismissedBanners();

  // Announcements stand first, so for an id in both lists the configuration's message holds.
  const selected = selectMessages([config?.announcements ?? [], messages], done, now);
  const banners = config ? bannerRecords(config, selected.banners) : [];
  const shown = banners.filter(banner => !banner.closable || !dismissed.includes(banner.key));
  const featureOff = featureOffBanner(config, route);

  const close = (key: string, messageId: string | undefined) => {
    if (messageId) void sendMessageEvent(messageId, 'dismissed');
    // The keys of all current banners go along, closed ones included, because dismiss forgets each
    // stored key that isn't among them. Passing only the shown ones would bring closed banners
    // back.
    dismiss(
      key,
      banners.map(banner => banner.key),
    );
  };

  return (
    <>
      <div className="frame-banners">
        <UpdateReadyBanner client={client} />
        {shown.map(banner => (
          <NoticeBanner
            key={banner.key}
            banner={banner}
            onClose={() => close(banner.key, banner.messageId)}
          />
        ))}
        <WebControlBanner client={client} />
        {featureOff && <NoticeBanner key={featureOff.key} banner={featureOff} />}
      </div>
      <MessageModal message={selected.modal} waiting={selected.waiting} route={route} />
    </>
  );
}
