/*
 * Plays live events against automation rules on a whole test host and checks what reaches the
 * players. A test opens a stage, sets its rules, sends events down the road and compares the texts
 * that were noted. Speech, sounds, clips, chat, spins and points land in one shared list, which
 * both happen and played empty, so an output is seen once and has to be read before the next
 * event. Waits run on the host's clock: a delayed step shows up after clock.pass, followed by
 * played. Tests that need a player to refuse, or want to see what it is given, offer their own in
 * place of the noting one.
 */
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect, onTestFinished, test } from 'vitest';
import type { AutomationAction, AutomationRule } from '@/core/model/automations/automations';
import { newAction } from '@/core/model/automations/rule';
import { newAutomation } from '@/core/model/data/newRecords';
import type { LiveEvent, LiveUser } from '@/core/model/events/events';
import type { Playable } from '@/core/model/events/plays';
import { newWidget } from '@/core/model/widgets/newWidget';
import { upsertLinkWidget } from '@/core/model/widgets/widgetLinks';
import type { IsRemoved } from '../connection/room';
import type { EventOrigin } from '../contract';
import data from '../data/domain';
import feed from '../feed/domain';
import goals from '../goals/domain';
import live from '../live/domain';
import stats from '../stats/domain';
import { startTestHost, type TestHost } from '../testing/testHost';
import automations from './domain';

/**
 * The whole host is spread into it too, so a test takes clock, page, ask and context from the same
 * object as these helpers.
 */
interface Stage extends TestHost {
  /** Sets the rules; each speaks its name and the viewer's unless it has steps of its own. */
  rules(...rules: (Partial<AutomationRule> & { name: string })[]): void;
  /** What was played since the last look. */
  played(): string[];
  /**
   * Returns what was noted by the time the road has handled the event, together with anything left
   * unread from before. Steps that wait are missing from it.
   */
  happen(event: LiveEvent, origin?: EventOrigin): string[];
}

/**
 * The delay is in seconds and comes before the step itself, so speak('3', 2) stays silent for 1999
 * ms after the step ahead of it and speaks at 2000.
 */
const speak = (text: string, delay = 0): AutomationAction => ({ ...newAction('tts'), text, delay });

/**
 * With a folder, a second host can be opened on what the first one stored, which is how a restart
 * is played through. Without one the test has no stored state to share.
 */
async function open(folder?: string): Promise<Stage> {
  const host = await startTestHost({ automations, data, feed, goals, live, stats }, { folder });
  // Registered before anything can fail, so the host is stopped even when an expectation throws. A
  // test that stops its host by hand has it stopped a second time here.
  onTestFinished(() => host.stop());
  let played: Playable[] = [];
  // Answers success whatever it is given, so a rule goes on as if the step had been played.
  // Failures have to come from a kind that is not offered here, such as a scene, or from a player
  // that the test offers itself.
  const note = (playable: Playable) => {
    played.push(playable);
    return { ok: true };
  };
  // The kind is put in beside what the player receives, because played falls back on it for things
  // without a text. Alert and media steps arrive here as clips.
  for (const what of ['speech', 'sound', 'clip', 'chat', 'spin', 'points'] as const)
    host.context.player.offer(what, playable => note({ what, ...playable } as Playable));
  const stage: Stage = {
    ...host,
    rules(...rules) {
      // The rule's own fields come last and win over the defaults. The name doubles as id, so
      // tests can press or try out a rule by its name, and two rules of one name would share an
      // id.
      const list = rules.map(
        (rule): AutomationRule => ({
          ...newAutomation(),
          id: rule.name,
          actions: [speak(`${rule.name} {שם}`)],
          ...rule,
        }),
      );
      // A list that the data refuses fails here at once. Otherwise the old rules would stay and
      // the test would fail later with a puzzling silence.
      expect(host.context.data.update('automations', list)).toEqual({ ok: true });
    },
    // Goes by whether a text is there, not by whether it says anything: an empty text is listed as
    // '', while a sound without one is listed as 'sound'.
    played() {
      const texts = played.map(playable => ('text' in playable ? playable.text : playable.what));
      played = [];
      return texts;
    },
    // The road is called without waiting, so what a rule plays at once has to be noted before this
    // returns. Tests about tries or combos hand in an origin of their own.
    happen(event, origin = { source: 'live' }) {
      host.context.road.handle(event, origin);
      return stage.played();
    },
  };
  return stage;
}

/**
 * Follower, team level 3 and a uid make her pass or fail the audience rules below. Dan has none of
 * the three, so he shows what happens when they are absent.
 */
