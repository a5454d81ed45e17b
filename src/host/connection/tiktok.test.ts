/*
 * Tests the `RoomSource` of `tikTokRooms` against a room on this computer: messages go in through
 * `room.send` and come out as calls on one listener, which gathers them in arrays to compare. One
 * connection, made before the tests, serves most of them, and what it remembers of people and
 * occasions goes on from test to test. The order therefore counts: the last test expects news from
 * an early row, and breaks the line that the others use.
 */
import {
  BadgeSceneType,
  BattleSettingsBattleStatus as BattleStatus,
  BattleTaskMessageType,
  EnvelopeDisplay,
  UserFansClubFansClubDataUserFansClubStatus as FanStatus,
  LinkMicBattleBattleAction,
  MemberMessageAction,
  type WebcastMessage,
} from 'tiktok-live-connector';
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import type { BattleEvent } from '@/core/model/battles/battleEvent';
import type { LiveEvent } from '@/core/model/events/events';
import type { EventOrigin } from '../contract';
import { systemClock } from '../server/clock';
import { filled, openTestRoom, type TestRoom, viewerOf } from '../testing/room';
import type { JoinedRoom, RoomListener, RoomSource } from './room';
import { tikTokRooms } from './tiktok';

let room: TestRoom;
let rooms: RoomSource;
let joined: JoinedRoom;
let key = '';
const events: [LiveEvent, EventOrigin][] = [];
const battles: BattleEvent[] = [];
const animations: string[][] = [];
const news: (string | number)[] = [];
const listener: RoomListener = {
  event: (event, origin) => events.push([event, origin]),
  likes: () => {},
  removed: () => {},
  followers: count => news.push(count),
  battle: event => battles.push(event),
  animation: (id, addresses) => animations.push([id, ...addresses]),
  ended: () => news.push('ended'),
  dropped: () => news.push('dropped'),
};

// Only the two clocks are faked; timers stay real, and with them the socket's turns and the
// gathered acknowledgements.
beforeAll(async () => {
  // The computer's clock may be set while this runs, and where a message takes long to read, the others wait.
  vi.useFakeTimers({ toFake: ['Date', 'performance'] });
  room = await openTestRoom('noa');
  const log = { info: () => {}, warn: () => {}, error: () => {} };
  rooms = tikTokRooms({ clock: systemClock(log), log, signKey: () => key, standIn: room.address });
  const live = room.goLive();
  // Needed before joining: `lookUp` notes the streamer's permanent number, which `join` hands to
  // the message reader. Without it the reader would get an empty one, and couldn't tell the
  // streamer's gifts and fan club from those of others.
  await rooms.lookUp('noa');
  joined = await rooms.join(live, 'noa', listener);
});
afterAll(async () => {
  vi.useRealTimers();
  await room.stop();
});

const dana = viewerOf({ id: '77', displayId: 'Dana_X', nickname: 'Dana' });
const asDana = { id: 'dana_x', uid: '77', name: 'Dana' };
/**
 * Kept as a string, since a JavaScript number of this size, beyond 2^53, would be rounded.
 */
const streamer = '6900000000000000001';
/** A member of somebody's fan club. */
const fanOf = (anchorId: string, userFansClubStatus: FanStatus) => {
  // The level becomes `teamLevel` only with this streamer's number and an active status; the rows
  // with anchor `5` or `INACTIVE` expect none.
  const data = filled('FansClubData', { anchorId, level: 25, userFansClubStatus });
  return { ...dana, fansClub: filled('FansClubMember', { data }) };
};
const words = (key: string) =>
  filled('CommonMessageData', { displayText: filled('MessageCommonText', { key }) });

