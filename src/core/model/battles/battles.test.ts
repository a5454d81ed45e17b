/*
 * Feeds made-up room events to a BattleTracker and checks what its view says at chosen moments.
 * Small builders fill in the usual fields of an event, and each test overrides those it is about.
 * Times are plain milliseconds passed in by hand, so no clock is involved and a limit can be
 * tested to the millisecond. The last test runs the demo script through the same tracker.
 */
import { expect, test } from 'vitest';
import { BattleTracker } from './BattleTracker';
import { battleDemoScript, demoOwn, type FogMode } from './battleDemoScript';
import type { BattleEvent, SideScore } from './battleEvent';

const minutes = 60_000;
/**
 * The score and the gifts are given separately, so a test can tell a score that lags behind its
 * supporters. Their ids are the side's with an index: `them0`, `them1`.
 */
const side = (id: string, score: number, ...given: number[]): SideScore => ({
  id,
  score,
  contributors: given.map((value, index) => ({ id: `${id}${index}`, name: '', avatar: '', score: value })),
});
/**
 * Narrows the union to the events of one kind, so a builder accepts only fields which that kind
 * has.
 */
type Of<Kind extends BattleEvent['kind']> = Partial<Extract<BattleEvent, { kind: Kind }>>;
const status = (at: number, fields: Of<'battle'> = {}): BattleEvent => ({
  ...{ kind: 'battle', at, battleId: 'a', status: 'live', endsAt: 0, anchors: [], sides: [], results: [] },
  ...fields,
});
const armies = (at: number, sides: SideScore[], fields: Of<'armies'> = {}): BattleEvent => ({
  ...{ kind: 'armies', at, battleId: 'a', sides, end: false },
  ...fields,
});
/**
 * Unless told otherwise, a fog of 20 seconds over the rival: played at 2000, it lasts until
 * 22,000.
 */
const card = (at: number, fields: Of<'card'> = {}): BattleEvent => ({
  ...{ kind: 'card', at, battleId: 'a', card: 'fog', anchorId: 'them', seconds: 20 },
  ...{ multiple: 0, extraSeconds: 0, by: 'Leo' },
  ...fields,
});
const task = (at: number, step: string, fields: Of<'task'> = {}): BattleEvent => ({
  ...{ kind: 'task', at, battleId: 'a', step, seconds: 12, multiple: 0, rewardSeconds: 0 },
  ...fields,
});

/**
 * Our id is set beforehand, so these tests needn't announce the broadcasters. Events are applied
 * in the order given, which the tracker's state depends on.
 */
function after(...events: BattleEvent[]): BattleTracker {
  const tracker = new BattleTracker();
  tracker.setOwn('room', 'us');
  for (const event of events) tracker.apply(event);
  return tracker;
}
/**
 * Gives the basis, the score to show and the one last told; it throws where there is no rival.
 */
const rivalAt = (tracker: BattleTracker, now: number) => {
  const { basis, score, reported } = tracker.view(now).theirs!;
  return [basis, score, reported];
};

