/** With a save a page says in this header which version it has built on. */
export const basedOnHeader = 'x-based-on';

/** A short mark of a JSON value. Both sides know it by its text, down to the order of its fields. */
export function versionMark(value: unknown): string {
  const text = JSON.stringify(value) ?? '';
  let [one, other] = [0xdeadbeef, 0x41c6ce57];
  // Two letters at a time, as a long list is marked within the click that saves it.
  for (let place = 0; place < text.length; place += 2) {
    const code = text.charCodeAt(place) | (text.charCodeAt(place + 1) << 16);
    one = Math.imul(one ^ code, 2654435761);
    other = Math.imul(other ^ code, 1597334677);
  }
  return [text.length, one >>> 0, other >>> 0].map(part => part.toString(36)).join('-');
}
