import { version } from '../../../../package.json';

/** The application's version, as the settings show it and support requests carry it. */
export const appVersion: string = version;