const noa: LiveUser = { id: 'noa', uid: '7', name: 'Noa', follower: true, teamLevel: 3 };
const dan: LiveUser = { id: 'dan', name: 'Dan' };
/**
 * One coin apiece makes the count equal to the worth: rose(5) is a gift of 5 coins, which keeps
 * the thresholds below easy to follow.
 */
const rose = (count = 1, user = noa): LiveEvent => ({ type: 'gift', user, gift: 'Rose', coins: 1, count });
const lion: LiveEvent = { type: 'gift', user: noa, gift: 'Lion', coins: 29_999, count: 1 };
const like = (count: number, user = noa): LiveEvent => ({ type: 'like', user, count });
const chat = (text: string, user = noa): LiveEvent => ({ type: 'chat', user, text });

test('every trigger sets off its rules, with the viewer in their texts', async () => {
  const { rules, happen } = await open();
  // The list holds near misses as well: 'rose ' has a space too many and another case than the
  // gift, 'HELLO' is in capitals, and the last rule is switched off though its trigger occurs.
  rules(
    { name: 'any', trigger: 'gift_any' },
    { name: 'rose', trigger: 'gift_named', value: 'rose ' },
    { name: 'five', trigger: 'gift_min', value: '5', valueMax: '10' },
    { name: 'share', trigger: 'share' },
    { name: 'follow', trigger: 'follow' },
    { name: 'subscribe', trigger: 'subscribe' },
    { name: 'treasure', trigger: 'treasure', actions: [speak('{מטבעות}')] },
    { name: 'say', trigger: 'command', value: '!say', actions: [speak('{פרמטרים}|{הודעה}')] },
    { name: 'hello', trigger: 'chat', value: 'HELLO' },
    { name: 'join', trigger: 'join' },
    { name: 'first', trigger: 'first_activity' },
    { name: 'off', trigger: 'follow', enabled: false },
  );
  // Joining is no first activity yet. That rule stays unused until the rose on the next line,
  // where it comes ahead of the gift rules although it stands near the end of the list.
  expect(happen({ type: 'join', user: noa })).toEqual(['join Noa']);
  expect(happen(rose())).toEqual(['first Noa', 'any Noa', 'rose Noa']);
  // Five coins lie on the lower bound of 5 to 10, which counts as inside. She has been active
  // before, so the first-activity rule is silent.
  expect(happen(rose(5))).toEqual(['any Noa', 'rose Noa', 'five Noa']);
  // 29,999 coins are above the upper bound of 10, so the rule for five stays out and the one for
  // any gift remains.
  expect(happen(lion)).toEqual(['any Noa']);
  for (const type of ['share', 'follow', 'subscribe'] as const)
    expect(happen({ type, user: noa })).toEqual([`${type} Noa`]);
  expect(happen({ type: 'treasure', user: noa, coins: 500 })).toEqual(['500']);
  // The exclamation mark may stand behind the word as well as before it. The parameters are what
  // follows the command, while the message keeps the command too.
  expect(happen(chat('say! Hi There'))).toEqual(['Hi There|say! Hi There']);
  // Without the mark it is no command, but the chat rule finds its word inside the text, whatever
  // the case.
  expect(happen(chat('say hello'))).toEqual(['hello Noa']);
  expect(happen(chat('bye', dan))).toEqual(['first Dan']);
});

test('only those whom a rule is for set it off', async () => {
  const { rules, happen, context } = await open();
  rules(
    { name: 'followers', trigger: 'share', audience: 'followers' },
    { name: 'moderators', trigger: 'share', audience: 'moderators' },
    { name: 'level 4', trigger: 'share', minTeamLevel: 4 },
    { name: 'listed', trigger: 'share', audience: 'users', users: 'noa,x' },
    { name: 'top', trigger: 'share', audience: 'top_gifter' },
  );
  // Dan gives 3 coins and Noa 2, which makes him the top gifter for the shares below. No rule here
  // listens to gifts, so these two play nothing.
  happen(rose(3, dan));
  happen(rose(2));
  // Her team level of 3 falls short of the 4 asked for, she is no moderator, and Dan has given
  // more. That leaves the two rules that fit.
  expect(happen({ type: 'share', user: noa })).toEqual(['followers Noa', 'listed Noa']);
  expect(happen({ type: 'share', user: dan })).toEqual(['top Dan']);
  // She has changed her name since.
  expect(happen({ type: 'share', user: { id: 'noa.new', uid: '7', name: 'N' } })).toEqual(['listed N']);
  context.data.update('automationsEnabled', false);
  expect(happen({ type: 'share', user: noa })).toEqual([]);
});

