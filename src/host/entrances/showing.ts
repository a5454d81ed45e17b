import type { VipEntry } from '@/core/model/data/appData';
import type { EventOutcome } from '@/core/model/events/events';
import { vipCaption, vipShownName } from '@/core/model/viewers/vipTexts';
import type { HostContext } from '../contract';
import type { KeptPlay } from '../feed/service';
import { isSeen } from '../play/seen';

export interface Showing {
  /** It has gone to the pages, whether or not viewers can see one of them. */
  sent: boolean;
  /** Why viewers don't see it; empty when they do. */
  reason: string;
}

const textSeconds = 6;

/** Why viewers don't see what the widget for entrances shows; empty when they do. */
export const whyUnseen = ({ services, translate }: Pick<HostContext, 'services' | 'translate'>): string =>
  isSeen(services.find('pages')!, 'vip')
    ? ''
    : translate('אף אוברליי פתוח לא מציג את כניסות ה-VIP, אז זה לא נראה בשידור.');

/** Plays an entrance where the streamer wants it: in the widget for entrances, or on an action screen, in its queue. */
export function showEntrances({
  player,
  send,
  services,
  nextId,
  translate,
}: Pick<HostContext, 'player' | 'send' | 'services' | 'nextId' | 'translate'>) {
  /** `nickname` is what the viewer is called in the live room. The feed can show again what an event has set off. */
  return async (vip: VipEntry, nickname: string, outcome?: EventOutcome): Promise<Showing> => {
    const { id, screen, volume } = vip;
    const text = vipCaption(vip, vipShownName(vip, nickname));
    const isGone = vip.media.startsWith('/media/') && services.find('media')?.has(vip.media) === false;
    // What is left of it is still a greeting.
    const media = isGone ? '' : vip.media;
    if (!media && !text) return { sent: false, reason: translate('הקובץ כבר לא במדיה. בחר קובץ אחר.') };

    const keep = (play: KeptPlay) =>
      outcome && services.find('feed')?.keepPlay(outcome, `entrance ${id}`, play);
    if (screen === 0) {
      const play = { id: nextId(), media, volume, text };
      keep({ t: 'vip', play });
      send.all({ t: 'vip', play });
      return { sent: true, reason: whyUnseen({ services, translate }) };
    }
    const kind = media ? 'media' : 'alert';
    const duration = media ? 0 : textSeconds;
    const clip = { what: 'clip', screen, kind, url: media, text, volume, duration } as const;
    keep(clip);
    const { ok, message = '' } = await player.play(outcome ? { ...clip, worth: 0 } : clip);
    return { sent: true, reason: ok ? '' : message };
  };
}
