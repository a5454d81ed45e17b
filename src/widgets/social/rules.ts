import { colorOr, stringOr } from '@/core/model/text/format';
import { nonZero, number } from '@/core/model/widgets/settingTable';
import type { WidgetSettings } from '@/core/model/widgets/widget';
import { colorKeyOf, ctaKeyOf, socialPlatforms } from './platforms';

/** One account of the streamer. */
export interface SocialItem {
  key: string;
  /** The network's name; empty where the streamer gave none. */
  label: string;
  account: string;
  color: string;
  /** What viewers are asked to do. */
  cta: string;
}

/** In the order in which they take turns. */
export function socialItems(settings: WidgetSettings): SocialItem[] {
  const items = socialPlatforms().flatMap((platform): SocialItem[] => {
    const account = stringOr(settings[platform.key], '').trim();
    if (!account) return [];
    const { key, name: label, color, cta } = platform;
    return [{ key, label, account, color: colorOr(settings[colorKeyOf(platform)], color), cta }];
  });
  return items.length > 0 ? items : olderItems(stringOr(settings.items, ''));
}

/** What a new widget's fields hold until the streamer fills them in. */
const exampleAccount = '@username';

/**
 * Those that viewers may see: no one is asked to follow an example. TikTok's own account is known as soon as its room
 * has been joined; `handle` is empty before.
 */
export const accountsOnAir = (items: readonly SocialItem[], handle: string): SocialItem[] =>
  items
    .map(item =>
      item.key === 'tiktok' && item.account === exampleAccount && handle
        ? { ...item, account: `@${handle}` }
        : item,
    )
    .filter(({ account }) => account !== exampleAccount);

/** Widgets from before there was a field for each network hold all accounts in one text: "Instagram: noa | noa.example". */
function olderItems(text: string): SocialItem[] {
  return text
    .split('|')
    .map(piece => piece.trim())
    .filter(Boolean)
    .map((piece, place) => {
      const colon = piece.indexOf(':');
      const label = colon < 0 ? '' : piece.slice(0, colon).trim();
      const account = piece.slice(colon + 1).trim();
      const platform = socialPlatforms().find(({ name }) => name.toLowerCase() === label.toLowerCase());
      const { key = `line${place}`, color = '#ff3d2e', cta = socialPlatforms()[0]!.cta } = platform ?? {};
      return { key, label, account, color, cta };
    });
}

/** How long each account is shown. */
export const socialSettings = { seconds: nonZero(number(6, 2, 60)) };

/** What the streamer wrote for the button, else the network's own words. */
export const buttonText = (settings: WidgetSettings, item: SocialItem): string =>
  stringOr(settings[ctaKeyOf(item)], '') || item.cta;
