import { randomInt } from 'node:crypto';
import { type FileHandle, open, rm } from 'node:fs/promises';
import { join } from 'node:path';
import type { Readable } from 'node:stream';
import { largestMediaFile } from '@/core/media/rules';
import { renameFresh } from '../server/renameFresh';
import { headBytes } from './fileType';

/** Of our own making: short, plain in every address, and never the same again, since pages remember files by it. */
export const storedName = /\b[a-z\d]{12}\.(?:mp4|webm|mov|png|jpg|gif|webp|mp3|wav|ogg|m4a)\b/;

const letters = 'abcdefghijklmnopqrstuvwxyz0123456789';
const newName = (): string => Array.from({ length: 12 }, () => letters[randomInt(letters.length)]).join('');

export const unfinished = '.part';

export type Refusal = 'too large' | 'unsupported' | 'broken off';

/**
 * Writes a file to disk as it comes. `endingOf` judges it by its first bytes. With `toItsEnd` it is read on whatever is
 * wrong: a browser that is cut off while it sends never sees the answer. Any other sender might never come to an end.
 */
export async function receive(
  stream: Readable,
  folder: string,
  endingOf: (head: Buffer) => string | null | undefined,
  toItsEnd: boolean,
): Promise<{ file: string; size: number } | Refusal> {
  const name = newName();
  const part = join(folder, `${name}${unfinished}`);
  const target = await open(part, 'wx+');
  try {
    const size = await write(stream, target, toItsEnd);
    if (size === null) return 'broken off';
    if (size > largestMediaFile) return 'too large';
    const head = Buffer.alloc(Math.min(size, headBytes));
    await target.read(head, 0, head.length, 0);
    const ending = endingOf(head);
    if (!ending) return 'unsupported';
    await target.sync();
    await target.close();
    const file = `${name}.${ending}`;
    await renameFresh(part, join(folder, file));
    return { file, size };
  } finally {
    await target.close();
    await rm(part, { force: true });
  }
}

/**
 * Answers how many bytes came, null when the sender has gone. Once they are too many or the disk is full, they are only
 * counted, and those already written make room at once: the streamer's data lies on the same disk.
 */
async function write(stream: Readable, target: FileHandle, toItsEnd: boolean): Promise<number | null> {
  let size = 0;
  let failure: unknown;
  try {
    for await (const chunk of stream) {
      size += chunk.length;
      if (failure) continue;
      if (size > largestMediaFile) failure = 'too large';
      else failure = await target.appendFile(chunk).catch(error => error);
      if (failure) await target.truncate();
      if (failure && !toItsEnd) break;
    }
  } catch {
    return null;
  }
  if (failure && size <= largestMediaFile) throw failure;
  return size;
}
