import type { networkInterfaces } from 'node:os';

/** Networks between programs of this computer, which no phone is in. */
const inner =
  /vethernet|virtualbox|vmware|vmnet|docker|podman|^br-|^veth|virbr|wsl|hyper-v|^utun|^tun|^tap|wireguard|tailscale|zerotier|hamachi|^bridge/i;

/** Where devices of the same network find this computer: the likeliest address first. */
export function addressesOf(interfaces: ReturnType<typeof networkInterfaces>): string[] {
  const found = Object.entries(interfaces).flatMap(([name, addresses = []]) =>
    addresses
      .filter(({ family, internal, address }) => family === 'IPv4' && !internal && !isUnassigned(address))
      .map(({ address }) => ({ address, place: (inner.test(name) ? 10 : 0) + rangeOf(address) })),
  );
  const real = found.filter(({ place }) => place < 10);
  return (real.length ? real : found).sort((a, b) => a.place - b.place).map(({ address }) => address);
}

/** What a computer gives itself when no router answers. */
const isUnassigned = (address: string) => address.startsWith('169.254.');

/** Most routers at home give the first; companies and providers the others. */
const ranges = [/^192\.168\./, /^10\./, /^172\.(1[6-9]|2\d|3[01])\./];
function rangeOf(address: string): number {
  const place = ranges.findIndex(range => range.test(address));
  return place < 0 ? ranges.length : place;
}
