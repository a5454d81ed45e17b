import { inflateRawSync } from 'node:zlib';

const endMark = Buffer.from('PK\x05\x06', 'latin1');
const entryMark = 0x02014b50;
/** What stands before the bytes of an entry, without its name. */
const headLength = 30;

/** The files of a zip archive, by their names; fails for what is none. */
export function unzip(archive: Buffer, mostBytes: number): Map<string, Buffer> {
  const end = archive.lastIndexOf(endMark);
  if (end < 0) throw new Error('Not an archive');
  const files = new Map<string, Buffer>();
  let left = mostBytes;
  let at = archive.readUInt32LE(end + 16);
  for (let count = archive.readUInt16LE(end + 10); count > 0; count--) {
    if (archive.readUInt32LE(at) !== entryMark) throw new Error('A damaged archive');
    const method = archive.readUInt16LE(at + 10);
    const packed = archive.readUInt32LE(at + 20);
    const [name, extra, comment] = [28, 30, 32].map(place => archive.readUInt16LE(at + place)) as [
      number,
      number,
      number,
    ];
    const head = archive.readUInt32LE(at + 42);
    const start = head + headLength + archive.readUInt16LE(head + 26) + archive.readUInt16LE(head + 28);
    const bytes = archive.subarray(start, start + packed);
    // A small archive can hold gigabytes of nothing.
    const content = method === 8 ? inflateRawSync(bytes, { maxOutputLength: Math.max(1, left) }) : bytes;
    left -= content.length;
    files.set(archive.toString('utf8', at + 46, at + 46 + name), content);
    at += 46 + name + extra + comment;
  }
  return files;
}
