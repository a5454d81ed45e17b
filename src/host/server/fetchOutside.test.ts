/*
 * Checks which names `fetchOutside` asks when every lookup answers with this computer's own
 * address. A small server notes the method and host of each request, so a refused name shows by
 * its absence as well as by its error.
 */
import dns from 'node:dns';
import { once } from 'node:events';
import { createServer } from 'node:http';
import { syncBuiltinESMExports } from 'node:module';
import type { AddressInfo, LookupFunction } from 'node:net';
import { expect, onTestFinished, test, vi } from 'vitest';
import { StandsForHome } from '../images/publicAddress';
import { fetchOutside } from './fetchOutside';

test('a name out in the internet that stands for this computer is not asked, and one at home is', async () => {
  const asked: string[] = [];
  const server = createServer(({ method, headers: { host } }, response) => {
    asked.push(`${method} ${host?.split(':')[0]}`);
    response.writeHead(204).end();
  }).listen(0, '127.0.0.1');
  await once(server, 'listening');
  // Answers with a list of addresses, the form that a lookup for all of them has.
  const everythingIsHere: LookupFunction = (_name, _options, done) =>
    done(null, [{ address: '127.0.0.1', family: 4 }]);
  const lookup = vi.spyOn(dns, 'lookup').mockImplementation(everythingIsHere as never);
  // Carries the replaced `dns.lookup` over to modules that import it by name; without this they
  // would keep the real one. The same call after the test brings the real one back to them.
  syncBuiltinESMExports();
  onTestFinished(() => {
    lookup.mockRestore();
    syncBuiltinESMExports();
    server.close();
  });
  const { port } = server.address() as AddressInfo;
  const ask = (name: string) =>
    fetchOutside(new URL(`http://${name}:${port}/`), 1, {
      method: 'POST',
      signal: AbortSignal.timeout(5000),
    });

  await expect(ask('evil.example.com')).rejects.toThrow(StandsForHome);
  for (const name of ['localhost', 'gaming-pc', '127.0.0.1']) expect((await ask(name)).ok).toBe(true);
  expect(asked).toEqual(['POST localhost', 'POST gaming-pc', 'POST 127.0.0.1']);
});
