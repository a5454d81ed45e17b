import { z } from 'zod';
import { matchCommand, withoutEmojisBehind } from '../../chat/chatRules';
import { plainSigns } from '../../chat/typedText';
import { giftKey } from '../../gifts/giftKey';
import { flag } from '../../schemas/fields';
import { withoutDirectionMarks } from '../../text/textDirection';
import { currentLanguage } from '../../text/translate';
import { isTestViewer, testViewer } from '../../viewers/testViewer';
import { pickOne } from '../chance';
import { type GameEngine, isTrial, Refusal, refuse, type Turn, withBody } from '../gameEngine';
import type { GameErrorCode } from '../gameErrors';
import { type GameEvent, type GameGift, giftReaches } from '../gameEvent';
import { gameViewer } from '../gameViewer';
import { publicWordConfig, type WordGameKind, type WordGameRules } from './wordRules';
import type { WordGameStates, WordScore, WordUser } from './wordStates';

/**
 * What the five word games have in common: rounds that follow one another, guesses from the chat, hints for gifts, and
 * the players of the stream. A game says how a round is dealt, judged and shown:
 *
 *     export default wordEngine<'wordle', WordleRound>({ kind: 'wordle', … });
 */
export interface WordGameSpec<Kind extends WordGameKind, Round extends object> {
  kind: Kind;
  defaults: WordGameRules[Kind];
  schema: z.ZodObject;
  /** Picks or takes the word of a new round. `dealt` are the words of earlier ones. */
  deal(rules: WordGameRules[Kind], own: string, turn: Turn, dealt: readonly string[]): Round | Refusal;
  /** The same round from its beginning. */
  again(round: Round, rules: WordGameRules[Kind], turn: Turn): Round;
  /** What a round is remembered by, so that its word doesn't come again soon. */
  wordOf(round: Round): string;
  isLive(round: Round): boolean;
  /** When time ends the round; 0 for never. */
  endsAt?(round: Round): number;
  judge(round: Round, guess: Guess, user: WordUser, turn: Turn): WordStep<Round> | GameErrorCode;
  /** Null when there is nothing left that doesn't solve the round. */
  hint(round: Round, turn: Turn): Round | null;
  /** Ends the round before it is solved: by hand, or because its time is up. */
  end(round: Round, turn: Turn, timeIsUp: boolean): WordStep<Round>;
  /** The same without what the test viewer has tried, as far as it can be taken back; the round itself if there is none. */
  withoutTests?(round: Round): Round;
  /** How long the round is by now, for games that keep their longest one. */
  lengthOf?(round: Round): number;
  /** What the pages see besides the common fields; nothing that viewers must not know yet. */
  show(round: Round | null, game: { rules: WordGameRules[Kind]; count: number; best: number }): Shown<Kind>;
}

export interface Guess {
  text: string;
  /** It came with the command. */
  called: boolean;
}

interface WordStep<Round> {
  round: Round;
  /** Who earns a point by it. */
  scored?: readonly WordUser[];
  /** Writes into a `Map` of the round, once it is certain that the guess counts. */
  write?: () => void;
}

type CommonField = 'round' | 'seq' | 'lang' | 'command' | 'startedAt' | 'advanceAt' | 'board' | 'config';
type Shown<Kind extends WordGameKind> = Omit<WordGameStates[Kind], CommonField>;

/** A round with the rules that it is played by: changes come with the next one. */
interface Playing<Rules, Round> {
  at: number;
  rules: Rules;
  round: Round;
}

/** Who has solved how much on one stream. */
interface Board {
  stream: number;
  scores: readonly WordScore[];
}

interface WordGame<Rules, Round> {
  rules: Rules;
  /** Until the streamer chooses a language for the words, it is the program's. */
  isLangChosen: boolean;
  /** How many rounds there were. */
  count: number;
  best: number;
  dealt: readonly string[];
  board: Board;
  playing: Playing<Rules, Round> | null;
  /** Taken off the stream; it can still be begun again. */
  stopped: boolean;
  seq: number;
  advanceAt: number;
}

/** As version 1 kept it. */
interface Older {
  playing?: { at: number } | null;
  nextAt?: number;
}

/** As version 2 kept it, whose words were Hebrew in every program. */
interface Unfollowing {
  rules?: { lang: string };
  count?: number;
}

const shownPlayers = 10;

/** A message without the command before it. A sign such as "!" may stand on either side of a Hebrew word. */
export function guessIn(message: string, command: string): Guess {
  const said = withoutEmojisBehind(plainSigns(withoutDirectionMarks(message)).trim());
  const wanted = plainSigns(command).trim();
  if (!wanted) return { text: said, called: true };
  if (/[\p{L}\p{N}]/u.test(wanted)) {
    const order = matchCommand(said, wanted);
    return order ? { text: order.params, called: true } : { text: said, called: false };
  }
  if (said.startsWith(wanted)) return { text: said.slice(wanted.length), called: true };
  if (said.endsWith(wanted)) return { text: said.slice(0, -wanted.length), called: true };
  return { text: said, called: false };
}

