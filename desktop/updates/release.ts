import { createHash, createPublicKey, verify } from 'node:crypto';
import { createReadStream } from 'node:fs';
import { mkdir, open, readdir, rm } from 'node:fs/promises';
import { join } from 'node:path';
import { z } from 'zod';
import { renameFresh } from '@/host/server/renameFresh';

/** Where new versions are announced, and the maker's key that their announcements are signed with. */
export interface UpdateSource {
  address: string;
  /** Ed25519, as the Base64 text of its DER form. */
  publicKey: string;
}

const announcement = z.object({
  version: z.string().regex(/^\d{1,5}\.\d{1,5}\.\d{1,5}$/),
  /** The installer's address, absolute or beside the announcement. */
  file: z.string().min(1).max(500),
  size: z
    .int()
    .positive()
    .max(2 ** 31),
  sha512: z.string().regex(/^[0-9a-f]{128}$/),
  /** Base64, over `signedText`. */
  signature: z.string().max(200),
});
export type Release = z.infer<typeof announcement>;

/** What the signature covers: a file can't be passed off as another version, or exchanged. */
export const signedText = ({ version, size, sha512 }: Omit<Release, 'file' | 'signature'>): string =>
  `TAVRO ${version} ${size} ${sha512}`;

const answerMs = 20_000;

/** The newest release. Throws when it can't be read or the maker hasn't signed it. */
export async function newestRelease({ address, publicKey }: UpdateSource): Promise<Release> {
  const response = await fetch(address, { cache: 'no-store', signal: AbortSignal.timeout(answerMs) });
  if (!response.ok) throw new Error(`The answer was ${response.status}`);
  const release = announcement.parse(await response.json());
  const key = createPublicKey({ key: Buffer.from(publicKey, 'base64'), format: 'der', type: 'spki' });
  if (!verify(null, Buffer.from(signedText(release)), key, Buffer.from(release.signature, 'base64'))) {
    throw new Error('The release is not signed by the maker');
  }
  return { ...release, file: new URL(release.file, address).href };
}

/**
 * Loads the installer into a folder of its own and answers its path; one that lies there whole is kept. Nothing gets
 * the name of a program before every byte of it is checked.
 */
export async function fetchInstaller(
  release: Release,
  folder: string,
  onProgress: (percent: number) => void,
): Promise<string> {
  const name = `TAVRO-${release.version}.exe`;
  const path = join(folder, name);
  await mkdir(folder, { recursive: true });
  for (const older of await readdir(folder)) {
    if (older !== name) await rm(join(folder, older), { recursive: true, force: true });
  }
  if (await isWhole(path, release)) return path;

  const part = `${path}.part`;
  const response = await fetch(release.file);
  if (!response.ok || !response.body) throw new Error(`The answer was ${response.status}`);
  const hash = createHash('sha512');
  let size = 0;
  const file = await open(part, 'w');
  try {
    for await (const chunk of response.body) {
      size += chunk.length;
      if (size > release.size) throw new Error('The file is larger than announced');
      hash.update(chunk);
      await file.writeFile(chunk);
      onProgress((100 * size) / release.size);
    }
  } finally {
    await file.close();
  }
  if (hash.digest('hex') !== release.sha512) throw new Error('The file is not the one that was announced');
  await renameFresh(part, path);
  return path;
}

/** Whether the file is the signed one, to the last byte. */
export async function isWhole(path: string, { sha512 }: Release): Promise<boolean> {
  const hash = createHash('sha512');
  try {
    for await (const chunk of createReadStream(path)) hash.update(chunk);
  } catch {
    return false;
  }
  return hash.digest('hex') === sha512;
}