test('no rule speaks a blocked word for a viewer, and whoever is called by one is thanked by another name', async () => {
  const { rules, happen, context } = await open();
  // One word will come from viewers and the other stands in a rule's own text, so the test can
  // tell whether the block is applied to both.
  context.data.update('tts', { ...context.data.current.tts, blocked: 'rude, thanks' });
  const shown = { ...newAction('alert'), text: 'seen' };
  rules(
    { name: 'say', trigger: 'command', value: '!say', actions: [speak('{params}'), shown] },
    { name: 'thanks', trigger: 'share' },
  );
  // The blocked word is found despite its capitals and takes the speech away, but the alert after
  // it still appears.
  expect(happen(chat('!say so RUDE'))).toEqual(['seen']);
  expect(happen(chat('!say hello'))).toEqual(['hello', 'seen']);
  // The rule's own 'thanks' is spoken although it is on the list, because what the streamer wrote
  // is not held against the viewer.
  expect(happen({ type: 'share', user: dan })).toEqual(['thanks Dan']);
  // The word hides inside the name, so the id is spoken instead. On the next line the id holds it
  // too, and a general word for a viewer takes its place.
  expect(happen({ type: 'share', user: { ...dan, name: 'Gertrude' } })).toEqual(['thanks dan']);
  expect(happen({ type: 'share', user: { id: 'gertrude', name: 'Gertrude' } })).toEqual(['thanks צופה']);
});

test('likes and shares add up over many events', async () => {
  const { rules, happen } = await open();
  rules(
    { name: 'all', trigger: 'like', value: '100' },
    { name: 'each', trigger: 'like', value: '40', perViewer: true },
    { name: 'once', trigger: 'like', value: '40', perViewer: true, once: true },
    { name: 'share', trigger: 'share', value: '2' },
    { name: 'share once', trigger: 'share', value: '2', once: true },
  );
  expect(happen(like(39))).toEqual([]);
  // The total stands at 99, one short of the shared rule. Dan's own 60 pass his 40 once and leave
  // 20 towards the next.
  expect(happen(like(60, dan))).toEqual(['each Dan', 'once Dan']);
  // One like completes two counts together: 39 + 60 + 1 makes 100 for everybody, and 39 + 1 makes
  // 40 for Noa.
  expect(happen(like(1))).toEqual(['all Noa', 'each Noa', 'once Noa']);
  expect(happen(like(40))).toEqual(['each Noa']);
  // The total goes from 140 to 200 and her own from 80 to 140, which passes 120 and no other
  // multiple of 40. The rule marked once has had its turn and stays silent.
  expect(happen(like(60))).toEqual(['all Noa', 'each Noa']);
  const share = () => happen({ type: 'share', user: noa });
  // Every second share reaches the value of 2, but the rule marked once answers the first time and
  // not at the fourth share.
  expect([share(), share(), share(), share()]).toEqual([
    [],
    ['share Noa', 'share once Noa'],
    [],
    ['share Noa'],
  ]);
});

test('a rule for the likes of all viewers goes by what they read, also where the room tells few of them one by one', async () => {
  const { rules, happen, context } = await open();
  const stream = context.services.find('stream')!;
  // The room's total is heard before the event is handled, so the rule already sees the new total
  // when the likes arrive. The result is how often it fired.
  const tell = (count: number, total: number) => {
    stream.hearLikes(count, total);
    return happen(like(count)).length;
  };
  stream.enterRoom({ id: 'room1', username: 'streamer' });
  // The stream had most of them before we came.
  expect([tell(10, 5010), tell(10, 5990)]).toEqual([0, 0]);
  rules({ name: 'all', trigger: 'like', value: '100' });
  // The rise of the total decides, not the few likes told: 5999 to 6020 passes one hundred, 6020
  // to 6250 passes two and fires twice, and 6300 is reached exactly.
  expect([tell(5, 5999), tell(5, 6020), tell(5, 6250), tell(50, 6300)]).toEqual([0, 1, 2, 1]);
  stream.enterRoom({ id: 'room2', username: 'streamer' });
  // The jump from 6300 to 9005 belongs to a change of room and sets nothing off. From there 9100
  // completes one hundred.
  expect([tell(5, 9005), tell(5, 9100)]).toEqual([0, 1]);
});

