/** Whether the fault lies in what was to be written, and not with the disk or the file. */
export function isOwnFault(error: unknown): boolean {
  const code = String((error as { code?: unknown } | null)?.code ?? '');
  // The driver has no name for a value of the wrong type.
  return !code.includes('SQLITE') || /^SQLITE_(ERROR|MISMATCH|CONSTRAINT)|_3091$/.test(code);
}