// Each row is a message's type, its fields and the events it must give. Some lean on earlier rows:
// the second follow is silent because the first was told, the member message of a subscription
// because the notice before it was, and treasure `e1` names `Dana`, not `Somebody`, because number
// 77 is known by then. A nickname that shows nothing gives way to the user name, and where that is
// empty too, to `צופה`.
test.each<[keyof WebcastMessage, object, LiveEvent[]]>([
  [
    'WebcastChatMessage',
    {
      content: 'שלום',
      user: {
        ...dana,
        avatarThumb: filled('ImageModel', { urlList: ['https://p16.tiktokcdn.com/dana.webp'] }),
        badgeList: [
          filled('BadgeStruct', {
            sceneType: BadgeSceneType.FANS,
            privilegeLogExtra: filled('PrivilegeLogExtra', { level: '12' }),
          }),
        ],
      },
      userIdentity: filled('UserIdentity', {
        isModeratorOfAnchor: true,
        isSubscriberOfAnchor: true,
        isFollowerOfAnchor: true,
      }),
    },
    [
      {
        type: 'chat',
        text: 'שלום',
        user: {
          ...asDana,
          avatar: 'https://p16.tiktokcdn.com/dana.webp',
          follower: true,
          subscriber: true,
          moderator: true,
          teamLevel: 12,
        },
      },
    ],
  ],
  ['WebcastLikeMessage', { user: dana, count: 15 }, [{ type: 'like', user: asDana, count: 15 }]],
  [
    'WebcastSocialMessage',
    { user: dana, common: words('pm_main_follow_message_viewer_2'), followCount: '1201' },
    [{ type: 'follow', user: asDana }],
  ],
  // She had gone and came again.
  ['WebcastSocialMessage', { user: dana, common: words('pm_main_follow_message_viewer_2') }, []],
  [
    'WebcastSocialMessage',
    { user: dana, common: words('pm_mt_guidance_share') },
    [{ type: 'share', user: asDana }],
  ],
  [
    'WebcastMemberMessage',
    { user: dana, action: MemberMessageAction.MEMBER_MESSAGE_ACTION_JOINED },
    [{ type: 'join', user: asDana }],
  ],
  [
    'WebcastLikeMessage',
    { user: viewerOf({ id: '78', displayId: 'Blank', nickname: ' \u3164\u200b\ufe0f' }), count: 1 },
    [{ type: 'like', user: { id: 'blank', uid: '78', name: 'Blank' }, count: 1 }],
  ],
  [
    'WebcastLikeMessage',
    { user: viewerOf({ id: '79', displayId: '', nickname: '' }), count: 1 },
    [{ type: 'like', user: { id: '79', uid: '79', name: 'צופה' }, count: 1 }],
  ],
  ['WebcastLikeMessage', { user: dana, count: -5 }, []],
  ['WebcastChatMessage', { user: dana, content: ' \u200b\u3164\ufe0f' }, []],
  [
    'WebcastChatMessage',
    { user: fanOf(streamer, FanStatus.ACTIVE), content: 'hi' },
    [{ type: 'chat', user: { ...asDana, teamLevel: 25 }, text: 'hi' }],
  ],
  ...[fanOf('5', FanStatus.ACTIVE), fanOf(streamer, FanStatus.INACTIVE)].map(
    (user): [keyof WebcastMessage, object, LiveEvent[]] => [
      'WebcastChatMessage',
      { user, content: 'hi' },
      [{ type: 'chat', user: asDana, text: 'hi' }],
    ],
  ),
  // Nobody came in: a moderator did something to a viewer.
  ['WebcastMemberMessage', { user: dana, action: 5 }, []],
  // A reminder to the streamer.
  ['WebcastSubNotifyMessage', { user: dana, messageType: 1 }, []],
  ['WebcastSubNotifyMessage', { user: dana }, [{ type: 'subscribe', user: asDana }]],
  ['WebcastMemberMessage', { user: dana, action: MemberMessageAction.MEMBER_MESSAGE_ACTION_SUBSCRIBED }, []],
  ['WebcastRoomUserSeqMessage', { total: '321', totalUser: '9000' }, [{ type: 'viewers', count: 321 }]],
  [
    'WebcastEnvelopeMessage',
    {
      envelopeInfo: filled('MessageRedEnvelopInfo', {
        envelopeId: 'e1',
        sendUserId: '77',
        sendUserName: 'Somebody',
        diamondCount: 500,
      }),
    },
    [{ type: 'treasure', user: asDana, coins: 500 }],
  ],
  [
    'WebcastEnvelopeMessage',
    { envelopeInfo: filled('MessageRedEnvelopInfo', { envelopeId: 'e3', diamondCount: 5 }) },
    [{ type: 'treasure', user: { id: '', name: 'צופה' }, coins: 5 }],
  ],
  [
    'WebcastEnvelopeMessage',
    {
      display: EnvelopeDisplay.HIDE,
      envelopeInfo: filled('MessageRedEnvelopInfo', { envelopeId: 'e2', sendUserId: '77', diamondCount: 5 }),
    },
    [],
  ],
])('%s %# becomes what it means', async (type, fields, expected) => {
  events.length = 0;
  room.send(type, fields);
  // An empty list can't be waited for. This like comes after the message under test, so once it is
  // heard that one has been dealt with; `slice(0, -1)` takes the like out again.
  room.send('WebcastLikeMessage', { user: viewerOf({ displayId: 'last' }), count: 1 });
  await vi.waitFor(() => expect(events.at(-1)?.[0]).toMatchObject({ user: { id: 'last' } }));
  expect(events.slice(0, -1).map(([event]) => event)).toEqual(expected);
});

