/*
 * Turns what a page sends into a typed greeting, a dashboard's or an overlay's by its `role`.
 */
import { z } from 'zod';
import type { Hello } from '@/core/model/live/live';

const may = z.boolean().optional().catch(undefined);

/**
 * Only a wrong `t` or `role` spoils a greeting. Other fields fall back: a `link` of 201 characters
 * becomes undefined, as does `mute: 1`.
 */
const hello = z.discriminatedUnion('role', [
  z.object({
    t: z.literal('hello'),
    role: z.literal('dashboard'),
    audio: z.boolean().catch(false),
    songs: may,
    mute: may,
    voiceless: may,
    obs: may,
  }),
  z.object({
    t: z.literal('hello'),
    role: z.literal('overlay'),
    orientation: z.enum(['portrait', 'landscape']).catch('portrait'),
    link: z.string().max(200).optional().catch(undefined),
    mute: may,
    voiceless: may,
    obs: may,
    hidden: may,
  }),
]);

/** The greeting of a page; null for anything else, which is ignored. */
export function readHello(text: string): Hello | null {
  try {
    return hello.parse(JSON.parse(text));
  } catch {
    return null;
  }
}
