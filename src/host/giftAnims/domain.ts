import { join } from 'node:path';
import { z } from 'zod';
import { builtInGifts } from '@/core/model/gifts/builtInGifts';
import type { CatalogueGift, GiftAnimRow, GiftAnimView } from '@/core/model/gifts/giftAnims';
import { isAnimId } from '@/overlay/giftAnims/rules';
import { type HostContext, RawAnswer } from '../contract';
import { answerShown, isSeen } from '../play/seen';
import { animFetching } from './fetching';
import { type AnimationPart, animationLibrary } from './library';

interface GiftAnim {
  id: number;
  name: string;
  md5: string;
}

interface KnownAnims {
  /** Chosen by the streamer. */
  manual: GiftAnim[];
  /** As the live room told them. */
  learned: GiftAnim[];
  /** Of the gifts that came in live rooms: all, those with an animation, and those whose animation was here already. */
  checked: number;
  withAsset: number;
  inLiveStudio: number;
}

const giftShape = z.object({ id: z.number(), name: z.string().min(1).max(200) });
const md5Shape = z.string().refine(isAnimId);
const choiceShape = giftShape.extend({ md5: md5Shape.nullable() });
const choicesShape = z.array(giftShape.extend({ md5: md5Shape }));

/** Some gifts share a name, and our own list doesn't know every gift's number. */
function isGift({ id, name }: { id?: number; name: string }): (other: GiftAnim) => boolean {
  const wanted = name.toLowerCase();
  // The number first: every gift of the list is compared with every other.
  return other => (!id || !other.id || other.id === id) && other.name.toLowerCase() === wanted;
}