test('while a fog hides the rival, the best number that can be known shows, and what it rests on', () => {
  const fogged = [armies(1000, [side('us', 50), side('them', 100, 60, 40)]), card(2000)];
  const held = after(...fogged);
  expect(rivalAt(held, 3000)).toEqual(['held', 100, 100]);
  // The fog is over at the very millisecond it ends, 2000 + 20 × 1000.
  expect(rivalAt(held, 22_000)).toEqual(['live', 100, 100]);

  // A score that rises during the fog shows that TikTok still tells it.
  const revealed = after(...fogged, armies(3000, [side('them', 130, 60, 70)]));
  expect(rivalAt(revealed, 4000)).toEqual(['revealed', 130, 130]);
  expect(rivalAt(revealed, 22_000)).toEqual(['live', 130, 130]);

  // The told score stands still at 100 while the supporters add up to 90 + 40 + 5 = 135.
  const estimated = after(...fogged, armies(3000, [side('them', 100, 90, 40, 5)]));
  expect(rivalAt(estimated, 4000)).toEqual(['estimate', 135, 100]);
  // A shorter list with a lower sum for `them0` must not lower the estimate.
  estimated.apply(armies(5000, [side('them', 100, 70)]));
  expect(rivalAt(estimated, 6000)).toEqual(['estimate', 135, 100]);
  // It goes on until TikTok tells the score again.
  expect(rivalAt(estimated, 30_000)).toEqual(['estimate', 135, 100]);
  // A newly told score wins even where it is below the estimate, 133 against 135.
  estimated.apply(armies(30_000, [side('them', 133, 93, 40)]));
  expect(rivalAt(estimated, 30_000)).toEqual(['live', 133, 133]);

  // A second card makes the fog longer, and a later one begins anew.
  const longer = after(...fogged, armies(3000, [side('them', 100, 90, 40)]), card(10_000));
  // Past the first card's end at 22,000, but within the second's, which runs until 30,000.
  longer.apply(armies(25_000, [side('them', 100, 95, 40)]));
  expect(rivalAt(longer, 29_000)).toEqual(['estimate', 135, 100]);
  longer.apply(armies(31_000, [side('them', 140, 100, 40)]));
  longer.apply(card(32_000));
  // The new fog starts from the told 140, and nothing of the earlier estimate is left.
  expect(rivalAt(longer, 33_000)).toEqual(['held', 140, 140]);

  // Each of these ends the fog early, and the told 100 replaces the estimate of 130. The last one
  // is still `live` by its status and ends it by its results alone.
  for (const ending of [{ status: 'finished' }, { status: 'punish' }, { results: [draw('us')] }]) {
    const over = after(...fogged, armies(3000, [side('them', 100, 90, 40)]), status(4000, ending));
    expect(rivalAt(over, 5000)).toEqual(['live', 100, 100]);
  }
});
/**
 * It can stand below its first use because vitest runs the test bodies after the file has loaded.
 */
const draw = (id: string) => ({ id, result: 'draw' }) as const;
const win = (id: string) => ({ id, result: 'win' }) as const;

test('our side is known by its room, the strongest rival faces it, and scores never fall', () => {
  const anchor = (id: string, roomId: string, name = id) => ({ id, name, avatar: '', roomId });
  const tracker = new BattleTracker();
  // Only the room is known here; the id `we` has to be found through the broadcaster whose room is
  // 7.
  tracker.setOwn('7');
  tracker.apply(status(1000, { anchors: [anchor('x', '5'), anchor('y', '6'), anchor('we', '7')] }));
  tracker.apply(armies(2000, [side('we', 30), side('x', 10), side('y', 20, 5, 9, 1, 7)]));
  // A lower score that comes later is ignored: 30 stays.
  tracker.apply(armies(3000, [side('we', 12)]));
  // An empty name must not wipe out the one already known.
  tracker.apply(status(3500, { anchors: [anchor('y', '6', '')] }));
  const { ours, theirs, others } = tracker.view(4000);
  expect([ours?.id, ours?.score, theirs?.name, others]).toEqual(['we', 30, 'y', 1]);
  // The supporters arrive as 5, 9, 1, 7 and are sorted and cut to three.
  expect(theirs?.top.map(({ score }) => score)).toEqual([9, 7, 5]);

  // The next battle knows nothing of this one but who we are.
  tracker.apply(armies(5000, [side('z', 1), side('we', 2)], { battleId: 'b' }));
  // `we` is still recognised though battle `b` announced no broadcasters, and the score is 2, not
  // the old 30.
  expect(tracker.view(6000)).toMatchObject({ battleId: 'b', phase: 'live', ours: { id: 'we', score: 2 } });
});

test('team-mates are one side: with their scores and supporters, and no matter whom the room told of first', () => {
  const teams = [
    ['c', 'd'],
    ['us', 'mate'],
  ];
  // The team-mate comes first on purpose: our side must still bear our own id.
  const scores = [side('mate', 500, 400, 100), side('c', 200, 200), side('us', 100, 60), side('d', 250, 90)];
  const tracker = after(status(1000, { teams }), armies(2000, scores), card(3000, { anchorId: 'mate' }));
  const { ours, theirs, others, boosts } = tracker.view(4000);
  // 500 + 100 = 600. The fog lies on `mate` alone, yet the whole sum counts as `held`, since it is
  // no surer than its least certain part.
  expect(ours).toMatchObject({ id: 'us', score: 600, basis: 'held' });
  expect(ours!.top.map(({ score }) => score)).toEqual([400, 100, 60]);
  expect(theirs).toMatchObject({ id: 'c', score: 450, basis: 'live' });
  // Four take part, and two of them give the sides their names, which leaves 2. A card played for
  // a team-mate counts as ours.
  expect([others, boosts[0]!.side]).toEqual([2, 'ours']);
  tracker.apply(status(5000, { status: 'finished' }));
  // No result was told, so the team scores decide, 600 against 450; our own 100 would have lost.
  expect(tracker.view(5000).result).toBe('win');

  // Somebody who gives to two of them stands there once; where all are said to be one team, nobody is.
  const shared = { ...side('us', 70, 70), contributors: side('mate', 0, 70).contributors };
  const late = after(armies(1000, [side('mate', 80, 80), shared, side('c', 1)], { teams }));
  // `mate0` gave 80 to one and 70 to the other, and must appear once with 150.
  expect(late.view(2000).ours).toMatchObject({ score: 150, top: [{ id: 'mate0', score: 150 }] });
  const alone = after(armies(1000, scores, { teams: [['us', 'mate', 'c', 'd']] }));
  // With everybody in one team there would be no rival, so each stands alone and the strongest
  // other one, with 500, faces us.
  expect(alone.view(2000)).toMatchObject({ ours: { score: 100 }, theirs: { id: 'mate', score: 500 } });
});

