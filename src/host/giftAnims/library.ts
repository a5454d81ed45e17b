import { existsSync, mkdirSync, readdirSync, readFileSync, statSync } from 'node:fs';
import { mkdir, writeFile } from 'node:fs/promises';
import { join } from 'node:path';
import { z } from 'zod';
import type { TikTokAnim } from '@/core/model/gifts/giftAnims';
import { isAnimId } from '@/overlay/giftAnims/rules';
import { FileAnswer } from '../contract';
import type { UnpackedAnim } from './unpack';

/** The files of an animation, each with the names that it may have. */
const parts = {
  /** Ready to be shown: a video with transparency. */
  ready: ['ready.webm'],
  /** As the live program packs it, colours beside transparency. */
  video: ['packed.mp4', 'packed.webm'],
  audio: ['packed.m4a'],
} as const;
export type AnimationPart = keyof typeof parts;

const size = z.number().positive();
const region = z.tuple([z.number().min(0), z.number().min(0), size, size]);
const packedShape = z.object({ w: size, h: size, videoW: size, videoH: size, rgb: region, alpha: region });

/** Most gifts play in the lower part of the phone's screen. */
const cardPart = 0.6;

/**
 * The animations on this computer, each in a folder that bears its id; `packed.json` tells the regions of a packed
 * one, `ready.json` which part of a ready one fits on a card. The pages play both kinds; a ready one costs them less,
 * but somebody has to convert it.
 */
export function animationLibrary(folder: string) {
  mkdirSync(folder, { recursive: true });

  const nameOf = (id: string, part: AnimationPart): string | undefined =>
    isAnimId(id) ? parts[part].find(name => existsSync(join(folder, id, name))) : undefined;

  /** The newest first. */
  const ids = (): string[] =>
    readdirSync(folder)
      .filter(isAnimId)
      .map(id => ({ id, at: statSync(join(folder, id)).mtimeMs }))
      .sort((one, other) => other.at - one.at)
      .map(({ id }) => id);

  function details(id: string, part: 'ready' | 'packed'): unknown {
    try {
      return JSON.parse(readFileSync(join(folder, id, `${part}.json`), 'utf8'));
    } catch {
      return null;
    }
  }

  function packedAnim(id: string): TikTokAnim[] {
    const { data } = packedShape.safeParse(details(id, 'packed'));
    return data && nameOf(id, 'video') ? [{ id, ...data, sound: Boolean(nameOf(id, 'audio')) }] : [];
  }

  /** What a page needs to play it, or null when it isn't here. */
  function playable(id: string): { box: unknown; packed: TikTokAnim | null } | null {
    if (nameOf(id, 'ready')) return { box: details(id, 'ready'), packed: null };
    const [packed] = isAnimId(id) ? packedAnim(id) : [];
    if (!packed) return null;
    const { w, h } = packed;
    const y = h > w ? Math.round(h * (1 - cardPart)) : 0;
    return { box: { x: 0, y, w, h: h - y, vw: w, vh: h }, packed };
  }

  return {
    playable,
    allPlayable: (): string[] => ids().filter(playable),
    packed: (): TikTokAnim[] => ids().flatMap(packedAnim),

    async add(id: string, { details, video, videoType }: UnpackedAnim): Promise<void> {
      const place = join(folder, id);
      await mkdir(place, { recursive: true });
      await writeFile(join(place, `packed${videoType}`), video);
      // Last: without it nobody takes a half-written video for a whole one.
      await writeFile(join(place, 'packed.json'), JSON.stringify(details));
    },

    file(id: string, part: AnimationPart): FileAnswer | null {
      const name = nameOf(id, part);
      return name ? new FileAnswer(join(folder, id), name) : null;
    },
  };
}