/** The animations that TikTok shows for gifts: which gift has which, and the videos where they are on this computer. */
export default function giftAnims({
  routes,
  road,
  store,
  backup,
  send,
  services,
  clock,
  log,
  folder,
  translate,
  refuse,
}: HostContext) {
  const library = animationLibrary(join(folder, 'giftAnims'));
  const known = store.section<KnownAnims>('giftAnims', {
    version: 1,
    initial: () => ({ manual: [], learned: [], checked: 0, withAsset: 0, inLiveStudio: 0 }),
  });
  const places = store.section<Record<string, readonly string[]>>('giftAnimPlaces', {
    version: 1,
    initial: () => ({}),
  });
  /** As the room told them last; what is stored may have moved. */
  const newestPlaces = new Map<string, readonly string[]>();
  const addressesOf = (id: string) =>
    newestPlaces.get(id) ?? (isAnimId(id) ? places.get()[id] : undefined) ?? [];
  const fetching = animFetching({ library, addressesOf, clock, log });
  const keep = (change: Partial<KnownAnims>) => known.set({ ...known.get(), ...change });

  backup.add('giftAnims', {
    read: () => known.get().manual,
    check: value => choicesShape.safeParse(value).success,
    restore: value => keep({ manual: choicesShape.parse(value) }),
  });

  services.offer('giftAnims', {
    locate(id, addresses) {
      if (addresses.length === 0) return;
      newestPlaces.set(id, addresses);
      if (!places.get()[id]) places.set({ ...places.get(), [id]: addresses });
    },
  });

  road.join('feed', 'whole', ({ event, source }) => {
    if (event.type !== 'gift' || source !== 'live') return;
    const { checked, withAsset, inLiveStudio, learned } = known.get();
    const { gift: name, giftId: id = 0, anim: md5 } = event;
    if (!isAnimId(md5)) return keep({ checked: checked + 1 });
    const same = isGift({ id, name });
    keep({
      checked: checked + 1,
      withAsset: withAsset + 1,
      inLiveStudio: inLiveStudio + (library.playable(md5) ? 1 : 0),
      learned: [...learned.filter(each => !same(each)), { id, name, md5 }],
    });
  });

  // ---- Which gift has which

  const catalogue = (): readonly CatalogueGift[] => services.find('room')?.gifts.gifts ?? builtInGifts;

  /** The animation of a gift, the streamer's own choice before what the live room told. */
  function animOf(gift: { id?: number; name: string }): { md5: string | null; manual: boolean } {
    const { manual, learned } = known.get();
    const same = isGift(gift);
    const chosen = manual.find(same);
    return { md5: (chosen ?? learned.find(same))?.md5 ?? null, manual: chosen !== undefined };
  }

  /** In words, since the streamer can do something about some of it. */
  function whatIsMissing(id: string): string {
    switch (fetching.troubleOf(id)) {
      case 'noAddress':
        return translate('טיקטוק לא מסר מאיפה להוריד את האנימציה, לכן מוצגת תמונת המתנה.');
      case 'unreachable':
        return translate('האנימציה לא ירדה מטיקטוק. ננסה שוב בפעם הבאה שהמתנה תוצג.');
      case 'unreadable':
        return translate('האנימציה ירדה מטיקטוק בפורמט ש-TAVRO לא מכיר, לכן מוצגת תמונת המתנה.');
      default:
        return '';
    }
  }

  routes.get('/api/gift-anims', (): { view: GiftAnimView } => {
    const ready = new Set(library.allPlayable());
    const gifts = catalogue().map((gift): GiftAnimRow => {
      const { id = 0, name, coins, image } = gift;
      const { md5, manual } = animOf(gift);
      const status = md5 ? (ready.has(md5) ? 'ready' : 'learned') : 'none';
      const missing = md5 && status === 'learned' ? whatIsMissing(md5) : '';
      return { id, name, coins, image, md5, status, source: manual ? 'manual' : 'auto', missing };
    });
    const used = new Set(gifts.map(({ md5 }) => md5));
    const packed = library.packed();
    const { checked, withAsset, inLiveStudio } = known.get();
    return {
      view: {
        gifts,
        unmatched: packed.map(({ id }) => id).filter(id => !used.has(id)),
        diagnostics: { checked, withAsset, inLiveStudio },
        // The animations come from TikTok itself; what its own program keeps on this computer isn't read.
        liveStudio: { found: false, animations: 0 },
        sync: { configured: false, mapAt: 0 },
      },
    };
  });

  routes.post('/api/gift-anims/manual', { body: choiceShape }, ({ body: { id, name, md5 } }) => {
    const same = isGift({ id, name });
    const others = known.get().manual.filter(each => !same(each));
    keep({ manual: md5 ? [...others, { id, name, md5 }] : others });
    return { ok: true };
  });

  routes.post('/api/gift-anims/show', { body: giftShape }, ({ body }) => {
    const gift = catalogue().find(({ id = 0, name }) => id === body.id && name === body.name);
    if (!gift) return refuse('הפעולה נכשלה. נסה שוב.');
    const { name, image, coins } = gift;
    const { md5 } = animOf(gift);
    send.all({
      t: 'topGiftShow',
      show: { gift: name, image, coins, ...(md5 ? { anim: md5 } : {}) },
    });
    return answerShown({ translate }, isSeen(services.find('pages')!, 'topGift'));
  });

  // ---- The animations themselves

  const missing = () => new RawAnswer(null, { 'cache-control': 'no-store' }, 404);
  const fileOf = (id: string, part: AnimationPart) => library.file(id, part) ?? missing();

  routes.get('/api/gift-anim/lookup', ({ query }) => {
    const own = animOf({ name: query.gift ?? '' });
    if (query.any !== '1' || (own.md5 && library.playable(own.md5))) return own;
    const [other] = library.allPlayable();
    return other ? { md5: other, manual: false } : own;
  });

  routes.get('/api/gift-anim/:file', ({ params }) => {
    const [id = '', type] = (params.file ?? '').split('.');
    // The part for cards is cut out by the pages, so they get the same video for it.
    if (type === 'webm') return fileOf(id, 'ready');
    if (type !== 'json') return missing();
    const playable = library.playable(id);
    return playable ? { state: 'ready', ...playable } : { state: fetching.want(id), box: null };
  });

  routes.get('/api/tiktok-anims', () => ({ anims: library.packed() }));

  routes.get('/api/tiktok-anims/:id/:part', ({ params: { id = '', part } }) =>
    part === 'video' || part === 'audio' ? fileOf(id, part) : missing(),
  );
}
