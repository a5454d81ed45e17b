import type { AppData } from '@/core/model/data/appData';
import type { GiftEvent } from '@/core/model/events/events';
import {
  defaultGiftGoals,
  normalizeGiftName,
  parseGiftGoals,
  weekStartUtc,
} from '@/core/model/gifts/giftGoals';
import type { TopGift } from '@/core/model/live/stats';
import type { HostContext } from '../contract';
import { type GallerySender, keepGallery } from './gallery';
import { shownUser } from './guests';
import { type KeptPeriod, keepPeriods } from './periods';

/** The streamer is told that the week's top gift starts again every Sunday: by the clock of this computer. */
function sundayBefore(time: number): string {
  const date = new Date(time);
  const sunday = Date.UTC(date.getFullYear(), date.getMonth(), date.getDate() - date.getDay());
  return new Date(sunday).toISOString().slice(0, 10);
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
  const topGifts = store.section<readonly KeptPeriod<TopGift | null>[]>('week.topGift', {
    version: 2,
    initial: () => [],
    upgrades: {
      1: ({ week, gift }: { week: number; gift: TopGift | null }) => [
        { name: sundayBefore(gift?.at ?? week), value: gift },
      ],
    },
  });
  const top = keepPeriods(topGifts, sundayBefore, () => null);
  top.turn(clock.now());

  const galleryWeeks = store.section<readonly KeptPeriod<null>[]>('week.galleries', {
    version: 1,
    initial: () =>
      sql
        .all<{ week: number }>('SELECT DISTINCT week FROM week_gifts')
        .map(({ week }) => ({ name: String(week), value: null })),
  });
  const weeks = keepPeriods(
    galleryWeeks,
    at => String(weekStartUtc(at)),
    () => null,
  );
  weeks.turn(clock.now());
  const gallery = keepGallery(clock.now());
  const rows = store.rows<GallerySender>(sender => {
    sql.run(
      'INSERT INTO week_gifts VALUES (?, ?, ?, ?) ON CONFLICT DO UPDATE SET body = excluded.body',
      sender.week,
      sender.key,
      sender.viewer,
      JSON.stringify(sender),
    );
  });
  function enterSenders(): void {
    const week = gallery.weekStart;
    const stored = sql.all<{ body: string }>('SELECT body FROM week_gifts WHERE week = ?', week);
    const senders = stored.map(({ body }): GallerySender => ({ ...JSON.parse(body), week }));
    for (const sender of senders.sort((a, b) => a.at - b.at)) gallery.enter(sender);
  }
  enterSenders();
  // A week ends in the middle of a stream, which must not wait until all that has changed is in the tables.
  const older = store.rows(() => {
    sql.run(
      'DELETE FROM week_gifts WHERE week NOT IN (SELECT CAST(value AS INTEGER) FROM json_each(?))',
      JSON.stringify(weeks.names),
    );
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

  function turnGallery(now: number): boolean {
    const isKnown = weeks.names.includes(String(weekStartUtc(now)));
    if (!weeks.turn(now)) return false;
    gallery.begin(now);
    older.mark(null);
    // The clock was wrong, or is wrong now.
    if (isKnown) {
      rows.tryToWrite();
      enterSenders();
    }
    return true;
  }

  function emptyGallery(now: number): void {
    turnGallery(now);
    gallery.begin(now, true);
    rows.forget();
    sql.run('DELETE FROM week_gifts WHERE week = ?', gallery.weekStart);
  }

  return {
    fields: () => ({ topGiftWeek: top.get(), gallery: gallery.state(wanted) }),
    turn: (now: number) => [top.turn(now), turnGallery(now)].includes(true),
    resetGallery: () => emptyGallery(clock.now()),
    resetTopGift: () => top.set(null),

    count(gift: GiftEvent, at: number) {
      turnGallery(at);
      rows.mark(gallery.count(gift, at));
    },

    /** With its whole streak. */
    finishGift(gift: GiftEvent, at: number, lasting: boolean) {
      top.turn(at);
      const best = top.get();
      const coins = gift.coins * gift.count;
      const given = {
        gift: gift.gift,
        image: gift.image ?? '',
        coins,
        ...(gift.anim ? { anim: gift.anim } : {}),
      };
      if (lasting) {
        if (coins > (best?.coins ?? 0)) top.set({ user: shownUser(gift.user), ...given, at });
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
