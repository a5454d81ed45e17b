import type { AppData } from './appData';

/** Fields of the setup that are keys or passwords. The host keeps them apart, and no browser writes them down. */
export const secretFields: { readonly [S in keyof AppData]?: keyof AppData[S] & string } = {
  settings: 'signApiKey',
  obs: 'password',
  donations: 'token',
};
