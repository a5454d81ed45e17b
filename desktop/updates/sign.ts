import { createHash, type KeyLike, sign } from 'node:crypto';
import { type Release, signedText } from './release';

/** What tells installed programs of an installer. `file` is its address, absolute or beside this announcement. */
export function announce(version: string, file: string, installer: Uint8Array, privateKey: KeyLike): Release {
  const sha512 = createHash('sha512').update(installer).digest('hex');
  const release = { version, size: installer.length, sha512 };
  const signature = sign(null, Buffer.from(signedText(release)), privateKey).toString('base64');
  return { ...release, file, signature };
}
