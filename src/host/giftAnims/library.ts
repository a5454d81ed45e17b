import { existsSync, mkdirSync, readdirSync, readFileSync, statSync } from 'node:fs';
import { join } from 'node:path';
import { z } from 'zod';
import type { TikTokAnim } from '@/core/model/gifts/giftAnims';
import { isAnimId } from '@/overlay/giftAnims/rules';
import { FileAnswer } from '../contract';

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

/**
 * The animations on this computer, each in a folder that bears its id; `packed.json` tells the regions of a packed
 * one, `ready.json` which part of a ready one fits on a card. Making a ready video out of a packed one takes a
 * converter. What isn't there is missing, and the pages show the gift's picture.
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

  return {
    isReady: (id: string): boolean => nameOf(id, 'ready') !== undefined,
    cropBox: (id: string): unknown => details(id, 'ready'),
    ready: (): string[] => ids().filter(id => nameOf(id, 'ready')),
    packed: (): TikTokAnim[] => ids().flatMap(packedAnim),

    file(id: string, part: AnimationPart): FileAnswer | null {
      const name = nameOf(id, part);
      return name ? new FileAnswer(join(folder, id), name) : null;
    },
  };
}
