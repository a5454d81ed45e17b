import { deflateRawSync, inflateRawSync } from 'node:zlib';
import type { SqlValue } from '../contract';
import type { TextChange } from './textChange';

/** What has changed since the last note, in the order in which it was written down. */
export interface Note {
  document(name: string, version: number, change: TextChange): void;
  /** As it is run on its table. */
  statement(text: string, values: readonly SqlValue[]): void;
  readonly isEmpty: boolean;
  /** Packs what was written down, and begins the next one. */
  pack(): Uint8Array;
  /** Drops what was written down. The next one can be read without those before it. */
  beginAnew(): void;
}

type Line =
  string | [statement: number, ...values: SqlValue[]] | [name: string, version: number, change: TextChange];

/** Much of a note has just been said in the one before it, with other figures: packed by that it takes half the room. */
const lengthRecalled = 32 * 1024;
const recalled = (bytes: Buffer): Buffer => Buffer.from(bytes.subarray(-lengthRecalled));

/** Thousands of short texts a second: joined, they would be a long one, which is slow to make, each time anew. */
export function newNote(): Note {
  let bytes = Buffer.allocUnsafe(64 * 1024);
  let length = 0;
  let before: Buffer | undefined;
  const statements = new Map<string, number>();

  function write(line: Line): void {
    const text = JSON.stringify(line);
    // No character takes more than three bytes for each of its units.
    const needed = length + text.length * 3 + 1;
    if (needed > bytes.length) {
      const longer = Buffer.allocUnsafe(needed * 2);
      bytes.copy(longer, 0, 0, length);
      bytes = longer;
    }
    length += bytes.write(text, length);
    bytes[length++] = lineEnd;
  }

  function clear(): void {
    statements.clear();
    length = 0;
    before = undefined;
  }

  return {
    document: (...line) => write(line),
    statement(text, values) {
      let number = statements.get(text);
      if (number === undefined) {
        number = statements.size;
        statements.set(text, number);
        write(text);
      }
      write([number, ...values]);
    },
    get isEmpty() {
      return length === 0;
    },
    pack() {
      const plain = bytes.subarray(0, length);
      const packed = deflateRawSync(plain, { level: 1, dictionary: before });
      clear();
      before = recalled(plain);
      return packed;
    },
    beginAnew: clear,
  };
}

const lineEnd = '\n'.charCodeAt(0);

/** Reads notes in their order. One that stands alone needs none before it, and isn't misled by any. */
export function noteReader(to: Pick<Note, 'document' | 'statement'>): (packed: Uint8Array) => void {
  let before: Buffer | undefined;
  return packed => {
    const plain = inflateRawSync(packed, { dictionary: before });
    before = recalled(plain);
    const statements: string[] = [];
    for (const text of plain.toString().split('\n')) {
      if (!text) continue;
      const line: Line = JSON.parse(text);
      if (typeof line === 'string') statements.push(line);
      else if (typeof line[0] === 'string') to.document(...(line as [string, number, TextChange]));
      else to.statement(statements[line[0]]!, line.slice(1) as SqlValue[]);
    }
  };
}