test('a combo counts as one gift, or each gift for itself, or as one row with those that follow', async () => {
  const { rules, happen, clock, played } = await open();
  const count = speak('{כמות}×{מטבעות}');
  rules(
    { name: 'combo', trigger: 'gift_any', actions: [count] },
    { name: 'each', trigger: 'gift_min', value: '1', perGift: true, cooldown: 60 },
    { name: 'sum', trigger: 'gift_min', value: '12', perGift: true },
    { name: 'row', trigger: 'gift_any', burst: 10 },
    { name: 'first', trigger: 'first_activity' },
  );
  // The number is the combo's running total, not what is new since the last report. The shared
  // streak id ties the reports to one combo.
  const report = (total: number, ended = false) =>
    happen(rose(total), { source: 'live', streak: { ended, id: 'a' } });
  expect(report(1)).toEqual(['each Noa', 'first Noa']);
  // The total went from 1 to 3, so two gifts are new and the rule fires for both. Its pause of 60
  // seconds does not cut into the combo that started it.
  expect(report(3)).toEqual(['each Noa', 'each Noa']);
  // Nine more roses bring seven more lines, which makes ten for the whole combo.
  expect(report(12)).toHaveLength(7);
  // Rules that take the combo as one gift wait for its end. A single rose is worth less than 12,
  // so 'sum' can be reached only by the total, and fires here once.
  expect(report(12, true)).toEqual(['12×12', 'sum Noa', 'row Noa']);

  clock.pass(6000);
  // It began within the ten seconds, however long it lasts.
  happen(rose(1), { source: 'live', streak: { ended: false, id: 'b' } });
  clock.pass(4000);
  happen(rose(2), { source: 'live', streak: { ended: false, id: 'b' } });
  // No report says that this combo has ended; five quiet seconds are enough for it to count as one
  // gift of two roses. The row rule stays silent.
  clock.pass(5000);
  expect(played()).toEqual(['2×2']);
  clock.pass(10_000);
  expect(happen(rose())).toEqual(['1×1', 'row Noa']);
  // One lion reaches 12 by itself, so 'sum' need not wait for an end. Another gift also begins a
  // row of its own, although a rose has just been thanked.
  expect(happen(lion)).toEqual(['sum Noa', '1×29999', 'row Noa']);
});

test('of the sound alerts for gifts a gift sounds only the highest that it reaches for its viewer', async () => {
  const { rules, happen } = await open();
  // All steps share one group, within which they compete for a gift. The last rule below overrides
  // it and therefore sounds next to whichever step wins.
  const step = (value: string, more: Partial<AutomationRule> = {}) => ({
    name: value,
    trigger: 'gift_min' as const,
    value,
    group: 'צלילים',
    ...more,
  });
  // The values are out of order on purpose of the comparison: 12 coins must find the 10 by its
  // height, not by its place in the list.
  rules(
    step('10'),
    step('5', { perGift: true }),
    step('1'),
    step('20', { cooldown: 60 }),
    step('30', { audience: 'followers' }),
    step('40', { enabled: false }),
    step('1', { name: 'clip', group: 'מתנות' }),
  );
  expect(happen(rose(4, dan))).toEqual(['1 Dan', 'clip Dan']);
  expect(happen(rose(12, dan))).toEqual(['10 Dan', 'clip Dan']);
  // A single gift that reaches a step by itself is no reason for the whole combo to sound a lower one.
  const dearer = { type: 'gift', user: dan, gift: 'Five', coins: 5, count: 1 } as const;
  expect(happen(dearer)).toEqual(['5 Dan', 'clip Dan']);
  // Fifty coins reach 40 as well, but that step is switched off. It must not win and leave the
  // gift silent, so the 30 for followers sounds.
  expect(happen(rose(50))).toEqual(['30 Noa', 'clip Noa']);
  // Dan is no follower, so 30 is out of his reach and 20 is his highest. That starts its pause of
  // 60 seconds, which the next gift runs into.
  expect(happen(rose(50, dan))).toEqual(['20 Dan', 'clip Dan']);
  // The highest waits: a lower sound would make the gift smaller than it is.
  expect(happen(rose(50, dan))).toEqual(['clip Dan']);
});

test('a rule waits for all, or for the same viewer; tests wait for each other and take nothing from viewers', async () => {
  const { rules, happen, clock } = await open();
  rules(
    { name: 'all', trigger: 'share', cooldown: 10 },
    { name: 'same', trigger: 'share', userCooldown: 60 },
  );
  const share = (user: LiveUser, source: 'live' | 'simulated' = 'live') =>
    happen({ type: 'share', user }, { source });
  // A try starts pauses for tries alone: the second one is held back, yet the live share after it
  // finds both rules ready.
  expect(share(noa, 'simulated')).toEqual(['all Noa', 'same Noa']);
  expect(share(noa, 'simulated')).toEqual([]);
  expect(share(noa)).toEqual(['all Noa', 'same Noa']);
  // The pause for all is running because of Noa, while the other is kept per viewer and is free
  // for Dan.
  expect(share(dan)).toEqual(['same Dan']);
  clock.pass(10_000);
  // A pause is over at exactly its length: ten seconds free the first rule, and fifty more bring
  // the second to its sixty.
  expect(share(noa)).toEqual(['all Noa']);
  clock.pass(50_000);
  expect(share(noa)).toEqual(['all Noa', 'same Noa']);
});