/** One that hasn't come for long; all of them come before one comes again. */
export function pickFresh(
  words: readonly string[],
  dealt: readonly string[],
  turn: Turn,
): string | undefined {
  const lately = new Set(dealt.slice(-Math.floor(words.length / 2)));
  const fresh = words.filter(word => !lately.has(word));
  return pickOne(fresh.length ? fresh : words, turn);
}

const rememberedWords = 400;

export function wordEngine<Kind extends WordGameKind, Round extends object>(
  spec: WordGameSpec<Kind, Round>,
): GameEngine<WordGame<WordGameRules[Kind], Round>> {
  type Rules = WordGameRules[Kind];
  type Game = WordGame<Rules, Round>;

  const liveRound = ({ playing, stopped }: Game): Playing<Rules, Round> | null =>
    playing && !stopped && spec.isLive(playing.round) ? playing : null;

  /** A round that a step has changed, with what follows from it. */
  function take(game: Game, { round, scored = [], write }: WordStep<Round>, turn: Turn): Game {
    const { rules, at } = game.playing!;
    write?.();
    const next: Game = {
      ...game,
      playing: { at, rules, round },
      seq: game.seq + 1,
      best: Math.max(game.best, spec.lengthOf?.(round) ?? 0),
      board: withScores(game.board, scored, turn.stream),
    };
    const isOver = !spec.isLive(round);
    return { ...next, advanceAt: isOver && rules.autoNext > 0 ? turn.now + 1000 * rules.autoNext : 0 };
  }

  function begin(game: Game, own: string, turn: Turn): Game | Refusal {
    const { rules } = game;
    const round = spec.deal(rules, own, turn, game.dealt);
    if (round instanceof Refusal) return round;
    return {
      ...game,
      // The streamer's own word is for one round.
      rules: 'custom' in rules && rules.custom ? { ...rules, custom: '' } : rules,
      playing: { at: turn.now, rules, round },
      stopped: false,
      count: game.count + 1,
      dealt: [...game.dealt, spec.wordOf(round)].slice(-rememberedWords),
      board: game.board.stream === turn.stream ? game.board : { stream: turn.stream, scores: [] },
      seq: 0,
      advanceAt: 0,
    };
  }

  const ownWord = (rules: Rules): string => ('custom' in rules ? rules.custom : '');

  /** A round under way keeps the language that it has begun in. */
  function inUsualLang(game: Game): Game {
    const lang = currentLanguage().code === 'he' ? 'he' : 'en';
    return game.isLangChosen || game.rules.lang === lang ? game : { ...game, rules: { ...game.rules, lang } };
  }

  /** Carries out what is asked of a round under way. */
  const inRound =
    (run: (playing: Playing<Rules, Round>, turn: Turn) => WordStep<Round> | Refusal) =>
    (game: Game, turn: Turn): Game | Refusal => {
      const playing = liveRound(game);
      if (!playing) return refuse('no-round');
      const step = run(playing, turn);
      return step instanceof Refusal ? step : take(game, step, turn);
    };

  const giveHint = inRound(({ round }, turn) => {
    const helped = spec.hint(round, turn);
    return helped ? { round: helped } : refuse('no-hint');
  });

  function hearGuess(game: Game, event: Extract<GameEvent, { type: 'chat' }>, turn: Turn): Game {
    const playing = liveRound(game);
    if (!playing) return game;
    const { rules, round } = playing;
    if (rules.followersOnly && !event.user.follower) return game;
    const guess = guessIn(event.text, rules.command);
    if (rules.requirePrefix && !guess.called) return game;
    const user = gameViewer(event.user);
    let step = spec.judge(round, guess, user, turn);
    // What was tried out on air has cost nobody the round.
    if (turn.onAir && spec.withoutTests && typeof step !== 'string' && !spec.isLive(step.round))
      step = spec.judge(spec.withoutTests(round), guess, user, turn);
    if (typeof step === 'string') return game;
    // Those who are guessing are to find it.
    if (isTrial(turn, event.user) && !spec.isLive(step.round)) return game;
    // Only a guess that counts makes its viewer wait.
    if (rules.cooldown > 0 && !turn.limits.pass({ [`guess ${user.id}`]: 1000 * rules.cooldown })) return game;
    return take(game, step, turn);
  }

  function hearGift(game: Game, gift: GameGift, turn: Turn): Game {
    const playing = liveRound(game);
    if (!playing) return game;
    const { on, gift: wanted, minCoins } = playing.rules.hintGift;
    const isIt = !wanted.trim() || giftKey(wanted) === giftKey(gift.gift);
    if (!on || !isIt || !giftReaches(gift, Math.max(1, minCoins))) return game;
    const helped = giveHint(game, turn);
    return helped instanceof Refusal ? game : helped;
  }

  return {
    load: (kept, turn) =>
      inUsualLang({
        rules: spec.defaults,
        isLangChosen: false,
        count: 0,
        best: 0,
        dealt: [],
        board: { stream: turn.stream, scores: [] },
        playing: null,
        stopped: false,
        seq: 0,
        advanceAt: 0,
        ...kept,
      }),
    keeps: {
      always: ['rules', 'isLangChosen', 'count', 'best', 'dealt', 'board'],
      stream: ['playing', 'stopped', 'seq', 'advanceAt'],
    },
    isOver: game => game.playing !== null && !liveRound(game) && game.advanceAt === 0,
    version: 3,
    upgrades: {
      1: ({ nextAt = 0, ...older }: Older) => ({
        ...older,
        advanceAt: nextAt,
        playedAt: nextAt || older.playing?.at,
      }),
      // Whoever has played in Hebrew beside a program in another language may have wanted it so.
      2: (older: Unfollowing) => ({
        ...older,
        isLangChosen: older.rules?.lang === 'en' || (older.count ?? 0) > 0,
      }),
    },
    backup: z.object({ rules: spec.schema, isLangChosen: flag }),

    state(game) {
      const { playing, stopped, rules, count, best, seq, advanceAt, board } = game;
      const current = stopped ? null : playing;
      const inForce = current?.rules ?? rules;
      const shown = {
        ...spec.show(current?.round ?? null, { rules: inForce, count, best }),
        round: count,
        seq,
        lang: inForce.lang,
        command: inForce.requirePrefix ? inForce.command : '',
        startedAt: current?.at ?? 0,
        advanceAt,
        board: board.scores.slice(0, shownPlayers),
        config: publicWordConfig(rules),
      };
      return { words: { [spec.kind]: shown } };
    },

    ops: {
      start: withBody(
        z.object({ word: z.string().trim().max(60).default('') }),
        (game: Game, { word }, turn) => begin(game, word || ownWord(game.rules), turn),
      ),
      restart: (game, turn) =>
        game.playing
          ? {
              ...game,
              playing: {
                ...game.playing,
                at: turn.now,
                round: spec.again(game.playing.round, game.playing.rules, turn),
              },
              stopped: false,
              seq: game.seq + 1,
              advanceAt: 0,
            }
          : refuse('no-round'),
      hint: giveHint,
      reveal: inRound(({ round }, turn) => spec.end(round, turn, false)),
      stop: game => ({ ...game, stopped: true, advanceAt: 0 }),
      test: withBody(z.object({ text: z.string().max(200) }), (game: Game, { text }, turn) =>
        inRound(({ round, rules }) => {
          const step = spec.judge(round, guessIn(text, rules.command), gameViewer(testViewer()), turn);
          if (typeof step === 'string') return refuse(step);
          return turn.onAir && !spec.isLive(step.round) ? refuse('ends-round') : step;
        })(game, turn),
      ),
      clearBoard: (game, turn) => ({ ...game, board: { stream: turn.stream, scores: [] } }),
      config: withBody(spec.schema, (game: Game, body, turn) => {
        const rules = body as unknown as Rules;
        const isLangChosen = game.isLangChosen || rules.lang !== game.rules.lang;
        const changed = { ...game, rules, isLangChosen };
        const isOnStream = game.playing !== null && !game.stopped;
        return isOnStream && rules.lang !== game.rules.lang ? begin(changed, '', turn) : changed;
      }),
    },

    onEvent: (game, event, turn) =>
      event.type === 'chat'
        ? hearGuess(game, event, turn)
        : event.type === 'gift'
          ? hearGift(game, event, turn)
          : game,
    withoutTests(game) {
      // Also out of a result, which may stay on the stream for long.
      const playing = game.stopped ? null : game.playing;
      const round = playing && spec.withoutTests?.(playing.round);
      return round && round !== playing.round ? { ...game, playing: { ...playing, round } } : game;
    },
    onData: inUsualLang,
    onStream: (game, turn) =>
      game.board.stream === turn.stream ? game : { ...game, board: { stream: turn.stream, scores: [] } },
    commands: game => {
      const playing = liveRound(game);
      const command = playing?.rules.command ?? '';
      return /[\p{L}\p{N}]/u.test(command) ? [command] : [];
    },
    guesses: true,

    due(game) {
      const playing = liveRound(game);
      return (playing ? spec.endsAt?.(playing.round) : game.advanceAt) || null;
    },
    tick(game, turn) {
      const playing = liveRound(game);
      if (playing) return take(game, spec.end(playing.round, turn, true), turn);
      const next = begin(game, ownWord(game.rules), turn);
      return next instanceof Refusal ? { ...game, advanceAt: 0 } : next;
    },
  };
}

/** A new stream begins a new table; the streamer's own tests enter none. */
function withScores(board: Board, scored: readonly WordUser[], stream: number): Board {
  const players = scored.filter(user => !isTestViewer(user));
  if (players.length === 0) return board;
  const scores = new Map((board.stream === stream ? board.scores : []).map(entry => [entry.user.id, entry]));
  for (const user of players) scores.set(user.id, { user, score: (scores.get(user.id)?.score ?? 0) + 1 });
  // A stable order: whoever had a score first stays before others who come to have the same.
  return { stream, scores: [...scores.values()].sort((a, b) => b.score - a.score) };
}