test('gifts keep their streak, their value and their picture', async () => {
  events.length = 0;
  room.gift({ displayId: 'dana_x' }, { name: 'Rose', coins: 1, count: 7, streak: '1717' });
  await vi.waitFor(() => expect(events).toHaveLength(1));
  // The count is the streak's total so far: 7, then 9, and not 2 more.
  room.gift({ displayId: 'dana_x' }, { name: 'Rose', coins: 1, count: 9, streak: '1717', ended: true });
  await vi.waitFor(() => expect(events).toHaveLength(2));
  room.gift({ displayId: 'dana_x' }, { name: 'Lion', coins: 29_999, count: 1 });
  await vi.waitFor(() => expect(events).toHaveLength(3));
  expect(events).toMatchObject([
    [
      { type: 'gift', gift: 'Rose', giftId: 5655, coins: 1, count: 7 },
      { streak: { ended: false, id: '1717' } },
    ],
    [{ count: 9 }, { streak: { ended: true, id: '1717' } }],
    [{ gift: 'Lion', coins: 29_999, count: 1 }, { source: 'live' }],
  ]);
  // `toMatchObject` overlooks additional fields, so a streak that mustn't be there needs its own
  // check.
  expect(events[2]![1].streak).toBeUndefined();
});

test('gifts of the streamer alone count, in whichever form they come', async () => {
  events.length = 0;
  const gift = filled('Gift', { name: 'Rose', diamondCount: 1, type: 2 });
  const to = (id: string) => ({
    user: dana,
    repeatCount: 2,
    gift,
    toUser: viewerOf({ id, displayId: 'host' }),
  });
  // Five gifts, four events: the one to number 5 is dropped, while 0 counts like the streamer's
  // own number, and so does a gift that names no receiver.
  room.send('WebcastGiftMessage', to('5'));
  room.send('WebcastGiftMessage', to('0'));
  room.send('WebcastGiftMessage', to(streamer));
  room.send('WebcastGiftMessage', {
    user: dana,
    repeatCount: 3,
    groupId: '8',
    gift: { ...gift, combo: true },
  });
  // Only a number and no description: the name is empty and the price 0, yet the group makes it a
  // streak that hasn't ended.
  room.send('WebcastGiftMessage', { user: dana, repeatCount: 4, groupId: '9', giftId: '5655' });
  await vi.waitFor(() => expect(events.at(-1)?.[0]).toMatchObject({ count: 4 }));
  expect(events).toMatchObject([
    [{ count: 2 }, { source: 'live' }],
    [{ count: 2 }, { source: 'live' }],
    [{ count: 3 }, { streak: { ended: false, id: '8' } }],
    [{ gift: '', giftId: 5655, coins: 0 }, { streak: { ended: false, id: '9' } }],
  ]);
});

test('a gift brings the id of its animation, and where that is kept', async () => {
  events.length = 0;
  // 32 characters in capitals; the event and the call that tells the address must both carry them
  // in small letters, or the two wouldn't match.
  const id = 'A1'.repeat(16);
  const resourceUrl = { urlList: ['https://files.test/lion'], uri: '' };
  room.send('WebcastGiftMessage', {
    user: dana,
    repeatCount: 1,
    gift: filled('Gift', { name: 'Lion', diamondCount: 29_999, type: 2 }),
    asset: filled('AssetsModel', { md5: id, resourceUrl }),
  });
  await vi.waitFor(() => expect(events).toHaveLength(1));
  expect(events[0]![0]).toMatchObject({ gift: 'Lion', anim: id.toLowerCase() });
  expect(animations).toEqual([[id.toLowerCase(), 'https://files.test/lion']]);
});

test('no message overtakes a longer one', async () => {
  events.length = 0;
  // Twenty long comments alternate with twenty of one letter. 100,000 Hebrew letters are 200,000
  // bytes, so a short one could pass if the unpacking went on in other threads.
  const lengths = Array.from({ length: 40 }, (_, index) => (index % 2 ? 1 : 100_000));
  for (const length of lengths) room.send('WebcastChatMessage', { user: dana, content: 'א'.repeat(length) });
  // Megabytes: a busy machine takes its time over them.
  await vi.waitFor(() => expect(events).toHaveLength(lengths.length), 10_000);
  // Nor does it fill the memory: it is cut far above what TikTok allows.
  const cut = lengths.map(length => Math.min(length, 1000));
  expect(events.map(([event]) => event.type === 'chat' && event.text.length)).toEqual(cut);
});

