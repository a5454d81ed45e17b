import type { OperationResult } from '@/core/model/data/result';
import type { LiveEvent, LiveUser } from '@/core/model/events/events';
import type { GameEvent } from '@/core/model/games/gameEvent';
import { gameOfPath } from '@/core/model/games/gameNames';
import { type GameViewer, gameViewer, outsideGames, realPlayer } from '@/core/model/games/gameViewer';
import { type AnyEngine, type GameWorld, RunningGame } from '@/core/model/games/runGame';
import { currentLanguage } from '@/core/model/text/translate';
import type { WidgetKind } from '@/core/model/widgets/widget';
import { widgetKindInfo } from '@/core/model/widgets/widgetKinds';
import type { HostContext, Passage, Section } from '../contract';
import { answerShown, isSeen } from '../play/seen';
import { watchClock } from '../server/clockWatch';
import { backUpGames, completeWork } from './backUpGames';
import { judgeCommands } from './commandJudge';
import type { Engines } from './engines';
import { openGameBank } from './gameBank';
import { countRounds } from './gameIds';
import { joinParts } from './gamesRecord';
import { gameTexts } from './gameTexts';
import { watchFailures } from './watchFailures';

/** How long the pages may wait for what no viewer sees: the boss, say, falls also where no overlay shows it. */
const unseenMs = 1000;
/** A clock that was set forward, or a computer that slept, is noticed after so long. */
const longestWaitMs = 60_000;

const notThere: OperationResult = { ok: false, message: 'unknown game' };

interface Table {
  game: RunningGame;
  section: Section<unknown>;
  /** What stands in the section: it asks the game when it is written, not after every event. */
  kept: { toJSON(): unknown };
  waitsFor: number | null;
  cancelWait: () => void;
}

