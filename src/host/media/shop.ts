/*
 * Keeps the list of shop items in a section of the store, lets it be read and replaced as a whole
 * over HTTP, and adds it to the backup. The same shape guards both ways in, a request and a
 * restored backup.
 */
import { z } from 'zod';
import type { ShopItem } from '@/core/model/media/media';
import type { HostContext } from '../contract';

const itemsShape = z
  .array(
    z.object({
      id: z.string().min(1).max(64),
      file: z.string().min(1).max(200),
      name: z.string().max(80),
      category: z.string().max(30),
      priceAgorot: z.int().min(0),
      description: z.string().max(2000),
    }),
  )
  .max(5000);

/** The files of the library that the streamer offers among the animations to choose from. */
export function keepShop({ routes, store, backup, refuse }: HostContext): () => readonly ShopItem[] {
  const items = store.section<ShopItem[]>('shop', { version: 1, initial: () => [] });
  backup.add('shop', {
    read: items.get,
    // Only judges the value; nothing is stored before `restore`.
    check: value => itemsShape.safeParse(value).success,
    restore: value => items.set(itemsShape.parse(value)),
  });

  routes.get('/api/shop', () => ({ items: items.get() }));
  const notSaved = () => refuse('שמירת החנות נכשלה. נסה שוב.');
  routes.put('/api/shop', { body: itemsShape, refused: notSaved }, ({ body }) => {
    items.set(body);
    return { ok: true };
  });
  // Hands out the getter and not the list, so callers see later changes too.
  return items.get;
}
