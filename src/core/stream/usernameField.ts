/** Where the streamer says which account is joined: the field in the top bar, on every page. */
export const usernameFieldId = 'connect-username';

export const focusUsernameField = (): void => document.getElementById(usernameFieldId)?.focus();