test('of a battle only what has happened is told, at this computer’s time', async () => {
  const settings = (status: BattleStatus, fields = {}) => filled('BattleSetting', { status, ...fields });
  const result = filled('BattleResult', { userId: '7', score: '12' });
  // An invitation to the next one.
  room.send('WebcastLinkMicBattle', { battleId: '43', action: LinkMicBattleBattleAction.INVITE });
  room.send('WebcastLinkmicBattleTaskMessage', {
    battleId: '42',
    taskMessageType: BattleTaskMessageType.TASK_UPDATE,
  });
  // The room's clock shows 90 seconds less than this computer's. The message is dated `toldAt` and
  // the battle starts at that same moment, so here it starts now and ends in 300 seconds. Without
  // the correction `endsAt` would be only 210 seconds away, far outside the five that are allowed
  // below.
  const clockIsAheadBy = 90_000;
  const toldAt = Date.now() - clockIsAheadBy;
  room.send('WebcastLinkMicBattle', {
    common: filled('CommonMessageData', { createTime: String(toldAt) }),
    battleId: '42',
    battleSettings: settings(BattleStatus.BATTLE_STARTED, { startTimeMs: String(toldAt), duration: 300 }),
    battleResult: { 7: result },
    teamMember: [['7', '8'], ['9']].map(userId => filled('TeamUsersInfo', { userId })),
  });
  // No settings and no teams this time: `FINISH` is enough to end the battle. The same result
  // named no winner while it was live.
  room.send('WebcastLinkMicBattle', {
    battleId: '42',
    action: LinkMicBattleBattleAction.FINISH,
    battleResult: { 7: result },
  });
  room.sendBytes('WebcastLinkMicBattleItemCard', Uint8Array.of(0x10, 42, 0x3a, 0));
  room.send('WebcastLinkMicBattlePunishFinish', { battleId: '42' });
  await vi.waitFor(() => expect(battles).toHaveLength(3));
  const sides = [{ id: '7', score: 12, contributors: [] }];
  expect(battles).toMatchObject([
    { kind: 'battle', battleId: '42', status: 'live', teams: [['7', '8'], ['9']], sides, results: [] },
    { kind: 'battle', battleId: '42', status: 'finished', sides, results: [{ id: '7', result: 'win' }] },
    { kind: 'punishEnd', battleId: '42' },
  ]);
  const { endsAt } = battles[0] as Extract<BattleEvent, { kind: 'battle' }>;
  expect(Math.abs(endsAt - Date.now() - 300_000)).toBeLessThan(5000);
});

test('tells who is live, by whichever door TikTok opens, and what is wrong', async () => {
  const troubleOf = (username: string) => rooms.lookUp(username).catch(({ kind }) => kind);
  expect(await rooms.lookUp('noa')).toEqual({
    room: joined.id,
    streamer: expect.objectContaining({ handle: 'noa', followers: 1200 }),
  });
  expect(await troubleOf('nobody')).toBe('noSuchUser');
  // When the first door doesn't help, the page and then the signing service are asked. A user who
  // isn't found there gives `noRoom`, since `noSuchUser` is read from the first answer alone.
  room.obstacle = 'blocked';
  expect(await rooms.lookUp('noa')).toMatchObject({ room: joined.id });
  expect(await troubleOf('nobody')).toBe('noRoom');
  // Nobody answers at all, so `lookUp` gives up at once without trying the other ways.
  room.obstacle = 'offline';
  expect(await troubleOf('noa')).toBe('noAnswer');
  // The wrapped signing request turns a failure into `signing`, and `join` passes a `RoomTrouble`
  // on as it is.
  room.obstacle = 'signing';
  await expect(rooms.join(joined.id, 'noa', listener)).rejects.toMatchObject({ kind: 'signing' });
  room.obstacle = null;
});

test('the signing service gets the key that is set at the moment', async () => {
  room.keys.length = 0;
  // The loop assigns to the `key` of the whole file, which `signKey` reads. Each `join` sets up
  // the library anew, so a changed key counts at once; the last round leaves it empty again.
  for (key of ['first', 'second', '']) (await rooms.join(joined.id, 'noa', listener)).leave();
  expect(room.keys).toEqual(['first', 'second', '']);
});

test('a broken line, the end, and nothing after having left', async () => {
  // 1201 is the `followCount` of the first follow in the table.
  expect(news).toEqual([1201]);
  room.drop();
  await vi.waitFor(() => expect(news.slice(1)).toEqual(['dropped']));
  // Would write `heard` if the end still reached it after `leave`.
  const silent = await rooms.join(joined.id, 'noa', { ...listener, ended: () => news.push('heard') });
  silent.leave();
  await rooms.join(joined.id, 'noa', listener);
  room.end();
  // After telling of the end, `join`'s connection disconnects by itself; `left` is set by then, so
  // no `dropped` follows. Waiting until the last guest has gone gives a wrong one time to show.
  await vi.waitFor(() => expect(room.guests).toBe(0));
  expect(news.slice(2)).toEqual(['ended']);
});
