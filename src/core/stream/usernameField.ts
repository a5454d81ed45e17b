/** Where the streamer says which account is joined: the field in the top bar, on every page. */
export const usernameFieldId = 'connect-username';

const patienceMs = 2000;

/** Just after a room was left, the field can't be written in yet. */
export function focusUsernameField(): void {
  const until = performance.now() + patienceMs;
  const focus = () => {
    const field = document.getElementById(usernameFieldId);
    field?.focus();
    if (field && document.activeElement !== field && performance.now() < until) requestAnimationFrame(focus);
  };
  focus();
}
