/**
 * What a link needs whose address came from outside: from a message, a stored record, a viewer. Null when the
 * address isn't a secure web page; then there is no link. The page it opens can't reach back into this one.
 */
export function externalLink(address: string): { href: string; target: '_blank'; rel: string } | null {
  try {
    const { protocol, href } = new URL(address);
    return protocol === 'https:' ? { href, target: '_blank', rel: 'noopener noreferrer' } : null;
  } catch {
    return null;
  }
}
