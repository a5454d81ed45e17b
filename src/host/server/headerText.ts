/** A text that a page sent as a header, where it can only stand written like an address. */
export function headerText(header: string | string[] | undefined): string {
  const text = String(header ?? '');
  try {
    return decodeURIComponent(text);
  } catch {
    return text;
  }
}
