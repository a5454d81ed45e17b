import { fillTemplate, type TextSubject } from '../../events/eventText';

/**
 * An address with viewer and gift in its path and query. Viewers choose their names, so what stands in them can neither
 * lead it to another server nor add a part to it, nor take one away, as ".." does however it is encoded.
 */
export function fillAddress(address: string, subject: TextSubject, parameters?: string): string {
  const [server = ''] = /^\s*https?:[\s/\\]*[^/\\?#]*/i.exec(address) ?? [];
  const rest = address.slice(server.length).replace(/\{[^{}]*\}/g, token => {
    const filled = fillTemplate(token, subject, parameters);
    if (filled === token) return token;
    // Half an emoji can't be encoded, and marks of direction are for readers.
    const value = filled.replace(/[\p{Cs}\u2066-\u2069]/gu, '');
    return /^\.+$/.test(value) ? '' : encodeURIComponent(value);
  });
  return server + rest;
}
