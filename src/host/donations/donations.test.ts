/*
 * Checks the choice of a rule by itself, and then the whole way of a donation from a socket to the
 * overlay and the statistics. For the second, a local WebSocket server plays the service and
 * speaks just enough of its protocol. That test is one long story: totals, the number of
 * connections and the host's clock carry over from step to step, so the order of the steps
 * matters. The clock moves only by `pass`, while the sockets need real time and are therefore
 * polled.
 */
import { once } from 'node:events';
import type { AddressInfo } from 'node:net';
import { expect, onTestFinished, test, vi } from 'vitest';
import { WebSocketServer } from 'ws';
import type { DonationRule } from '@/core/model/data/appData';
import { newDonationRule } from '@/core/model/data/newRecords';
import play from '../play/domain';
import stats from '../stats/domain';
import { startTestHost } from '../testing/testHost';
import { chooseRule } from './chooseRule';
import donations from './domain';

/**
 * The expectations below rest on the defaults: switched on, matching from the amount upwards, and
 * for any currency.
 */
const rule = (id: string, fields: Partial<DonationRule>): DonationRule => ({
  ...newDonationRule(),
  id,
  ...fields,
});

test('a donation sets off the rule for its amount, else the highest that it reaches, in its currency', () => {
  const rules = [
    rule('5+', { amount: 5 }),
    rule('50+', { amount: 50 }),
    rule('20', { amount: 20, match: 'exact' }),
    rule('20 ILS', { amount: 20, match: 'exact', currency: 'ils' }),
    rule('30+ EUR', { amount: 30, currency: 'EUR' }),
    rule('off', { amount: 60, enabled: false }),
  ];
  const chosen = (amount: number, currency = 'USD') => chooseRule(rules, { amount, currency })?.id;
  // 20 takes the exact rule although 5+ is reached as well, and 20.5 falls back to 5+. 49 skips
  // the rule for euros, and 1000 skips the one for 60, which is off.
  expect([4.99, 5, 20, 20.5, 49, 50, 1000].map(amount => chosen(amount))).toEqual([
    undefined,
    '5+',
    '20',
    '5+',
    '5+',
    '50+',
    '50+',
  ]);
  // Two exact rules fit 20 ILS, and the one that names the currency wins, whatever its case. For
  // 35 EUR the higher amount, 30, beats 5.
  expect([chosen(20, 'ILS'), chosen(35, 'EUR')]).toEqual(['20 ILS', '30+ EUR']);
});

