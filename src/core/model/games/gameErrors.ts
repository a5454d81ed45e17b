/** What a game answers to an operation that it can't carry out. The pages have a text for each. */
export const gameErrorCodes = [
  'invalid',
  'duplicate-keyword',
  'points-off',
  'stakes-open',
  'not-open',
  'no-pack',
  'too-many',
  'in-use',
  'empty',
  'unknown game',
  // The word games
  'no-round',
  'no-hint',
  'not-a-word',
  'wrong-length',
  'not-in-list',
  'already-guessed',
  'too-many-attempts',
  'not-a-guess',
  'wrong-letter',
  'already-used',
  'too-short',
  'dead-end',
  'already-voted',
  'not-a-pick',
  'tile-out',
  'no-jumble',
  'no-custom',
] as const;
export type GameErrorCode = (typeof gameErrorCodes)[number];

export const isGameErrorCode = (text: string): text is GameErrorCode =>
  (gameErrorCodes as readonly string[]).includes(text);
