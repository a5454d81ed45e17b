/*
 * Tests what the streamer sets off by hand, together with the feed, alerts and like bursts that it
 * passes through. Most tests open overlay and dashboard pages on a test host, send events by API
 * or directly on the road, and compare the messages that each page got. Time moves only where a
 * test passes the host's clock on, while messages travel on their own, hence the polling and the
 * waits for a page to catch up.
 */
import { expect, test } from 'vitest';
import type { EventOutcome, LiveAlert, LiveEvent } from '@/core/model/events/events';
import { newWidget } from '@/core/model/widgets/newWidget';
import type { WidgetSettings } from '@/core/model/widgets/widget';
import alerts from '../alerts/domain';
import feed from '../feed/domain';
import { startTestHost, type TestPage } from '../testing/testHost';
import live from './domain';
import { readSimulated } from './simulated';

const noa = { id: 'noa', name: 'Noa' };
const overlay = { t: 'hello', role: 'overlay', orientation: 'portrait' } as const;
const open = () => startTestHost({ alerts, feed, live });
/**
 * Gives only the items that came one by one; those inside a 'history' message are not counted.
 */
const items = (page: TestPage) =>
  page.messages.flatMap(message => (message.t === 'event' ? [message.item] : []));
const alertsOf = (page: TestPage) =>
  page.messages.flatMap(message => (message.t === 'alert' ? [message.alert] : []));

test('takes made-up events as the room would send them, and refuses half ones', () => {
  // What is left lacks the id, not the name, so a user without an id must be refused.
  const { id, ...nameless } = noa;
  for (const refused of [
    null,
    [],
    'gift',
    { type: 'gift', user: noa, gift: 'Rose', coins: 1 },
    { type: 'gift', user: noa, gift: ' ', coins: 1, count: 1 },
    { type: 'gift', user: noa, gift: 'Rose', coins: 1, count: 1.5 },
    { type: 'like', user: noa, count: 0 },
    { type: 'like', user: nameless, count: 5 },
    { type: 'chat', user: noa, text: '' },
    { type: 'viewers', count: 5 },
    { type: 'constructor', user: noa },
  ])
    expect(readSimulated(refused)).toBe(null);

  // The id is trimmed, freed of its "@" signs and put in lower case, and stands in for the missing
  // name. A team level of 0, a moderator flag that is not a boolean and a text on a join are
  // dropped without refusing the event.
  expect(
    readSimulated({ type: 'join', user: { id: ' @@Noa ', teamLevel: 0, moderator: 'yes' }, text: 'x' }),
  ).toEqual({
    type: 'join',
    user: { id: 'noa', name: 'noa' },
  });
  // The gift is written in lower case, yet its picture has to be found.
  const gift = { type: 'gift', user: noa, gift: 'rose', coins: 100_000, count: 99 };
  expect(readSimulated(gift)).toMatchObject({
    coins: 100_000,
    count: 99,
    image: expect.stringContaining('https://'),
  });
  expect(readSimulated({ ...gift, giftId: 7 })).toMatchObject({ giftId: 7 });
  // A gift of the streamer's region comes with its picture too, and of two with one name it is the one picked.
  const listed = [5, 9].map(coins => ({ id: coins, name: 'Local Hero', coins, image: `/${coins}.png` }));
  // Both listed gifts have the same name, so the price decides: 9 coins lead to the gift with id
  // 9.
  expect(readSimulated({ ...gift, gift: 'local hero', coins: 9 }, () => listed)).toMatchObject({
    giftId: 9,
    image: '/9.png',
  });
});

test('a test shows an alert, answers what it set off, and can be shown again under a new id', async () => {
  const host = await open();
  const [screen, dashboard] = [await host.page(overlay), await host.page()];
  const roses = {
    type: 'gift',
    user: { ...noa, moderator: true, teamLevel: 7 },
    gift: 'Rose',
    coins: 1,
    count: 5,
  };
  // The alert is true only because an overlay is open by now; the test after this one covers the
  // case without.
  expect(await host.ask('POST', '/api/simulate', roses)).toEqual({
    ok: true,
    result: { automations: [], vips: [], games: [], alert: true, points: 0 },
  });
  expect(await host.ask('POST', '/api/simulate', { type: 'chat', user: noa, text: 'hi' })).toMatchObject({
    result: { alert: false },
  });
  await dashboard.caughtUp();
  const [chat, gift] = [(await dashboard.next('event')).item, items(dashboard)[0]!];
  expect(chat.event.type).toBe('chat');

  expect(await host.ask('POST', `/api/replay/${gift.id}`)).toEqual({ ok: true });
  // A chat message has no alert and no kept play, so there is nothing to show although it stands
  // in the feed.
  expect(await host.ask('POST', `/api/replay/${chat.id}`)).toMatchObject({ ok: false });
  expect(await host.ask('POST', '/api/replay/1')).toMatchObject({ ok: false });
  await expect.poll(() => alertsOf(screen).length).toBe(2);
  const [first, again] = alertsOf(screen) as [LiveAlert, LiveAlert];
  expect(first).toMatchObject({
    kind: 'gift',
    text: 'Rose ×5',
    gift: 'Rose',
    coins: 5,
    count: 5,
    user: { id: 'noa', name: 'Noa', avatar: '', moderator: true, teamLevel: 7 },
  });
  // Apart from the new id and the mark, a replay must equal the first alert in full.
  expect(again).toEqual({ ...first, id: again.id, replayed: true });
  expect(again.id).toBeGreaterThan(first.id);

  await screen.close();
  const unseen = { ok: false, message: expect.stringContaining('אוברליי') };
  // Polled, as the host may hear of the closed page only after a moment and would answer ok until
  // then.
  await expect.poll(() => host.ask('POST', `/api/replay/${gift.id}`)).toEqual(unseen);
  await host.stop();
});