/** Runs the engines: their requests, events and clocks, what pages see of them and what is kept. */
export function playGames(context: HostContext, engines: Engines): void {
  const { routes, road, store, data, live, player, backup, services, chatCommands, stopping, clock, log } =
    context;
  const { tell, attempt } = watchFailures(log, clock);
  const tables = new Map<string, Table>();
  const allGames: RunningGame[] = [];
  let hearing: RunningGame | null = null;
  /** Of the event that the games are hearing. */
  let { limits } = context;
  let tellsLater = false;

  const world: GameWorld = {
    now: clock.now,
    stream: () => services.find('stream')?.startedAt ?? 0,
    leftStream: () => services.find('stream')?.leftStart ?? 0,
    onAir: () => services.find('room')?.onAir === true,
    random: Math.random,
    nextId: countRounds(store, clock),
    data: () => data.current,
    bank: openGameBank(context),
    limits: { pass: (wanted, options) => limits.pass(wanted, options) },
    viewer(id) {
      const known = services.find('viewers')?.find(outsideGames({ id }).id);
      return known ? gameViewer(realPlayer(known)) : null;
    },
    isShown: kind => services.find('pages')!.widgets(kind).length > 0,
    automation(id, viewer) {
      if (id) void player.play({ what: 'rule', id, viewer: viewer && liveViewer(viewer), byGame: true });
    },
    changed(kind) {
      const table = tables.get(kind);
      if (!table) return;
      if (table.game === hearing && !isWorthTelling(hearing)) tellLater();
      else part.changed();
      if (table.game.engine.keeps) table.section.set(table.kept);
      wait(table);
    },
  };
  /** With the account where the id alone would make it the test viewer. */
  function liveViewer(player: GameViewer): LiveUser {
    const viewer = outsideGames(player);
    const uid = viewer !== player && services.find('viewers')?.find(viewer.id)?.uid;
    return uid ? { ...viewer, uid } : viewer;
  }
  const part = live.part('games', () => joinParts(allGames.map(game => game.state(tell(game.kind)))));
  const judge = judgeCommands(allGames, chatCommands, tell);

  for (const [kind, engine] of engines) {
    attempt(kind, () => {
      const section = store.section<unknown>(`game.${kind}`, {
        version: engine.version ?? 1,
        initial: () => null,
        upgrades: engine.upgrades,
      });
      let saved = section.get();
      const game = begin(kind, engine, complete({ kind, engine }, saved));
      const toJSON = () => {
        // All that waits is written at once, so a game that fails here would keep everything else from the disk.
        attempt(kind, () => {
          saved = game.save();
        });
        return saved;
      };
      const table: Table = { game, section, kept: { toJSON }, waitsFor: null, cancelWait: () => {} };
      tables.set(kind, table);
      allGames.push(game);
      for (const op of Object.keys(engine.ops)) {
        if (op.startsWith('/')) routes.post(op, ({ body }) => ask(game, op, body));
      }
      wait(table);
    });
  }

  function complete({ kind, engine }: Pick<RunningGame, 'kind' | 'engine'>, saved: unknown): unknown {
    const apart = { ...world, changed: () => {} };
    return completeWork({ engine }, saved, () => new RunningGame(kind, engine, apart, null).save());
  }

  function begin(kind: string, engine: AnyEngine, saved: unknown): RunningGame {
    try {
      const game = new RunningGame(kind, engine, world, saved);
      game.state();
      return game;
    } catch (error) {
      if (saved === null) throw error;
      log.error(
        `What was kept of "${kind}" can't be taken up; it is set aside, and the game begins anew`,
        error,
      );
      store.section<unknown>(`game.${kind}.aside`, { version: 1, initial: () => null }).set(saved);
      return new RunningGame(kind, engine, world, null);
    }
  }

  function ask(game: RunningGame, op: string, body: unknown): OperationResult {
    game.state(tell(game.kind));
    // Its form shows the usual rules in place of the streamer's, which a save would overwrite.
    if (!game.isShown) return notThere;
    const answer = game.operate(op, body);
    const { unseen } = game.engine;
    if (!answer.ok || !(unseen?.ops ?? ['start']).includes(op)) return answer;
    const shown = answerShown(context, isSeen(services.find('pages')!, game.kind as WidgetKind));
    return shown.message ? { ...answer, message: unseen?.text() ?? shown.message } : answer;
  }

  /** Calls the engine when its time has come. */
  function wait(table: Table): void {
    const due = table.game.due();
    // What is put off with every like, as the end of a hype is, isn't waited for anew each time.
    if (due === table.waitsFor || (due !== null && table.waitsFor !== null && due > table.waitsFor)) return;
    table.cancelWait();
    table.waitsFor = due;
    if (due === null) return;
    const ms = Math.min(longestWaitMs, Math.max(0, due - clock.now()));
    table.cancelWait = clock.after(ms, () => {
      table.waitsFor = null;
      lookAtClock();
      attempt(table.game.kind, () => table.game.wake());
      wait(table);
    });
  }

  const lookAtClock = watchClock(clock, ms => {
    for (const game of allGames) attempt(game.kind, () => game.setBack(ms));
  });

  /** Games know viewers by their user names, and some messages tell of somebody only by the number of the account. */
  function named(user: LiveUser): LiveUser {
    const known = user.uid && user.id === user.uid ? services.find('viewers')?.findByUid(user.uid) : null;
    return known ? { ...user, id: known.id } : user;
  }

  road.join('games', 'increments', passage => {
    const event = gameEvent(passage, named);
    if (!event) return;
    lookAtClock();
    const mayHear = event.type === 'chat' ? judge(event.text) : () => true;
    limits = passage.limits;
    for (const game of allGames) {
      if (!mayHear(game)) continue;
      hearing = game;
      try {
        if (game.hear(event) && isWorthTelling(game)) passage.outcome.games.push(nameOf(game.kind));
      } catch (error) {
        tell(game.kind)(error);
      }
      hearing = null;
    }
    if (event.type === 'gift' || event.type === 'donation') store.writeSoon();
    limits = context.limits;
  });

  const isWorthTelling = ({ engine, kind }: RunningGame) =>
    !engine.always || world.isShown(kind as WidgetKind);

  function tellLater(): void {
    if (tellsLater) return;
    tellsLater = true;
    clock.after(unseenMs, () => {
      tellsLater = false;
      part.changed();
    });
  }

  services.when('stream', stream => {
    stream.onBegin(() => {
      for (const game of allGames) attempt(game.kind, () => game.streamBegan());
    });
    stream.onTestsOver(() => {
      for (const game of allGames) attempt(game.kind, () => game.forgetTests());
    });
  });

  services.when('room', room =>
    room.onRemoved(isRemoved => {
      for (const game of allGames) attempt(game.kind, () => game.removeComments(isRemoved));
    }),
  );

  stopping.onStop(() => {
    for (const game of allGames) attempt(game.kind, () => game.stopPlays());
  });

  const readTexts = gameTexts(engines);
  let spoken = currentLanguage().code;
  let texts = readTexts();
  /** The first start comes before the choice of a language, and an evening in another one ends. */
  function followLanguage(): void {
    if (spoken === currentLanguage().code) return;
    spoken = currentLanguage().code;
    const before = texts;
    texts = readTexts();
    for (const game of allGames) {
      const { kind } = game;
      attempt(kind, () => game.retell(record => texts.get(kind)!.told(before.get(kind)!.kept(record))));
    }
  }

  data.onChange(changed => {
    followLanguage();
    for (const game of allGames) attempt(game.kind, () => game.dataChanged(changed));
    part.changed();
  });

  const operate = (name: string, op: string, body: unknown) => {
    const game = tables.get(gameOfPath(name))?.game;
    return game ? ask(game, op, body) : notThere;
  };
  routes.post('/api/games/:game/:op', ({ params, body }) => operate(params.game!, params.op!, body));
  services.offer('games', { operate });

  backup.add(
    'games',
    backUpGames({ games: () => tables.values(), texts: kind => texts.get(kind)!, complete, attempt }),
  );
}

const nameOf = (kind: string): string =>
  (widgetKindInfo() as Record<string, { name: string } | undefined>)[kind]?.name ?? kind;

function gameEvent(
  { event: heard, lasting, streak }: Passage,
  named: (user: LiveUser) => LiveUser,
): GameEvent | null {
  if (heard.type === 'viewers') return null;
  const user = lasting ? realPlayer(named(heard.user)) : heard.user;
  const event = user === heard.user ? heard : { ...heard, user };
  if (event.type !== 'gift') return event satisfies Exclude<LiveEvent, { type: 'viewers' | 'gift' }>;
  return { ...event, total: streak?.total ?? event.count, streak: streak?.key ?? '' };
}
