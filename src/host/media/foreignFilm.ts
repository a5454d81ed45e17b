import { type FileHandle, open } from 'node:fs/promises';

/** HEVC and ProRes: some browsers play them, so that the dashboard sees nothing wrong, and OBS doesn't. */
const foreignPicture = /stsd.{12}(hvc1|hev1|dvh1|dvhe|apc[hnso]|ap4[hx])/s;
/** Nor does it play Dolby sound. Many films have that behind a usual track, and only the first one is heard. */
const firstSound = /stsd.{12}(mp4a|ac-3|ec-3)/s;
const longestIndex = 16 * 1024 * 1024;

/** Whether a film, `.mp4` or `.mov`, holds what OBS can't play. */
export async function isForeignFilm(path: string): Promise<boolean> {
  const film = await open(path);
  try {
    const index = await readIndex(film);
    return foreignPicture.test(index) || (firstSound.exec(index)?.[1] ?? 'mp4a') !== 'mp4a';
  } finally {
    await film.close();
  }
}

/** What a film says of its tracks: a box that stands before the pictures or behind them. */
async function readIndex(film: FileHandle): Promise<string> {
  const head = Buffer.alloc(16);
  const { size } = await film.stat();
  for (let at = 0; at + head.length <= size; ) {
    await film.read(head, 0, head.length, at);
    const short = head.readUInt32BE(0);
    const length = short === 1 ? Number(head.readBigUInt64BE(8)) : short || size - at;
    if (head.toString('latin1', 4, 8) === 'moov') {
      const index = Buffer.alloc(Math.min(length, size - at, longestIndex));
      await film.read(index, 0, index.length, at);
      return index.toString('latin1');
    }
    if (length < 8) break;
    at += length;
  }
  return '';
}
