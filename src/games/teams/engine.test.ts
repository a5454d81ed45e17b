/*
 * Plays whole rounds of the teams game through a trial table instead of calling the engine's
 * functions one by one. play sets up red and blue, with a test's own settings laid over the
 * defaults, and wraps the table's calls in short helpers for chat, gifts, likes and points by
 * hand. The tests then read the state as the game publishes it. They cover joining, scoring,
 * commands in several languages, try-outs, target and clock, keys, and members across new setups
 * and streams.
 */
import { afterEach, expect, test } from 'vitest';
import type { TeamsConfig } from '@/core/model/data/appData';
import { defaultAppData } from '@/core/model/data/defaultAppData';
import { tryGame } from '@/core/model/games/tryGame';
import { setDictionary } from '@/core/model/text/translate';
import teams from './engine';

const red = { name: 'Red', command: '!red', color: '#ff0000' };
const blue = { name: 'Blue', command: '!blue', color: '#0000ff' };
const green = { name: 'Green', command: '!green', color: '#00ff00' };

// The dictionary is shared by the whole module, so a test that sets another language would
// otherwise leak into the next.
afterEach(() => setDictionary('he', {}));

function play(config: Partial<TeamsConfig> = {}) {
  const rules = { ...defaultAppData().teams, teams: [red, blue], ...config };
  const table = tryGame(teams, { data: { teams: rules } });
  // Read anew at each call, as a state held from before an action wouldn't show what the action
  // did.
  const now = () => table.state().teams!;
  const user = (id: string) => ({ id, name: id });
  return {
    ...table,
    now,
    // Starts from the rules that play was given, not from an earlier save, so a second save would
    // undo what the first one changed.
    save: (changed: Partial<TeamsConfig>) => table.change({ teams: { ...rules, ...changed } }),
    byHand: (team: number, points: number) => table.ask('/api/teams/points', { team, points }),
    like: (id: string, count: number) => table.hear({ type: 'like', user: user(id), count }),
    act: (type: 'follow' | 'share', id: string) => table.hear({ type, user: user(id) }),
    scores: () => now().teams.map(({ score }) => score),
    members: () => now().teams.map(({ members }) => members),
  };
}

test('viewers join by the command, and what they do scores for their team', () => {
  const game = play({ rates: { coins: 1, likes: 0.1, follows: 5, shares: 2 } });
  game.chat('noa', '!red');
  game.chat('dan', 'Blue! יאללה');
  // The gift comes before the start and changes nothing, hence false.
  expect([game.members(), game.gift('noa', 10)]).toEqual([[1, 1], false]);
  // Before the start they may still change their mind.
  game.chat('dan', '!red');
  game.chat('dan', '!blue');
  game.ask('start');
  // From the start on the choice is fixed, so dan stays with blue.
  game.chat('dan', '!red');
  expect([game.members(), game.ask('pause').ok]).toEqual([[1, 1], false]);

  game.gift('noa', 10, { count: 3 });
  // Who is in no team brings nothing by the rates.
  expect(game.gift('somebody', 10)).toBe(false);
  game.act('follow', 'dan');
  game.act('share', 'dan');
  // Nine likes at 0.1 make 0.9, too little to move the score shown. It stays at 5 + 2 = 7, and the
  // last hit is still the share's 2 points.
  for (let i = 0; i < 9; i++) game.like('dan', 1);
  expect([game.scores(), game.now().last]).toMatchObject([[30, 7], { team: 1, points: 2 }]);
  // The tenth like completes a whole point: 8, told as a hit of 1.
  game.like('dan', 1);
  expect([game.scores(), game.now().last]).toMatchObject([[30, 8], { team: 1, points: 1 }]);
  game.ask('end');
  expect(game.now()).toMatchObject({ status: 'ended', winner: 0 });
  expect(game.now().teams[1]!.mvp).toEqual({ name: 'dan', avatar: '', score: 8 });
  // A restart clears the scores and keeps the members; the reset below drops both.
  game.ask('restart');
  expect([game.scores(), game.members()]).toEqual([
    [0, 0],
    [1, 1],
  ]);
  game.ask('reset');
  expect(game.members()).toEqual([0, 0]);
});

test('the first teams have commands that viewers can type in the language of the stream, and know them in Hebrew', () => {
  const commandsIn = (code: string, words = {}) => {
    setDictionary(code, words);
    return defaultAppData().teams.teams.map(({ command }) => command);
  };
  expect(commandsIn('he')).toEqual(['!אדום', '!כחול']);
  // A translation equal to the Hebrew source counts as none, and the English commands step in.
  expect(commandsIn('ru', { '!אדום': '!אדום' })).toEqual(['!red', '!blue']);
  expect(commandsIn('pt', { '!אדום': '!vermelho', '!כחול': '!azul' })).toEqual(['!vermelho', '!azul']);

  // The Portuguese dictionary is still set here, so the teams' own commands are !vermelho and
  // !azul. The Hebrew and English ones must work as well.
  const game = play({ teams: defaultAppData().teams.teams });
  // The command doubles as the viewer's id, so each one joins as another viewer.
  for (const command of ['!אדום', '!red', '!vermelho', '!כחול']) game.chat(command, command);
  expect(game.members()).toEqual([3, 1]);
  // A team whose own command it is goes first.
  const own = play({ teams: [red, { ...blue, command: '!אדום' }] });
  // The Hebrew word is also understood as !red, but blue has it as its own command and wins.
  own.chat('noa', '!אדום');
  expect(own.members()).toEqual([0, 1]);
});