test('steps follow each other after their waits, until the streamer has had enough', async () => {
  const { rules, happen, clock, played, context } = await open();
  const steps = [speak('1', 1), speak('2'), speak('3', 2), speak('4', 1)];
  rules({ name: 'long', trigger: 'share', actions: steps }, { name: 'short', trigger: 'share' });
  const share = () => happen({ type: 'share', user: noa });
  const next = (ms: number) => {
    clock.pass(ms);
    return played();
  };
  // The waiting rule stands first in the list and still does not hold up the one behind it.
  expect(share()).toEqual(['short Noa']);
  // The first wait lets '1' and '2' out together, as '2' has none of its own. Then '3' comes at
  // exactly two seconds and '4' one second later.
  expect([next(1000), next(1999), next(1), next(1000)]).toEqual([['1', '2'], [], ['3'], ['4']]);

  share();
  clock.pass(1000);
  // Two of the four steps have been played by now. The stop has to drop those still waiting; the
  // call to played below clears the two so that they are not mistaken for later ones.
  context.stopping.stop();
  played();
  expect(next(60_000)).toEqual([]);

  share();
  // Switching automations off also ends a run that is under way, not just the start of new ones.
  context.data.update('automationsEnabled', false);
  expect(next(60_000)).toEqual([]);
});

test('the voice takes up no whole flood of commands or newcomers, but every thanks for a gift', async () => {
  const { rules, happen, context } = await open();
  const waiting: (number | undefined)[] = [];
  // Takes the place of the noting player for speech, so happen returns nothing here and the limits
  // are collected instead.
  context.player.offer('speech', ({ maxQueue }) => {
    waiting.push(maxQueue);
    return { ok: true };
  });
  rules(
    { name: 'say', trigger: 'command', value: '!say' },
    { name: 'hello', trigger: 'join' },
    { name: 'thanks', trigger: 'gift_any' },
  );
  happen(chat('!say hi'));
  happen({ type: 'join', user: dan });
  happen(rose());
  // Commands and joins come with a limit of 30 waiting texts; the thanks for a gift carries none.
  expect(waiting).toEqual([30, 30, undefined]);
});

test('no later step shows a comment that was removed meanwhile, and the others go on', async () => {
  const { rules, happen, clock, played, context } = await open();
  const listeners: ((isRemoved: IsRemoved) => void)[] = [];
  // The room offers nothing but onRemoved, which keeps its listeners so that the test can report a
  // removal by itself.
  context.services.offer('room', {
    onRemoved: (listener: (isRemoved: IsRemoved) => void) => listeners.push(listener),
  } as never);
  const steps = [speak('{params}', 5), speak('{name} {message}'), speak('back', 1)];
  rules({ name: 'say', trigger: 'command', value: '!say', actions: steps });
  happen(chat('!say so \u200frude'));
  happen(chat('!say hello', dan));
  // Told while both runs are still in their first wait of five seconds, so nothing of the comment
  // has been spoken yet.
  for (const tell of listeners) tell(({ text }) => text.includes('rude'));
  clock.pass(6000);
  // Noa's run loses the two steps that quote her comment and keeps 'back', which quotes nothing.
  // Dan's run is untouched, so 'back' comes twice.
  expect(played()).toEqual(['hello', 'Dan !say hello', 'back', 'back']);
});

test('a random rule plays all its steps before one comes again, and none twice running', async () => {
  const { rules, happen } = await open();
  rules({ name: 'r', trigger: 'share', mode: 'random', actions: ['a', 'b', 'c'].map(text => speak(text)) });
  const drawn = Array.from({ length: 60 }, () => happen({ type: 'share', user: noa })).flat();
  // Steps are drawn in rounds of three, and within a round all three must differ. This alone would
  // allow a round to begin with the step that ended the last one.
  for (let at = 0; at < drawn.length; at += 3) expect(new Set(drawn.slice(at, at + 3)).size).toBe(3);
  // Covers the borders between rounds. Left to chance, one in three would repeat, so 19 borders
  // would hardly all pass by luck.
  expect(drawn.some((text, at) => text === drawn[at - 1])).toBe(false);
});

