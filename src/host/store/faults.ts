/** The driver names only some of the finer kinds of a fault. In their numbers the last byte is what they are a kind of. */
const kinds: Readonly<Record<number, string>> = {
  1: 'SQLITE_ERROR',
  5: 'SQLITE_BUSY',
  8: 'SQLITE_READONLY',
  10: 'SQLITE_IOERR',
  11: 'SQLITE_CORRUPT',
  13: 'SQLITE_FULL',
  14: 'SQLITE_CANTOPEN',
  19: 'SQLITE_CONSTRAINT',
  20: 'SQLITE_MISMATCH',
  26: 'SQLITE_NOTADB',
  // The index of the log found no room.
  4874: 'SQLITE_FULL',
};

/** The code of an error of the database or of the system; empty for any other. */
export function codeOf(error: unknown): string {
  const { code, rawCode = 0 } = (error ?? {}) as { code?: unknown; rawCode?: number };
  return kinds[rawCode] ?? kinds[rawCode & 255] ?? String(code ?? '');
}

/** Whether the fault lies in what was to be written, and not with the disk or the file. */
export function isOwnFault(error: unknown): boolean {
  const code = codeOf(error);
  return !code.includes('SQLITE') || /^SQLITE_(ERROR|MISMATCH|CONSTRAINT)/.test(code);
}
