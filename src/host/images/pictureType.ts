const signs: readonly (readonly [type: string, at: number, bytes: string])[] = [
  ['image/png', 0, '\x89PNG'],
  ['image/jpeg', 0, '\xff\xd8\xff'],
  ['image/gif', 0, 'GIF8'],
  ['image/webp', 8, 'WEBP'],
  ['image/avif', 4, 'ftypavif'],
  ['image/avif', 4, 'ftypavis'],
];

export const pictureTypes: ReadonlySet<string> = new Set(signs.map(([type]) => type));

/** By the bytes themselves: what a server says of them is only a claim. Drawings that can hold scripts are none. */
export function pictureType(bytes: Buffer): string | null {
  const sign = signs.find(([, at, text]) => bytes.toString('latin1', at, at + text.length) === text);
  return sign?.[0] ?? null;
}
