// A live room with a crowd, for trying things out: node tools/crowd.mjs [--port 4999] [--viewers 200] [--likes 100]
// [--gifts 2] [--chat 3] [--joins 1] [--follows 0.1] [--seconds 0] [--battles]
//
// The figures are per second; 0 seconds means until Ctrl+C. Start the program with TAVRO_ROOM=http://127.0.0.1:4999
// and let it join the streamer "noa". With --battles she has one battle after another, every other one in teams. Now and
// then comes what only real rooms send: gifts for a guest or without a name, likes that nobody tells of, removed comments.
import { fromSources } from './crowd/fromSources.mjs';
import { gifts, lines, person, pick } from './crowd/people.mjs';

const flags = process.argv.slice(2);
const number = (name, fallback) =>
  flags.includes(`--${name}`) ? Number(flags[flags.indexOf(`--${name}`) + 1]) : fallback;

const sources = await fromSources();
const { openTestRoom, viewerOf, filled } = await sources.load('/src/host/testing/room.ts');
const room = await openTestRoom('noa', number('port', 4999));
const roomNumber = room.goLive();
console.log(`TAVRO_ROOM=${room.address}, streamer noa`);

const viewers = number('viewers', 200);
const anybody = () => {
  const { id, name } = person(Math.floor(Math.random() ** 2 * viewers));
  return viewerOf({ id: id.slice('viewer'.length), displayId: id, nickname: name });
};
const social = key => filled('CommonMessageData', { displayText: filled('MessageCommonText', { key }) });

const perSecond = {
  likes: number('likes', 100),
  gifts: number('gifts', 2),
  chat: number('chat', 3),
  joins: number('joins', 1),
  follows: number('follows', 0.1),
};
/** For what is rare. */
const sometimes = () => Math.random() < 0.02;
let allLikes = 0;
const due = { likes: 0, gifts: 0, chat: 0, joins: 0, follows: 0 };
const make = {
  // TikTok tells of several likes of one viewer at once.
  likes(count) {
    allLikes += sometimes() ? 10 * count : count;
    return ['WebcastLikeMessage', { user: anybody(), count, total: String(allLikes) }];
  },
  gifts() {
    const { name, coins } = pick(gifts);
    const id = String(5655 + gifts.findIndex(gift => gift.name === name));
    const gift = filled('Gift', { id, name: sometimes() ? '' : name, diamondCount: coins, type: 2 });
    const toUser = sometimes() ? viewerOf({ id: '5', displayId: 'guest' }) : undefined;
    const known = sometimes() ? {} : { gift };
    return [
      'WebcastGiftMessage',
      { user: anybody(), giftId: id, repeatCount: 1, groupId: '0', toUser, ...known },
    ];
  },
  chat() {
    const user = anybody();
    if (sometimes()) return ['WebcastImDeleteMessage', { deleteUserIds: [user.id] }];
    return ['WebcastChatMessage', { user, content: pick(lines.map(text => ({ text }))).text }];
  },
  joins: () => ['WebcastMemberMessage', { user: anybody(), action: 1 }],
  follows: () => [
    'WebcastSocialMessage',
    { user: anybody(), common: social('pm_main_follow_message_viewer_2') },
  ],
};

const timer = setInterval(() => {
  const messages = [];
  for (const [kind, rate] of Object.entries(perSecond)) {
    due[kind] += rate / 10;
    while (due[kind] >= 1) {
      const count = kind === 'likes' ? Math.min(15, Math.floor(due.likes)) : 1;
      due[kind] -= count;
      messages.push(make[kind](count));
    }
  }
  if (messages.length && room.guests) room.deliver(messages);
}, 100);

if (flags.includes('--battles')) {
  const { battleTeller } = await sources.load('/src/host/testing/battle.ts');
  const { battleDemoScript, demoOwn } = await sources.load('/src/core/model/battles/battleDemoScript.ts');
  /** Each of the two has a friend, who is about as good. */
  const inTeams = event => {
    if (!event.sides) return event;
    const friends = event.sides.map(side => ({ ...side, id: `${side.id}-friend`, contributors: [] }));
    const teams = event.anchors?.map(({ id }) => [id, `${id}-friend`]);
    return { ...event, teams, sides: [...event.sides, ...friends] };
  };
  const battle = (round = 1) => {
    const ids = { [demoOwn.roomId]: roomNumber, 'demo-battle': String(round) };
    const tell = battleTeller(room, ids);
    const script = battleDemoScript(Date.now(), round % 2 ? 'withheld' : 'sent');
    const events = round % 2 ? script : script.map(inTeams);
    for (const event of events) setTimeout(tell, event.at - Date.now(), event);
    setTimeout(battle, events.at(-1).at + 3000 - Date.now(), round + 1);
  };
  battle();
}

const seconds = number('seconds', 0);
if (seconds) setTimeout(end, seconds * 1000);
process.once('SIGINT', end);
process.once('SIGTERM', end);
async function end() {
  clearInterval(timer);
  await room.stop();
  await sources.close();
  process.exit(0);
}
