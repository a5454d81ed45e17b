import { z } from 'zod';
import { defaultStoreCategories } from './cloudConfig';

/**
 * The format of the configuration that the maker's web service publishes. It comes from outside: the host checks it
 * before it passes it on, and what is missing takes its default here.
 */

const count = z.int().min(0);
const line = (most: number) => z.string().trim().max(most);
const link = z
  .string()
  .trim()
  .max(300)
  .regex(/^(https:\/\/\S+)?$/);
const version = z.string().regex(/^(\d{1,3}\.\d{1,3}\.\d{1,3})?$/);
const identifier = z.string().regex(/^[\w-]{1,40}$/);
const slug = (least: number, most: number) => z.string().regex(new RegExp(`^[a-z0-9-]{${least},${most}}$`));
const category = line(30).min(1);
const price = count.max(100_000);

export const announcementSchema = z.object({
  id: slug(4, 40),
  title: line(80),
  body: line(400).min(1),
  link,
  linkLabel: line(30),
  startsAt: count,
  /** 0 for no end. */
  endsAt: count,
  /** Pages show only what is for `all`. */
  audience: z.string().max(40),
  tone: z.enum(['info', 'success', 'warning']),
  kind: z.enum(['general', 'promo', 'feature', 'personal']).default('general'),
  display: z.enum(['banner', 'modal']).default('banner'),
  image: link.default(''),
  /** The dashboard page that it leads to. */
  route: z
    .string()
    .regex(/^([a-z]{2,20})?$/)
    .default(''),
  priority: count.max(100).default(0),
  /** Only copies older than this version show it. */
  belowVersion: version.default(''),
});

const storeItemSchema = z.object({
  id: slug(4, 40),
  name: line(60).min(1),
  category,
  priceCents: price,
  kind: z.enum(['video', 'image']),
  published: z.boolean(),
  /** In seconds. */
  duration: z.number().min(0).max(600),
  createdAt: count,
  featured: z.boolean().default(false),
  sale: z.object({ priceCents: price, endsAt: count }).nullable().default(null),
  wasPriceCents: price.default(0),
});

const navLayoutSchema = z.object({
  groups: z
    .array(
      z.object({
        id: slug(1, 30),
        label: line(30).default(''),
        screens: z
          .array(
            z.object({ id: identifier, label: line(30).default(''), hidden: z.boolean().default(false) }),
          )
          .max(80),
      }),
    )
    .max(20),
});

export const cloudConfigSchema = z.object({
  version: count.default(0),
  updatedAt: count.default(0),
  texts: z
    .object({
      announcement: z.string().max(400),
      storeTitle: z.string().max(400),
      storeSubtitle: z.string().max(400),
      supportEmail: z.string().max(400),
    })
    .partial()
    .default({}),
  store: z.array(storeItemSchema).max(500).default([]),
  categories: z
    .array(category)
    .max(20)
    .default(() => [...defaultStoreCategories]),
  hiddenCategories: z.array(category).max(20).default([]),
  announcements: z.array(announcementSchema).max(20).default([]),
  maintenance: z
    .object({ enabled: z.boolean(), message: line(400) })
    .default({ enabled: false, message: '' }),
  update: z
    .object({ latest: version, minimum: version, message: line(400), url: link })
    .default({ latest: '', minimum: '', message: '', url: '' }),
  layout: navLayoutSchema.nullable().default(null),
  /** What the add-widget dialog leaves out, and the word it puts on an entry. */
  catalogue: z
    .object({
      hidden: z.array(identifier).max(300),
      badges: z.array(z.object({ key: identifier, badge: z.string().regex(/^[a-z]{2,20}$/) })).max(100),
    })
    .default({ hidden: [], badges: [] }),
  switches: z
    .object({ off: z.array(z.string().regex(/^[A-Za-z]{2,30}$/)).max(30), message: line(300) })
    .default({ off: [], message: '' }),
});

export type CloudConfig = z.infer<typeof cloudConfigSchema>;
export type MakerMessage = z.infer<typeof announcementSchema>;
export type CloudStoreItem = z.infer<typeof storeItemSchema>;
export type NavLayout = z.infer<typeof navLayoutSchema>;