test('who only tries out the command is no member of a team for long', () => {
  const game = play();
  // The second id is one that the engine takes for a test viewer, so forgetTests removes it and
  // leaves noa.
  for (const id of ['noa', 'test_viewer']) game.chat(id, '!red');
  expect(game.members()).toEqual([2, 0]);
  game.forgetTests();
  expect(game.members()).toEqual([1, 0]);
});

test('a listed gift that was tried out before the stream is no start for its team', () => {
  const game = play({ giftPoints: [{ team: 1, gift: 'Rose', points: 10 }] });
  game.ask('start');
  // Neither has joined a team; the listed gift gives 10 points for each of them.
  for (const id of ['noa', 'test_viewer']) game.gift(id, 1);
  expect(game.scores()).toEqual([0, 20]);
  game.forgetTests();
  expect(game.scores()).toEqual([0, 10]);
});

test('a listed gift moves its team whoever sends it, and the target wins at once', () => {
  const giftPoints = [
    { team: 0, gift: 'rose', points: -5 },
    { team: 1, gift: 'Rose', points: 10 },
    { team: 3, gift: 'Rose', points: 10 },
  ];
  // The third rule points to a team that doesn't exist and must be passed over. "rose" and "Rose"
  // are the same gift.
  const game = play({ giftPoints, target: 50 });
  game.chat('noa', '!blue');
  game.ask('start');
  game.gift('somebody', 1, { count: 3 });
  expect(game.scores()).toEqual([-15, 30]);
  // Noa is in blue, so the gift's coin adds 1 to the listed 10: 30 + 11 = 41. Red loses 5 more,
  // and that isn't put down to her.
  game.gift('noa', 1);
  expect([game.scores(), game.now().teams[1]!.mvp]).toMatchObject([[-20, 41], { name: 'noa', score: 11 }]);
  // 41 + 9 reaches the target of 50 exactly, which is enough. After that, points by hand are
  // refused.
  game.byHand(1, 9);
  expect(game.now()).toMatchObject({ status: 'ended', winner: 1, target: 50 });
  expect(game.byHand(1, 9).ok).toBe(false);

  const timed = play({ durationSec: 60, giftPoints });
  timed.ask('start');
  timed.pass(60_000);
  expect(timed.now()).toMatchObject({ status: 'ended', winner: null, draw: true });
  timed.ask('start');
  // What came just in time is read after the end.
  timed.sleep(62_000);
  // Noa has joined no team in this game, so the list alone counts: -5 for red and 10 for blue.
  timed.gift('noa', 1);
  timed.pass(0);
  expect(timed.now()).toMatchObject({ status: 'ended', winner: 1 });
});

test('a key gives its points to the team that it was set up for, also once there are other teams', () => {
  const hotkeys = [
    { key: 'F5', team: 1, points: 3 },
    { key: 'F6', team: 7, points: 3 },
  ];
  const game = play({ teams: [red, green, blue], hotkeys });
  const press = (key: string) => game.ask('/api/teams/key', { key }).ok;
  game.ask('start');
  // F5 belongs to green at index 1. F6 names a team that isn't there and F7 isn't set up, so both
  // are refused.
  expect([press('F5'), press('F6'), press('F7'), game.scores()]).toEqual([true, false, false, [0, 3, 0]]);
  // In the new setup index 1 is blue, while the round still plays with three teams, where blue
  // stands at index 2.
  game.save({ teams: [red, blue], hotkeys: [{ key: 'F5', team: 1, points: 4 }] });
  press('F5');
  expect(game.scores()).toEqual([0, 3, 4]);

  const twins = play({ teams: [red, { ...blue, name: red.name }], hotkeys });
  // Two teams of the same name must not be mixed up: the key is for the second.
  twins.ask('/api/teams/key', { key: 'F5' });
  expect(twins.scores()).toEqual([0, 3]);
});

test('members stay with their team when others come and go, over a crash, and until the next stream', () => {
  const game = play({ teams: [red, green, blue] });
  game.chat('noa', '!blue');
  game.chat('dan', '!green');
  game.byHand(2, 30);
  // The first team has blue's command and colour under a new name, yet noa and the 30 points go to
  // the team still called Blue. Green is gone, and dan with it.
  game.save({ teams: [{ ...blue, name: 'Sea' }, blue, red] });
  expect([game.members(), game.scores()]).toEqual([
    [0, 1, 0],
    [0, 30, 0],
  ]);
  game.ask('start');
  game.restart();
  game.gift('noa', 10);
  expect([game.scores(), game.members()]).toEqual([
    [0, 40, 0],
    [0, 1, 0],
  ]);
  game.pass(1000);
  // The round is under way, so its members outlast the change of stream. Once it has ended, the
  // next start forgets them.
  game.newStream();
  game.gift('noa', 10);
  expect(game.scores()).toEqual([0, 50, 0]);
  game.ask('end');
  game.ask('start');
  expect(game.members()).toEqual([0, 0, 0]);
});