test('the result is the one that TikTok tells, or what the scores say', () => {
  const scores = armies(1000, [side('us', 50), side('them', 40)]);
  const resultOf = (...events: BattleEvent[]) => after(scores, ...events).view(5000).result;
  expect(resultOf()).toBeNull();
  expect(resultOf(status(2000, { status: 'finished' }))).toBe('win');
  // Both are said to have won; the entry with our id counts, not the first.
  expect(resultOf(status(2000, { status: 'finished', results: [win('them'), win('us')] }))).toBe('win');
  // What TikTok tells goes before the scores, which stand at 50 to 40 for us.
  expect(resultOf(status(2000, { status: 'finished', results: [{ id: 'us', result: 'lose' }] }))).toBe(
    'lose',
  );
  // The closing flag ends the battle without a status event, and its scores count: 50 to 50.
  expect(resultOf(armies(2000, [side('them', 50)], { end: true }))).toBe('draw');

  const over = after(scores, card(1500), status(2000, { status: 'finished', results: [draw('us')] }));
  expect(over.apply(status(3000, { status: 'punish' }))).toBe(true);
  // The punishment doesn't move the time of finishing, which stays at 2000.
  expect(over.view(3000)).toMatchObject({ phase: 'punish', finishedAt: 2000 });
  // The end of another battle's punishment changes nothing, and `apply` says so with false.
  expect(over.apply({ kind: 'punishEnd', at: 4000, battleId: 'other' })).toBe(false);
  over.apply({ kind: 'punishEnd', at: 4000, battleId: 'a' });
  // The phase goes back to idle, but the result and the scores stay to be shown.
  expect(over.view(4000)).toMatchObject({ phase: 'idle', boosts: [], result: 'draw', ours: { score: 50 } });
});

test('boosts run out by themselves, and the speed challenge gives its reward', () => {
  const tracker = after(
    card(500, { card: 'time', extraSeconds: 30 }),
    status(1000, { endsAt: 60_000 }),
    card(2000, { card: 'time', extraSeconds: 30, seconds: 3 }),
    card(2000, { card: 'glove', anchorId: 'us', seconds: 15, multiple: 5 }),
    task(3000, 'start', { multiple: 3, rewardSeconds: 25 }),
    armies(3000, [side('us', 0)]),
  );
  const boosts = (now: number) =>
    tracker.view(now).boosts.map(({ kind, side, until, multiple }) => [kind, side, until, multiple]);
  // Only the second `time` card lengthens the battle, 60,000 + 30,000. The first came before an
  // end was known, so there was nothing to add to.
  expect(tracker.view(3000).endsAt).toBe(90_000);
  // Sorted by their ends: 2000 + 3 s, 3000 + 12 s, 2000 + 15 s and 500 + 20 s.
  expect(boosts(3000)).toEqual([
    ['time', 'theirs', 5000, 0],
    ['challenge', 'ours', 15_000, 3],
    ['glove', 'ours', 17_000, 5],
    ['time', 'theirs', 20_500, 0],
  ]);
  // A boost that ends right now is already gone: at 5000 the next change is 15,000.
  expect([3000, 5000, 15_000].map(now => tracker.nextChange(now))).toEqual([5000, 15_000, 17_000]);
  tracker.apply(task(10_000, 'won'));
  // The winning event carries zeros, so the multiple of 3 and the 25 seconds come from the start:
  // 10,000 + 25,000 = 35,000.
  expect(boosts(21_000)).toEqual([['multiplier', 'ours', 35_000, 3]]);
  tracker.apply(task(40_000, 'lost'));
  expect(boosts(40_000)).toEqual([]);

  const unannounced = after(task(1000, 'won'), armies(1000, [side('us', 0)]));
  // Without a start to take them from, the reward falls back to 30 seconds and a multiple of 2.
  expect(unannounced.view(2000).boosts).toMatchObject([{ until: 31_000, multiple: 2 }]);
});