test('a test is told of an alert only where a widget shows it', async () => {
  const host = await open();
  const { data } = host.context;
  const [profile] = data.current.profiles;
  // Leaves the profile with one alerts widget of the given settings, or with none for null, then
  // simulates a gift and returns whether the host counts its alert as shown.
  const isAlert = async (settings: WidgetSettings | null) => {
    const widgets = settings ? [{ ...newWidget('alerts'), settings }] : [];
    data.update('profiles', [{ ...profile!, widgets }]);
    const rose = { type: 'gift', user: noa, gift: 'Rose', coins: 1, count: 5 };
    const answer = await host.ask<{ result: EventOutcome }>('POST', '/api/simulate', rose);
    return answer.result.alert;
  };
  // No link is open yet.
  expect(await isAlert({})).toBe(false);
  await host.page(overlay);
  // The gift is worth 1 × 5 = 5 coins: enough without a minimum of one's own, too little for 6,
  // and without a widget nothing can show it.
  expect([await isAlert({}), await isAlert({ minCoins: 6 }), await isAlert(null)]).toEqual([
    true,
    false,
    false,
  ]);
  await host.stop();
});

test('an entrance can be shown again as long as its event stands in the feed', async () => {
  const host = await open();
  const { road, services } = host.context;
  const [screen, dashboard] = [await host.page(overlay), await host.page()];
  road.join('entrances', 'whole', ({ event, outcome }) => {
    if (event.type !== 'join') return;
    // A step that plays for every gift of a long combo is kept once, as it was played last, and told with its count.
    for (const text of ['hi', 'hello']) {
      // Runs twice for one event, which the feed tells as 'Noa ×2'.
      outcome.vips.push('Noa');
      // Both rounds keep their play under the same key, so the second replaces the first and a
      // replay says 'hello'.
      services
        .find('feed')!
        .keepPlay(outcome, 'entrance 7', { t: 'vip', play: { id: 1, media: '/media/noa.mp4', text } });
    }
  });
  road.handle({ type: 'join', user: noa }, { source: 'live' });
  const { item } = await dashboard.next('event');
  expect(item).toMatchObject({ fired: { automations: [], vips: ['Noa ×2'] }, again: true });
  expect(await host.ask('POST', `/api/replay/${item.id}`)).toEqual({ ok: true });
  // The kept id is replaced when the play is sent again, so only its type is checked.
  expect((await screen.next('vip')).play).toEqual({
    id: expect.any(Number),
    media: '/media/noa.mp4',
    text: 'hello',
  });

  // The feed holds 60 items, so 60 follows push the entrance out and its replay must be refused.
  for (let count = 0; count < 60; count++) road.handle({ type: 'follow', user: noa }, { source: 'live' });
  expect(await host.ask('POST', `/api/replay/${item.id}`)).toMatchObject({ ok: false });
  await host.stop();
});

