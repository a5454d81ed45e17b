import { deflateRawSync, inflateRawSync } from 'node:zlib';
import type { SqlValue } from '../contract';
import type { TextChange } from './textChange';

/** What has changed since the last note, in the order in which it was written down. */
export interface Note {
  document(name: string, version: number, change: TextChange): void;
  /** As it is run on its table. */
  statement(text: string, values: readonly SqlValue[]): void;
  readonly isEmpty: boolean;
  /** Packs what was written down, and begins anew. */
  pack(): Uint8Array;
}

type Line =
  string | [statement: number, ...values: SqlValue[]] | [name: string, version: number, change: TextChange];

/** Thousands of short texts a second: joined, they would be a long one, which is slow to make, each time anew. */
export function newNote(): Note {
  let bytes = Buffer.allocUnsafe(64 * 1024);
  let length = 0;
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
      const packed = deflateRawSync(bytes.subarray(0, length), { level: 1 });
      statements.clear();
      length = 0;
      return packed;
    },
  };
}

const lineEnd = '\n'.charCodeAt(0);

export function readNote(packed: Uint8Array, to: Pick<Note, 'document' | 'statement'>): void {
  const statements: string[] = [];
  for (const text of inflateRawSync(packed).toString().split('\n')) {
    if (!text) continue;
    const line: Line = JSON.parse(text);
    if (typeof line === 'string') statements.push(line);
    else if (typeof line[0] === 'string') to.document(...(line as [string, number, TextChange]));
    else to.statement(statements[line[0]]!, line.slice(1) as SqlValue[]);
  }
}