test('goals and minutes set off rules for nobody in particular', async () => {
  const { rules, happen, clock, played, context } = await open();
  const widget = newWidget('goal');
  widget.settings.target = 50;
  context.data.update('links', upsertLinkWidget(context.data.current, 'goal-likes', widget));
  // Audience and team level are set on rules that have no viewer. Both must still fire, since
  // there is nobody to measure against them.
  rules(
    { name: 'goal', trigger: 'goal', value: 'goal-likes', audience: 'followers', actions: [speak('goal')] },
    { name: 'other', trigger: 'goal', value: 'goal-shares' },
    { name: 'minutes', trigger: 'interval', value: '2', minTeamLevel: 5, actions: [speak('minutes')] },
  );
  clock.pass(300_000);
  happen(like(60, dan));
  clock.pass(1000);
  expect(played()).toEqual(['goal']);

  let room: object | null = { id: '1', username: 'me', streamerUid: '', since: clock.now() };
  context.services.offer('room', {
    // A getter, so that setting the variable to null further down is seen as the room having
    // closed.
    get current() {
      return room;
    },
  } as never);
  const minutes = (count: number) => {
    clock.pass(count * 60_000 + 1000);
    return played().length;
  };
  // The extra second puts each look just past a full minute. After 61, 122, 243 and 304 seconds,
  // the two-minute marks passed are none, 120, 240 and none.
  expect([minutes(1), minutes(1), minutes(2), minutes(1)]).toEqual([0, 1, 1, 0]);
  room = null;
  expect(minutes(10)).toBe(0);
});

test('a test answers what it set off, the feed can play it all again, and a rule is tried out by itself', async () => {
  const { rules, ask, page, played, context, clock } = await open();
  const dashboard = await page();
  const clip = { ...newAction('media'), url: '/media/a.mp4', screen: 2, text: 'Hi {שם}' };
  rules(
    { name: 'Clip', trigger: 'gift_min', value: '5', actions: [clip] },
    { name: 'Horn', trigger: 'command', value: '!horn', actions: [newAction('sound'), speak('{שם}', 3)] },
    { name: 'Points', trigger: 'chat', value: 'points', actions: [newAction('points')] },
  );
  const roses = { type: 'gift', user: noa, gift: 'Rose', coins: 1, count: 5 };
  expect(await ask('POST', '/api/simulate', roses)).toMatchObject({ result: { automations: ['Clip'] } });
  const { item } = await dashboard.next('event');
  expect(item.fired.automations).toEqual(['Clip']);
  const shown = played();
  expect(shown).toEqual([expect.stringContaining('Noa')]);
  expect(await ask('POST', `/api/replay/${item.id}`)).toEqual({ ok: true });
  expect(played()).toEqual(shown);

  const write = async (text: string) => {
    // Taken before the event is sent, so that next looks past the events already received and
    // finds the one for this text.
    const known = dashboard.messages.length;
    await ask('POST', '/api/simulate', chat(text));
    return (await dashboard.next('event', known)).item;
  };
  const horn = await write('!horn');
  // The entries are evaluated from left to right: what plays at once, then the clock moves three
  // seconds and gives undefined, then what had waited.
  const inTime = () => [played(), clock.pass(3000), played()];
  expect(inTime()).toEqual([['sound'], undefined, ['Noa']]);
  expect(await ask('POST', `/api/replay/${horn.id}`)).toEqual({ ok: true });
  expect(inTime()).toEqual([['sound'], undefined, ['Noa']]);
  // Nobody gets points twice, so there is nothing to play again.
  const points = await write('points');
  expect([horn.again, points.again]).toEqual([true, undefined]);
  expect(await ask('POST', `/api/replay/${points.id}`)).toMatchObject({ ok: false });

  context.data.update('automationsEnabled', false);
  played();
  // Trying out a rule works while automations are off, whereas pressing its button is refused
  // until they are on again.
  expect(await ask('POST', '/api/automations/Clip/test')).toEqual({ ok: true });
  expect(played()).toHaveLength(1);
  expect(await ask('POST', '/api/automations/gone/test')).toMatchObject({ ok: false });
  expect(await context.player.play({ what: 'rule', id: 'Clip', viewer: null })).toMatchObject({ ok: false });
  context.data.update('automationsEnabled', true);
  expect(await context.player.play({ what: 'rule', id: 'Clip', viewer: dan })).toEqual({ ok: true });
  expect(played()[0]).toContain('Dan');
});