test('likes reach the widgets that show them in gathered bursts, and the feed as one item a viewer', async () => {
  const host = await open();
  const { road } = host.context;
  const links = ['likeFountain', 'chat', 'likeAlert'];
  // Each page opens the link of a single widget; the chat page is there to show that bursts pass
  // it by.
  const [screen, chat, alert] = await Promise.all(links.map(link => host.page({ ...overlay, link })));
  const dashboard = await host.page();
  const like = (id: string, count: number): LiveEvent => ({ type: 'like', user: { id, name: id }, count });
  for (const [id, count] of [
    ['a', 5],
    ['b', 1],
    ['a', 10],
  ] as const)
    road.handle(like(id, count), { source: 'live' });
  // Not a like, so it must leave no trace in the burst.
  road.handle({ type: 'viewers', count: 9 }, { source: 'live' });
  host.clock.pass(250);
  // The likes of 'a' add up to 5 + 10 = 15, and 'a' stays first because a map keeps the place of a
  // key that is set again.
  expect((await screen!.next('likes')).likes).toEqual([
    { id: 'a', name: 'a', avatar: '', count: 15 },
    { id: 'b', name: 'b', avatar: '', count: 1 },
  ]);
  expect((await alert!.next('likes')).likes).toHaveLength(2);
  // Only once the page has caught up does the lack of a likes message prove anything.
  await chat!.caughtUp();
  expect(chat!.messages.filter(({ t }) => t === 'likes')).toEqual([]);
  // After 250 ms the bursts are out, but the feed gathers for longer.
  expect(items(dashboard)).toEqual([]);
  // Who tests sees it at once, together with what was waiting.
  await host.ask('POST', '/api/simulate', like('b', 4));
  // The one like that 'b' had waiting joins the four simulated ones: 1 + 4 = 5.
  expect((await dashboard.next('event')).item.event).toMatchObject({ user: { id: 'b' }, count: 5 });
  host.clock.pass(3000);
  await expect
    .poll(() => items(dashboard).map(({ event }) => 'count' in event && event.count))
    .toEqual([5, 15]);

  // In a full room those who like the most stand for all.
  for (let count = 1; count <= 20; count++) road.handle(like(`${count}`, count), { source: 'live' });
  host.clock.pass(3000);
  await dashboard.caughtUp();
  // Leaves out the two items from before. Of twenty viewers just three get an item, the highest
  // count first.
  expect(items(dashboard).slice(2)).toMatchObject([20, 19, 18].map(count => ({ event: { count } })));
  await host.stop();
});

test('in a storm the dashboard gets the whole feed now and then instead of every item', async () => {
  const host = await open();
  const dashboard = await host.page();
  for (let count = 0; count < 500; count++)
    host.context.road.handle({ type: 'chat', user: noa, text: String(count) }, { source: 'live' });
  // Remembers how many messages there were, so that the history awaited below is one sent after
  // the storm and not an earlier one.
  const known = dashboard.messages.length;
  host.clock.pass(300);
  const { items: list } = await dashboard.next('history', known);
  expect(list).toHaveLength(60);
  // The newest item comes first: of the texts 0 to 499 that is '499'.
  expect(list[0]!.event).toMatchObject({ text: '499' });
  expect(items(dashboard).length).toBeLessThan(50);
  await host.stop();
});

test('domains hear of a changed record a few times a second, also while no page is open', async () => {
  const host = await open();
  const { live, clock } = { ...host.context, clock: host.clock };
  let viewers = 0;
  const part = live.part('stats', () => ({ viewers }));
  const heard: number[] = [];
  live.onChange('stats', () => heard.push(live.read('stats').viewers));
  for (let second = 0; second < 2; second++) {
    for (let count = 0; count < 100; count++) {
      viewers++;
      // Takes turns between urgent and patient changes, as listeners must be told at the same pace
      // for both.
      part.changed(count % 2 ? 'now' : 'soon');
    }
    clock.pass(1000);
  }
  // A hundred changes a second lead to one call each second. It reads the record when it is told,
  // so it gets 100 and 200, not the value at the first change.
  expect(heard).toEqual([100, 200]);
  await host.stop();
});

test('demonstrations and the stop button reach the pages', async () => {
  const host = await open();
  const done = { ok: true };
  const [screen, dashboard] = [await host.page(overlay), await host.page()];
  const demo = (target: string) => host.ask('POST', `/api/demo/${target}`);
  const unseen = { ok: true, message: expect.stringContaining('לא נראה') };
  // No page has this link open yet, so the demonstration is sent but answered with a message.
  expect(await demo('goal-likes')).toEqual({
    ok: true,
    message: expect.stringContaining('הלינק עוד לא פתוח'),
  });
  for (const page of [screen, dashboard]) expect((await page.next('demo')).target).toBe('goal-likes');
  await host.page({ ...overlay, link: 'goal-likes' });
  // The first has its link open by now and the second is seen on the overlay. Nothing shows a
  // timer, so that answer says so.
  expect([await demo('goal-likes'), await demo('goal'), await demo('timer')]).toEqual([done, done, unseen]);
  const { stopping } = host.context;
  const heard: string[] = [];
  stopping.onStop(() => heard.push('stop'));
  stopping.after(1000, () => heard.push('a step in time'));
  // Due one millisecond after the point where the clock halts for the stop, so it is still waiting
  // then.
  stopping.after(1001, () => heard.push('a step that came too late'));
  host.clock.pass(1000);
  expect(await host.ask('POST', '/api/stop')).toEqual(done);
  await screen.next('stop');
  // Goes far beyond the time of the second step, which proves that it was dropped and not just put
  // off.
  host.clock.pass(5000);
  expect(heard).toEqual(['a step in time', 'stop']);
  await host.stop();
});
