import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { expect, test } from 'vitest';
import { startTestHost } from '../testing/testHost';
import webhooks from './domain';

const roses = {
  type: 'gift',
  user: { id: 'noa', name: 'Noa' },
  gift: 'Rose',
  coins: 1,
  count: 5,
} as const;

test('addresses get the event, and one that stays silent ends after five seconds', async () => {
  const heard: { method?: string; url?: string; body: string }[] = [];
  const server = createServer((request, response) => {
    let body = '';
    request.on('data', part => {
      body += part;
    });
    request.on('end', () => {
      const { method, url } = request;
      heard.push({ method, url, body });
      if (url !== '/silent') response.writeHead(url === '/gone' ? 404 : 200).end('thanks');
    });
  });
  await new Promise<void>(resolve => server.listen(0, '127.0.0.1', resolve));
  const address = `http://127.0.0.1:${(server.address() as AddressInfo).port}`;
  const host = await startTestHost({ webhooks });
  const { player } = host.context;
  const call = (path: string, method: 'GET' | 'POST' = 'POST') =>
    player.play({ what: 'webhook', url: address + path, method, event: roses });

  expect(await call('/live')).toEqual({ ok: true });
  expect(JSON.parse(heard[0]!.body)).toEqual({ event: roses, text: 'Rose ×5' });
  expect(await call('/wheel?user=noa', 'GET')).toEqual({ ok: true });
  expect(heard[1]).toEqual({ method: 'GET', url: '/wheel?user=noa', body: '' });
  expect(await host.ask('POST', '/api/webhook/test', { url: `${address}/test` })).toEqual({ ok: true });
  expect(JSON.parse(heard[2]!.body)).toMatchObject({ event: { type: 'test', user: { id: 'test_user' } } });
  expect(await call('/gone')).toEqual({ ok: false, message: 'השרת ענה בשגיאה 404.' });

  const silent = call('/silent');
  await expect.poll(() => heard.length).toBe(5);
  host.clock.pass(5000);
  expect(await silent).toEqual({ ok: false, message: expect.stringContaining('תוך 5 שניות') });
  server.closeAllConnections();
  await new Promise(resolve => server.close(resolve));
  expect(await call('/live')).toEqual({ ok: false, message: expect.stringContaining('השרת לא ענה') });
  expect(await host.ask('POST', '/api/webhook/test', { url: 'file:///etc/passwd' })).toMatchObject({
    ok: false,
  });
  await host.stop();
});