test('a text that tells of a gift waits for one, whatever else its rule does when a button is pressed', async () => {
  const { rules, played, context, happen, ask } = await open();
  const thanks = { ...newAction('alert'), text: 'Thanks {שם} for {מתנה}!' };
  const clip = { ...newAction('media'), url: '/media/a.mp4', text: '{count} roses' };
  rules(
    { name: 'thanks', trigger: 'gift_any', actions: [thanks] },
    {
      name: 'party',
      trigger: 'command',
      value: '!party',
      actions: [speak('{message}'), clip, speak('Hi {שם}')],
    },
    { name: 'often', trigger: 'interval', value: '5', actions: [thanks] },
    { name: 'both', trigger: 'interval', value: '5', actions: [thanks, speak('next')] },
  );
  const press = (id: string) => context.player.play({ what: 'rule', id, viewer: null });
  // The only step needs a gift and a button brings none, so nothing plays and the answer names
  // what is missing.
  expect(await press('thanks')).toMatchObject({ ok: false, message: expect.stringContaining('מתנה') });
  // There it would wait for ever.
  const never = { ok: false, message: expect.stringContaining('ערוך') };
  expect(await press('often')).toMatchObject(never);
  expect(played()).toEqual([]);
  // The step without a gift is played, yet the answer is still a failure, because the other one
  // can have no gift on a timer.
  expect(await ask('POST', '/api/automations/both/test')).toMatchObject(never);
  expect(played()).toEqual(['next']);
  expect(await press('party')).toEqual({ ok: true });
  // The clip about roses is left out without spoiling the answer. Nobody wrote a message, so its
  // text is empty, and a general word stands for the viewer.
  expect(played()).toEqual(['', 'Hi צופה']);
  expect(happen(rose())).toEqual([expect.stringMatching(/^Thanks .*Noa.* for .+!$/)]);
});

test('whoever presses a button hears that a step of its rule did not begin', async () => {
  const { rules, played, context } = await open();
  rules({
    name: 'Pause',
    trigger: 'share',
    actions: [{ ...newAction('obs_scene'), scene: 'x' }, speak('next')],
  });
  const why = { ok: false, message: expect.stringMatching(/[א-ת]/) };
  const press = (id: string) => context.player.play({ what: 'rule', id, viewer: null });
  // The failed scene decides the answer even though the step after it was played.
  expect(await press('Pause')).toEqual(why);
  expect(played()).toEqual(['next']);

  // Nobody is there to get points, or has written anything, which is no reason to press again.
  context.player.offer('points', () => context.refuse('אין צופה שאפשר לתת לו נקודות.'));
  context.player.offer('speech', ({ text }) =>
    text ? { ok: true } : context.refuse('אין מה להקריא: הטקסט ריק.'),
  );
  const give = newAction('points');
  rules(
    { name: 'Thanks', trigger: 'share', actions: [give, speak('{params}'), speak('thanks')] },
    { name: 'Give', trigger: 'share', actions: [give] },
    { name: 'Nothing', trigger: 'share', actions: [give, speak('{message}')] },
  );
  // Steps that had no viewer to work for are forgiven once another step has played. When none did,
  // the refusal is passed on.
  expect([await press('Thanks'), await press('Give'), await press('Nothing')]).toEqual([
    { ok: true },
    why,
    why,
  ]);

  // What was played though nobody hears it is no failure, and no plain success either.
  const muted = { ok: true, message: 'muted' };
  context.player.offer('sound', () => muted);
  rules({ name: 'Horn', trigger: 'share', actions: [newAction('sound'), speak('next')] });
  // The note from the first step survives the plain success of the second and reaches whoever
  // pressed.
  expect(await press('Horn')).toEqual(muted);
});

test('neither a button nor a test runs what came with somebody’s file, or calls a rule without steps a success', async () => {
  const { rules, played, context, ask } = await open();
  const keys = { ...newAction('keys'), keys: '^{ESC}cmd~' };
  const file = { ...newAutomation(), id: 'file', name: 'File', actions: [keys, speak('typed')] };
  const stranger = context.services.find('strangersRules')!.tame([file]);
  rules(...stranger.rules, { name: 'Empty', trigger: 'share', actions: [] });
  stranger.watch();
  for (const [id, reason] of [
    ['file', 'File'],
    ['Empty', 'שלבים'],
  ] as const) {
    const why = { ok: false, message: expect.stringContaining(reason) };
    expect(await ask('POST', `/api/automations/${id}/test`)).toEqual(why);
    expect(await context.player.play({ what: 'rule', id, viewer: null })).toEqual(why);
  }
  // The speech beside the keys is silent too: the rule is held back as a whole, not just the step
  // that types.
  expect(played()).toEqual([]);
});