test('donations come in once each, are shown and counted; a test is only shown', async () => {
  let refused = 0;
  let isBusy = false;
  const service = new WebSocketServer({
    host: '127.0.0.1',
    port: 0,
    // A refusal with 429 is what the listener reports as busy. Refused attempts never reach the
    // connection handler, so `tokens` doesn't count them.
    verifyClient: (_, answer) => {
      if (isBusy) refused++;
      answer(!isBusy, 429);
    },
  });
  await once(service, 'listening');
  const tokens: (string | null)[] = [];
  let silent = false;
  service.on('connection', (socket, { url }) => {
    tokens.push(new URL(url!, 'ws://x').searchParams.get('token'));
    if (silent) return;
    socket.send('0{"sid":"1","pingInterval":25000,"pingTimeout":5000}');
    socket.send('40');
  });
  onTestFinished(() => {
    for (const client of service.clients) client.terminate();
    service.close();
    vi.unstubAllEnvs();
  });
  // Must be set before the settings are saved, since the address is read when a connection is
  // made.
  vi.stubEnv('TAVRO_STREAMLABS', `ws://127.0.0.1:${(service.address() as AddressInfo).port}`);

  const host = await startTestHost({ donations, play, stats });
  onTestFinished(() => host.stop());
  const { data, live } = host.context;
  data.update('donations', {
    enabled: true,
    token: 'secret',
    rules: [rule('a', { text: '{שם}: {סכום} {הודעה}' })],
  });
  const state = () => live.read('integrations').streamlabs?.status;
  await expect.poll(state).toBe('ok');
  expect(tokens).toEqual(['secret']);

  const overlay = await host.page({ t: 'hello', role: 'overlay', orientation: 'portrait', link: 'screen-1' });
  const donation = { _id: 'd1', name: 'Dana', amount: '20', currency: 'USD', message: 'Go!' };
  const say = (message: object) => {
    for (const client of service.clients) client.send(`42${JSON.stringify(['event', message])}`);
  };
  // Only the first of these four counts: the second repeats its id, the third is no donation, and
  // the amount of the fourth is no number.
  say({ type: 'donation', message: [donation] });
  say({ type: 'donation', message: [donation] });
  say({ type: 'follow', message: [{ name: 'Somebody' }] });
  say({ type: 'donation', message: [{ _id: 'd2', name: 'Dana', amount: 'many' }] });
  const { play: shown } = await overlay.next('action');
  expect(shown).toMatchObject({ screen: 1, who: { name: 'Dana' } });
  expect(shown.text).toContain('Go!');
  await expect.poll(() => live.read('stats').donationsMonth).toEqual({ USD: 2000 });
  expect(live.read('stats').last.donation).toMatchObject({ amount: 20, user: { name: 'Dana' } });

  // A donation marked as a test becomes the latest one, but the month's total stays at 2000, which
  // is 20 dollars in cents.
  say({ type: 'donation', message: [{ ...donation, _id: 'd3', amount: '500', isTest: true }] });
  await expect.poll(() => live.read('stats').last.donation).toMatchObject({ amount: 500 });
  expect(live.read('stats').donationsMonth).toEqual({ USD: 2000 });

  expect(await host.ask('POST', '/api/donations/a/test')).toEqual({ ok: true });
  expect(live.read('stats').donationsMonth).toEqual({ USD: 2000 });
  expect(await host.ask('POST', '/api/donations/gone/test')).toMatchObject({ ok: false });

  // The computer stands still while somebody gives, and the clock goes on before anything is read.
  await new Promise(resolve => setTimeout(resolve));
  say({ type: 'donation', message: [{ ...donation, _id: 'd4' }] });
  // 120 seconds exceed the 85 of silence that are allowed (60 and one ping interval of 25). The
  // line survives because the check lets the waiting message be read first.
  host.clock.pass(120_000);
  await expect.poll(() => live.read('stats').donationsMonth).toEqual({ USD: 4000 });
  expect([state(), tokens.length]).toEqual(['ok', 1]);

  // The service goes away and comes back.
  for (const client of service.clients) client.terminate();
  await expect.poll(state).toBe('error');
  host.clock.pass(10_000);
  await expect.poll(state).toBe('ok');

  // The network goes again before the service has said a word.
  silent = true;
  for (const client of service.clients) client.terminate();
  await expect.poll(state).toBe('error');
  host.clock.pass(10_000);
  await expect.poll(() => tokens.length).toBe(3);
  silent = false;
  await expect
    .poll(() => {
      // No greeting came, so the line ends after 60 seconds of silence and is dialled again 10
      // later; the clock has to be pushed on until then.
      host.clock.pass(10_000);
      return state();
    })
    .toBe('ok');

  // Asked too often, it is left alone for a minute.
  isBusy = true;
  for (const client of service.clients) client.terminate();
  await expect.poll(state).toBe('error');
  host.clock.pass(10_000);
  await expect.poll(() => live.read('integrations').streamlabs?.message).toContain('עמוס');
  host.clock.pass(50_000);
  isBusy = false;
  // 60 seconds are needed after a 429, and only 50 have passed: there has been no second attempt.
  expect([state(), refused]).toEqual(['error', 1]);
  host.clock.pass(10_000);
  await expect.poll(state).toBe('ok');
  tokens.length = 0;

  // Saved as it was, as its button for a new connection does; a changed rule leaves the connection alone.
  data.update('donations', { ...data.current.donations });
  await expect.poll(() => tokens.length).toBe(1);
  await expect.poll(state).toBe('ok');
  data.update('donations', { ...data.current.donations, rules: [] });
  // A new connection would show as 'connecting' first.
  expect(state()).toBe('ok');
});
