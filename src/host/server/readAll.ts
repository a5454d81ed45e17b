import type { Readable } from 'node:stream';

/**
 * The bytes of a body, or null when there are more than it may have. It is read to its end in any case: a browser
 * that is cut off while it sends never sees the answer.
 */
export async function readAll(body: Readable, mostBytes: number): Promise<Buffer | null> {
  const chunks: Buffer[] = [];
  let size = 0;
  for await (const chunk of body) {
    size += chunk.length;
    if (size <= mostBytes) chunks.push(chunk);
    else chunks.length = 0;
  }
  return size <= mostBytes ? Buffer.concat(chunks) : null;
}
