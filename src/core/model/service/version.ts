/** The application's version, as the settings show it and support requests carry it. */
export const appVersion = '0.6.9';
