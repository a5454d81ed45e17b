import type { AppData } from '@/core/model/data/appData';
import type { GiftEvent } from '@/core/model/events/events';
import { defaultGiftGoals, normalizeGiftName, parseGiftGoals } from '@/core/model/gifts/giftGoals';
import type { TopGift } from '@/core/model/live/stats';
import type { HostContext } from '../contract';
import { type GallerySender, keepGallery } from './gallery';
import { shownUser } from './guests';

/** The streamer is told that the week's top gift starts again every Sunday: by the clock of this computer. */
export function sundayBefore(time: number): number {
  const date = new Date(time);
  return new Date(date.getFullYear(), date.getMonth(), date.getDate() - date.getDay()).getTime();
}

/**
 * What lasts for a week, from stream to stream: the most valuable gift, and who leads in each gift of the gallery.
 * `changed` is told when there is more to show than before, though no gift has come.
 */
export function keepWeek({ store, clock, data, send }: HostContext, changed: () => void) {
  const { sql } = store;
  store.tables('week_gifts', [
    'CREATE TABLE week_gifts (week INTEGER, gift TEXT, viewer TEXT, body TEXT NOT NULL, PRIMARY KEY (week, gift, viewer)) STRICT, WITHOUT ROWID',
  ]);
  const top = store.section<{ week: number; gift: TopGift | null }>('week.topGift', {
    version: 1,
    initial: () => ({ week: sundayBefore(clock.now()), gift: null }),
  });
  const gallery = keepGallery(clock.now());
  const rows = store.rows<GallerySender>(sender => {
    sql.run(
      'INSERT INTO week_gifts VALUES (?, ?, ?, ?) ON CONFLICT DO UPDATE SET body = excluded.body',
      gallery.weekStart,
      sender.key,
      sender.viewer,
      JSON.stringify(sender),
    );
  });
  const stored = sql.all<{ body: string }>('SELECT body FROM week_gifts WHERE week = ?', gallery.weekStart);
  const senders = stored.map(({ body }) => JSON.parse(body) as GallerySender).sort((a, b) => a.at - b.at);
  for (const sender of senders) gallery.enter(sender);
  // A week ends in the middle of a stream, which must not wait until all that has changed is in the tables.
  const older = store.rows(() => {
    sql.run('DELETE FROM week_gifts WHERE week <> ?', gallery.weekStart);
  });
  older.mark(null);

  let wanted = galleryGifts(data.current);
  data.onChange(sections => {
    if (!sections.has('profiles') && !sections.has('links')) return;
    const before = wanted;
    wanted = galleryGifts(data.current);
    // It may have been sent since Monday, before the streamer put it into the gallery.
    if ([...wanted].some(gift => !before.has(gift))) changed();
  });

  function beginGallery(now: number, anyway: boolean): boolean {
    if (!gallery.begin(now, anyway)) return false;
    rows.forget();
    if (anyway) sql.run('DELETE FROM week_gifts');
    else older.mark(null);
    return true;
  }

  function turnTop(now: number): boolean {
    const week = sundayBefore(now);
    if (top.get().week === week) return false;
    top.set({ week, gift: null });
    return true;
  }
  turnTop(clock.now());

  return {
    fields: () => ({ topGiftWeek: top.get().gift, gallery: gallery.state(wanted) }),
    turn: (now: number) => [turnTop(now), beginGallery(now, false)].includes(true),
    resetGallery: () => beginGallery(clock.now(), true),
    resetTopGift: () => top.set({ ...top.get(), gift: null }),

    count(gift: GiftEvent, at: number) {
      beginGallery(at, false);
      rows.mark(gallery.count(gift, at));
    },

    /** With its whole streak. */
    finishGift(gift: GiftEvent, at: number, lasting: boolean) {
      turnTop(at);
      const { week, gift: best } = top.get();
      const coins = gift.coins * gift.count;
      const given = {
        gift: gift.gift,
        image: gift.image ?? '',
        coins,
        ...(gift.anim ? { anim: gift.anim } : {}),
      };
      if (lasting) {
        if (coins > (best?.coins ?? 0)) top.set({ week, gift: { user: shownUser(gift.user), ...given, at } });
      } else if (coins >= (best?.coins ?? 0)) {
        // A test must not stand there for a week; the widget shows it for a moment and returns to the real one.
        send.all({ t: 'topGiftShow', show: given });
      }
    },
  };
}

/** Every gift that some gallery of the streamer lists. */
function galleryGifts({ profiles, links }: AppData): ReadonlySet<string> {
  const widgets = [...profiles.flatMap(profile => profile.widgets), ...links];
  const lists = widgets.flatMap(({ kind, settings }) =>
    kind === 'giftGallery' ? parseGiftGoals(settings.gallery) : [],
  );
  return new Set([...defaultGiftGoals, ...lists].map(({ gift }) => normalizeGiftName(gift)));
}