test('a step that fails is told of once, and the next one runs', async () => {
  const { rules, happen, page, ask } = await open();
  const dashboard = await page();
  rules({
    name: 'Scene',
    trigger: 'share',
    actions: [{ ...newAction('obs_scene'), scene: 'x' }, speak('next')],
  });
  for (let count = 0; count < 3; count++) expect(happen({ type: 'share', user: noa })).toEqual(['next']);
  await dashboard.caughtUp();
  const notices = () => dashboard.messages.filter(({ t }) => t === 'notice');
  // Three failures in a row lead to one notice, and it names the rule.
  expect(notices()).toEqual([{ t: 'notice', text: expect.stringContaining('Scene') }]);
  // Whoever tries it out is answered each time, and once.
  const why = { ok: false, message: expect.stringMatching(/[א-ת]/) };
  expect(await ask('POST', '/api/automations/Scene/test')).toEqual(why);
  await dashboard.caughtUp();
  expect(notices()).toHaveLength(1);

  // And once for all rules that fail alike.
  const actions = [{ ...newAction('obs_scene'), scene: 'x' }];
  rules(...['a', 'b', 'c'].map(name => ({ name, trigger: 'share' as const, actions })));
  for (let count = 0; count < 2; count++) happen({ type: 'share', user: noa }, { source: 'simulated' });
  await dashboard.caughtUp();
  // Six failures of three rules add two notices to the one from before.
  expect(notices()).toHaveLength(3);
});

test('a rule that sets itself off comes to an end', async () => {
  const { rules, happen, context, played } = await open();
  // The answers are fifteen characters long. A viewer's plain 'ping' has four, less than half, so
  // it does not resemble them and does not count as an echo.
  const answer = (text: string): AutomationAction => ({ ...newAction('chat'), text });
  rules(
    { name: 'ping', trigger: 'chat', value: 'ping', actions: [answer('pong to you all')] },
    { name: 'pong', trigger: 'chat', value: 'pong', actions: [answer('ping to you all')] },
    { name: 'again', trigger: 'join', actions: [newAction('wheel')] },
  );
  const bot = { id: 'bot', name: 'Bot' };
  let [said] = happen(chat('ping'));
  let rounds = 0;
  // The bound of 100 turns an endless exchange into a failed expectation instead of a test that
  // hangs.
  while (said && rounds < 100) {
    rounds++;
    [said] = happen(chat(said, bot));
  }
  expect(rounds).toBeLessThan(30);
  // Viewers may go on.
  expect(Array.from({ length: 40 }, () => happen(chat('ping'))).flat()).toHaveLength(40);

  const spin = () => context.player.play({ what: 'rule', id: 'again', viewer: noa, byGame: true });
  const answers = await Promise.all(Array.from({ length: 20 }, spin));
  // The clock stands still, so all twenty spins fall into one row, of which ten are allowed.
  expect(answers.filter(({ ok }) => ok)).toHaveLength(10);
  played();
});

test('no half rule runs after a restart, and pauses go on', async () => {
  const folder = mkdtempSync(join(tmpdir(), 'tavro-rules-'));
  onTestFinished(() => rmSync(folder, { recursive: true, force: true }));
  const before = await open(folder);
  before.rules({ name: 'day', trigger: 'share', cooldown: 3600, actions: [speak('1'), speak('2', 5)] });
  expect(before.happen({ type: 'share', user: noa })).toEqual(['1']);
  // Stopped while the second step still has its five seconds to wait, so the run is cut in half.
  await before.stop();
  const after = await open(folder);
  after.clock.pass(60_000);
  expect(after.played()).toEqual([]);
  // The hour's pause was begun by Noa on the first host. That it holds Dan back here shows that it
  // was stored.
  expect(after.happen({ type: 'share', user: dan })).toEqual([]);
  after.clock.pass(3_600_000);
  expect(after.happen({ type: 'share', user: dan })).toEqual(['1']);
});

test('clips that viewers set off are told from those that the streamer has ordered, and none begins after the switch', async () => {
  const { rules, happen, ask, page, context } = await open();
  const clips: unknown[] = [];
  context.player.offer('clip', ({ text, worth, automatic }) => {
    clips.push([text, worth, automatic]);
    return { ok: true };
  });
  rules({ name: 'gift', trigger: 'gift_any', actions: [{ ...newAction('alert'), text: 'clip' }] });
  happen(rose(3));
  happen(lion);
  await ask('POST', '/api/automations/gift/test');
  await context.player.play({ what: 'rule', id: 'gift', viewer: null });
  const ordered = ['clip', undefined, undefined];
  // The three roses and the lion carry their worth and are marked automatic. The test and the
  // button leave both fields undefined.
  expect(clips).toEqual([['clip', 3, true], ['clip', 29_999, true], ordered, ordered]);

  const overlay = await page({ t: 'hello', role: 'overlay', orientation: 'portrait' });
  context.data.update('automationsEnabled', false);
  // Waiting for the message is the check itself: the overlay must be told of the switch.
  await overlay.next('automationsOff');
});
