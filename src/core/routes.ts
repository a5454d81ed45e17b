/** Every address of the dashboard, and what its page is given of the `DashboardPageProps` in `dashboard/pageContract.ts`. */
export const pageInputs = {
  home: ['live', 'data'],
  account: ['live', 'data'],
  library: ['cloud'],
  giftanims: ['data'],
  overlays: ['live', 'data', 'client'],
  events: ['live', 'data', 'client'],
  top: ['live', 'data', 'client'],
  goals: ['live', 'data', 'client'],
  donations: ['live', 'data', 'client'],
  comments: ['live', 'data', 'client'],
  supporters: [],
  social: ['live', 'data', 'client'],
  challenges: ['live', 'data', 'client'],
  giftchallenges: ['live', 'data', 'client'],
  botchat: ['data'],
  music: ['live', 'data', 'client'],
  studio: ['client', 'live', 'data'],
  automations: ['live', 'data'],
  vip: ['presence', 'data'],
  sounds: ['data'],
  tts: ['data'],
  games: ['live', 'data'],
  battles: ['live', 'data', 'client'],
  giveaways: ['live', 'data'],
  points: ['data'],
  simulator: ['data', 'live'],
  analytics: ['live'],
  connections: ['live', 'data'],
  deck: ['live', 'data'],
  settings: ['data', 'client', 'onAir'],
  terms: ['doc'],
  privacy: ['doc'],
} as const;

/**
 * Taken from the keys of `pageInputs`, so a page added there is a route at once and no second list
 * has to follow.
 */
export type Route = keyof typeof pageInputs;

/**
 * Asks for own keys, as `in` would also accept names that objects inherit: 'goals' is a route,
 * 'constructor' and 'toString' are not. The text has to match a key exactly, so 'Goals' or an
 * empty text is refused. After a true answer the compiler treats the text as a `Route`.
 */
export const isRoute = (text: string): text is Route => Object.hasOwn(pageInputs, text);
