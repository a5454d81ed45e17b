/*
 * Limits what may be saved of the general settings, the OBS connection, the event interface and
 * the donation rules.
 */
import { z } from 'zod';
import { distinct, flag, number, text, volume, whole, written } from './fields';

export const settings = z.looseObject({
  tiktokUsername: text(100),
  signApiKey: text(),
  autoConnect: flag,
  shareActivity: flag,
  activityShowName: flag,
  webControl: flag,
});

export const obs = z.looseObject({
  enabled: flag,
  url: text(200).regex(/^wss?:\/\//i),
  password: text(200),
});

export const eventApi = z.looseObject({ enabled: flag, port: whole(1024, 65_535) });

export const donations = z.looseObject({
  enabled: flag,
  token: text(),
  rules: z
    .array(
      z.looseObject({
        id: written(100),
        name: text(200),
        enabled: flag,
        match: z.enum(['min', 'exact']),
        amount: number(0, 1_000_000),
        currency: text(10),
        media: text(),
        text: text(),
        sound: text(),
        volume,
        screen: whole(1, 8),
        duration: number(0, 600),
      }),
    )
    .refine(distinct('id')),
});
