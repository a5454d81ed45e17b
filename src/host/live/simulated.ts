import { isRecord } from '@/core/model/data/parseRecord';
import type { GiftEvent, LiveEvent, LiveUser } from '@/core/model/events/events';
import { builtInGifts } from '@/core/model/gifts/builtInGifts';
import type { CatalogueGift } from '@/core/model/gifts/giftAnims';
import { normalizeUsername } from '@/core/model/viewers/username';

const plainTypes = ['follow', 'share', 'subscribe', 'join'] as const;
const longestText = 1000;
const mostCoins = 1_000_000;
const mostAtOnce = 1_000_000;
const highestLevel = 100;

/**
 * A made-up event as a page sends it, or null when something of it is missing or out of bounds. `listed` are the gifts
 * that pages pick from.
 */
export function readSimulated(
  body: unknown,
  listed: () => readonly CatalogueGift[] = () => [],
): LiveEvent | null {
  if (!isRecord(body)) return null;
  const user = readUser(body.user);
  if (!user) return null;
  const whole = (field: string, most: number) => wholeNumber(body[field], most);
  const type = plainTypes.find(known => known === body.type);
  if (type) return { type, user };
  switch (body.type) {
    case 'gift': {
      const [gift, coins, count] = [text(body.gift), whole('coins', mostCoins), whole('count', mostAtOnce)];
      return gift && coins && count
        ? { type: 'gift', user, gift, coins, count, ...details(gift, body, listed) }
        : null;
    }
    case 'like': {
      const count = whole('count', mostAtOnce);
      return count ? { type: 'like', user, count } : null;
    }
    case 'chat': {
      const message = text(body.text);
      return message ? { type: 'chat', user, text: message } : null;
    }
    case 'treasure': {
      const coins = whole('coins', mostCoins);
      return coins ? { type: 'treasure', user, coins } : null;
    }
    case 'donation': {
      const { amount } = body;
      const currency = text(body.currency).toUpperCase();
      if (typeof amount !== 'number' || !(amount > 0 && amount <= mostCoins) || !currency) return null;
      return { type: 'donation', user, amount, currency, text: text(body.text) };
    }
    default:
      return null;
  }
}

function readUser(value: unknown): LiveUser | null {
  if (!isRecord(value)) return null;
  const id = normalizeUsername(text(value.id));
  if (!id) return null;
  const avatar = text(value.avatar);
  const uid = text(value.uid);
  const level = wholeNumber(value.teamLevel, highestLevel);
  return {
    id,
    name: text(value.name) || id,
    ...(uid ? { uid } : {}),
    ...(avatar ? { avatar } : {}),
    ...(value.follower === true ? { follower: true } : {}),
    ...(value.subscriber === true ? { subscriber: true } : {}),
    ...(value.moderator === true ? { moderator: true } : {}),
    ...(level ? { teamLevel: level } : {}),
  };
}

const catalogue = new Map(builtInGifts.map(gift => [gift.name.toLowerCase(), gift]));

/** The live room sends a gift's picture and number with it, so a made-up one gets them as well. */
function details(
  name: string,
  body: Record<string, unknown>,
  listed: () => readonly CatalogueGift[],
): Partial<GiftEvent> {
  const builtIn = catalogue.get(name.toLowerCase());
  const known = builtIn?.image ? builtIn : (findListed(name, body.coins, listed()) ?? builtIn);
  const image = text(body.image) || known?.image;
  // Gifts may share a name: whoever picked one of them means that one.
  const giftId = wholeNumber(body.giftId, Number.MAX_SAFE_INTEGER) ?? known?.id;
  return { ...(giftId ? { giftId } : {}), ...(image ? { image } : {}) };
}

/** Of gifts that share a name, the price tells which one was picked. */
function findListed(
  name: string,
  coins: unknown,
  listed: readonly CatalogueGift[],
): CatalogueGift | undefined {
  const named = listed.filter(gift => gift.name.toLowerCase() === name.toLowerCase());
  return named.find(gift => gift.coins === coins) ?? named[0];
}

const text = (value: unknown): string =>
  typeof value === 'string' ? value.trim().slice(0, longestText) : '';

/** From 1 on. */
const wholeNumber = (value: unknown, most: number): number | null =>
  typeof value === 'number' && Number.isInteger(value) && value >= 1 && value <= most ? value : null;
