import { lookup as resolve } from 'node:dns';
import { BlockList, isIP, type LookupFunction } from 'node:net';

const reserved = new BlockList();
for (const range of [
  '0.0.0.0/8',
  '10.0.0.0/8',
  '100.64.0.0/10',
  '127.0.0.0/8',
  '169.254.0.0/16',
  '172.16.0.0/12',
  '192.0.0.0/24',
  '192.0.2.0/24',
  '192.88.99.0/24',
  '192.168.0.0/16',
  '198.18.0.0/15',
  '198.51.100.0/24',
  '203.0.113.0/24',
  '224.0.0.0/3',
]) {
  const [address, bits] = range.split('/') as [string, string];
  reserved.addSubnet(address, Number(bits), 'ipv4');
}
// Forms that carry an address of the older kind, which could be any of the above.
reserved.addSubnet('2001::', 23, 'ipv6');
reserved.addSubnet('2001:db8::', 32, 'ipv6');
reserved.addSubnet('2002::', 16, 'ipv6');

const assigned = new BlockList();
assigned.addSubnet('2000::', 3, 'ipv6');

/** Whether an address lies out in the internet, and not on this computer or in its network. */
export function isPublicAddress(address: string): boolean {
  const kind = isIP(address);
  if (kind === 4) return !reserved.check(address, 'ipv4');
  return kind === 6 && assigned.check(address, 'ipv6') && !reserved.check(address, 'ipv6');
}

/**
 * Whether an address leads to this computer or into its network, as far as it tells by itself. What only the streamer's
 * own programs can reach is no place for a file or a server of somebody else to name.
 */
export function leadsHome(address: string): boolean {
  if (!URL.canParse(address.trim())) return true;
  const host = new URL(address.trim()).hostname.replace(/^\[|\]$/g, '').replace(/\.$/, '');
  if (isIP(host)) return !isPublicAddress(host);
  return !host.includes('.') || /\.(localhost|local|lan|home|internal|home\.arpa)$/i.test(host);
}

/** A name out in the internet stands for this computer or for something in its network. */
export class StandsForHome extends Error {}

const lookupWhere =
  (isAllowed: (address: string) => boolean): LookupFunction =>
  (name, options, done) => {
    resolve(name, { ...options, all: true }, (error, found) => {
      const allowed = (found ?? []).filter(({ address }) => isAllowed(address));
      const [first] = allowed;
      if (error || !first) done(error ?? new StandsForHome('Not a public address'), '', 0);
      else if (options.all) done(null, allowed);
      else done(null, first.address, first.family);
    });
  };

/**
 * Resolves names to public addresses only. The connection is made to the very address that was checked, so
 * a name that answers differently a moment later gains nothing.
 */
export const lookupPublic = lookupWhere(isPublicAddress);

/**
 * The same for `https:` alone. Some VPN programs give every name an address that is reserved for trying out networks, and
 * lead what is sent there on. Where to, nobody else can see, but only the named server has its certificate.
 */
export const lookupCertified = lookupWhere(
  address => isPublicAddress(address) || /^198\.1[89]\./.test(address),
);

/** The address to ask, or null when nothing may be asked there. */
export function publicUrl(text: string, base?: string): URL | null {
  let url: URL;
  try {
    url = new URL(text, base);
  } catch {
    return null;
  }
  // Servers of pictures answer both, and old records still carry the plain form.
  if (url.protocol === 'http:') url.protocol = 'https:';
  if (url.protocol !== 'https:' || url.port || url.username || url.password) return null;
  const host = url.hostname.replace(/^\[|\]$/g, '');
  return isIP(host) && !isPublicAddress(host) ? null : url;
}

const mostRedirects = 4;

/** Asks an address, and then wherever its answers lead: each one is checked like the first. */
export async function followRedirects<Answer extends object>(
  address: string,
  ask: (url: URL) => Promise<Answer | { movedTo: string } | null>,
): Promise<Answer | null> {
  let url = publicUrl(address);
  for (let redirects = 0; url && redirects <= mostRedirects; redirects++) {
    const answer = await ask(url);
    if (!answer || !('movedTo' in answer)) return answer;
    url = publicUrl(answer.movedTo, url.href);
  }
  return null;
}