test('a battle of which nothing more is heard is over for the eye, until it is heard of again', () => {
  const tracker = after(armies(1000, [side('us', 5), side('them', 3)]), card(1000, { seconds: 3600 }));
  // Last heard of at 1000, the battle is still live after exactly ten minutes and over one
  // millisecond later.
  const silent = 1001 + 10 * minutes;
  // The fog of an hour doesn't keep the battle alive; the silence comes first.
  expect(tracker.nextChange(1000)).toBe(silent);
  expect(tracker.view(silent - 1).phase).toBe('live');
  expect(tracker.view(silent)).toMatchObject({ phase: 'idle', boosts: [], ours: { score: 5 } });
  // 0 means that no further change is to be expected.
  expect(after(armies(1000, [])).nextChange(silent)).toBe(0);
  tracker.apply(armies(silent, [side('us', 6)]));
  expect(tracker.view(silent).phase).toBe('live');

  // The connection was broken as the battle ended.
  const cut = after(status(1000, { endsAt: 5 * minutes }), armies(2 * minutes, [side('us', 5)]));
  const over = cut.nextChange(4 * minutes);
  expect(cut.view(over - 1).phase).toBe('live');
  expect(cut.view(over).phase).toBe('idle');
  // With a known end the wait is shorter: less than a minute past it, where silence alone would
  // take until after minute 12.
  expect(over).toBeLessThan(6 * minutes);
  cut.apply(status(over, { status: 'punish' }));
  expect(cut.view(over).phase).toBe('punish');
});

test('the demo battle is the same each time, with a fog that hides and one that doesn’t', () => {
  // Makes a new tracker and script for each moment, so one check can't affect another. With a
  // start of 0 the event times are those of the script.
  const playedUntil = (ms: number, mode: FogMode) => {
    const tracker = new BattleTracker(true);
    tracker.setOwn(demoOwn.roomId, demoOwn.anchorId);
    for (const event of battleDemoScript(0, mode)) if (event.at <= ms) tracker.apply(event);
    return tracker.view(ms);
  };
  const names = (top: { name: string; score: number }[]) => top.map(({ name, score }) => `${name} ${score}`);
  const { ours, theirs, boosts, ...view } = playedUntil(33_000, 'withheld');
  expect(view).toMatchObject({ phase: 'live', endsAt: 70_000, demo: true, others: 0 });
  // These sums follow from the script's seed and the order of its draws; a change to either
  // changes them.
  expect(ours).toMatchObject({ score: 434, basis: 'live' });
  expect(names(ours!.top)).toEqual(['שירה 299', 'דנה 104', 'איתי 16']);
  // 62 is the last score told before the fog; 382 is what the supporters' gifts add up to.
  expect(theirs).toMatchObject({ score: 382, reported: 62, basis: 'estimate' });
  expect(names(theirs!.top)).toEqual(['Sam 205', 'Noah 120', 'Ava 40']);
  expect(boosts.map(({ kind, until }) => [kind, until])).toEqual([
    ['fog', 42_000],
    ['glove', 45_000],
  ]);
  // The told score is the same 382, so the estimate above had met the real one exactly.
  expect(playedUntil(33_000, 'sent').theirs).toMatchObject({ score: 382, reported: 382, basis: 'revealed' });
  // The finishing event tells the real scores in both modes, so nothing of the fog remains.
  for (const mode of ['withheld', 'sent'] as const) {
    expect(playedUntil(71_000, mode)).toMatchObject({
      phase: 'finished',
      result: 'win',
      ours: { score: 2793 },
      theirs: { score: 2046 },
    });
  }
  // At 88,000 the event that ends the punishment is itself included, hence idle.
  expect([74_000, 88_000].map(ms => playedUntil(ms, 'sent').phase)).toEqual(['punish', 'idle']);
});
