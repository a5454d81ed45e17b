/*
 * Turns the cloud configuration and the chosen messages into BannerRecords, plain data that
 * NoticeBanner draws. The order of pushing is the order on screen: maintenance, then the program's
 * update, then the messages as selectMessages sorted them. The banner for a switched-off feature
 * is built apart, because it depends on the open page.
 */
import { switchedOffFeature, updateState } from '@/core/model/service/cloudConfig';
import type { CloudConfig, MakerMessage } from '@/core/model/service/cloudConfigSchema';
import { appVersion } from '@/core/model/service/version';
import { translate } from '@/core/model/text/translate';
import type { BannerRecord } from './NoticeBanner';

/** What the maker's configuration has to say on every page, then the messages. */
export function bannerRecords(config: CloudConfig, messages: readonly MakerMessage[]): BannerRecord[] {
  const { maintenance, update } = config;
  const banners: BannerRecord[] = [];
  if (maintenance.enabled) {
    banners.push({
      key: 'maintenance',
      tone: 'warning',
      title: translate('תחזוקה'),
      body:
        maintenance.message ||
        translate('אנחנו מבצעים עבודות תחזוקה. חלק מהשירותים (רכישות, חנות) עלולים לא לעבוד זמנית.'),
      closable: false,
    });
  }

  // Yields at most one update banner: a required update can't be closed, an available one can, and
  // another state adds nothing.
  const state = updateState(update, appVersion);
  if (state === 'required') {
    banners.push({
      key: 'update-required',
      tone: 'warning',
      title: translate('צריך לעדכן את TAVRO'),
      body: update.message || translate('הגרסה הזו כבר לא נתמכת. הורד את הגרסה החדשה כדי להמשיך.'),
      closable: false,
      link: update.url,
      linkLabel: translate('הורדה'),
    });
  } else if (state === 'available') {
    // The version in the key lets a closed banner return for the next release: with 'update-1.2.0'
    // dismissed, 'update-1.3.0' still shows.
    banners.push({
      key: `update-${update.latest}`,
      tone: 'info',
      title: translate('יש גרסה חדשה ({0})', update.latest),
      body: update.message || translate('מומלץ לעדכן כדי לקבל את כל השיפורים.'),
      closable: true,
      link: update.url,
      linkLabel: translate('הורדה'),
    });
  }

  for (const { id, tone, title, body, link, linkLabel, route } of messages) {
    // The prefix keeps a message id apart from the fixed keys, so an id 'maintenance' becomes
    // 'ann-maintenance'. messageId carries the bare id, which the store reports and marks as done.
    banners.push({
      key: `ann-${id}`,
      tone,
      title,
      body,
      closable: true,
      link,
      linkLabel,
      route,
      messageId: id,
    });
  }
  return banners;
}

/** Says that what this page is for is turned off for everybody. */
export function featureOffBanner(config: CloudConfig | undefined, route: string): BannerRecord | null {
  const feature = switchedOffFeature(config, route);
  if (!feature) return null;
  return {
    key: `off-${feature.id}`,
    tone: 'warning',
    title: translate('{0}: כבוי זמנית', translate(feature.label)),
    body:
      config?.switches.message ||
      translate(
        'כבינו את זה זמנית לכל המשתמשים, כדי שלא יפריע לשידורים. זה יחזור לפעול לבד, בלי לעדכן את TAVRO.',
      ),
    closable: false,
  };
}
