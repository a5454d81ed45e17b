import type { WidgetKind } from '../widgets/widget';

/**
 * The three names of every game, in the order of the games page. The kind names the game's folder, its widget, its
 * demo and its record in the live state; `path` is its name in `/api/games/<path>/<operation>`; `card` is the element
 * id of its card on the games page, which the five word games share and some games don't have.
 */
export const gameNames = {
  wheel: { path: 'wheel', card: 'game-wheel' },
  timer: { path: 'timer', card: 'game-timer' },
  auction: { path: 'auction', card: 'game-auction' },
  teams: { path: 'teams', card: 'game-teams' },
  bossBattle: { path: 'boss', card: 'game-boss' },
  throneKing: { path: 'throne', card: 'game-throne' },
  wordle: { path: 'wordle', card: 'game-words' },
  hangman: { path: 'hangman', card: 'game-words' },
  scramble: { path: 'scramble', card: 'game-words' },
  wordChain: { path: 'wordChain', card: 'game-words' },
  oddOneOut: { path: 'oddOneOut', card: 'game-words' },
  poll: { path: 'poll', card: 'game-poll' },
  quiz: { path: 'quiz', card: 'game-quiz' },
  bingo: { path: 'bingo', card: 'game-bingo' },
  guessNumber: { path: 'guess', card: 'game-guess' },
  queue: { path: 'queue', card: 'game-queue' },
  rocketCrash: { path: 'rocket', card: 'game-rocket' },
  battleRoyale: { path: 'royale', card: 'game-royale' },
  hotPotato: { path: 'potato', card: 'game-potato' },
  giveaway: { path: 'giveaway', card: null },
  giftBattle: { path: 'giftBattle', card: null },
  coinChallenge: { path: 'coinChallenge', card: null },
  tiktokBattle: { path: 'tiktokBattle', card: null },
  lootDrop: { path: 'lootDrop', card: null },
} as const satisfies Partial<Record<WidgetKind, { path: string; card: string | null }>>;

export type GameKind = keyof typeof gameNames;

export const gameKinds = Object.keys(gameNames) as GameKind[];

export const isGame = (kind: unknown): kind is GameKind =>
  typeof kind === 'string' && Object.hasOwn(gameNames, kind);

/** The kind of the game that a request names by its path or by its kind: pages use both. */
export const gameOfPath = (name: string): string =>
  gameKinds.find(kind => gameNames[kind].path === name) ?? name;

/** Games in the order of the games page. One that isn't in the table comes last; its kind is all its names. */
export function inGameOrder(kinds: Iterable<string>): string[] {
  const place = (kind: string) => (isGame(kind) ? gameKinds.indexOf(kind) : gameKinds.length);
  return [...kinds].sort((a, b) => place(a) - place(b) || (a < b ? -1 : 1));
}
