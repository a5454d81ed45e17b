/** Inputs that take no text, so that letters pressed on them may be shortcuts. */
const withoutText = ['checkbox', 'radio', 'button', 'color'];

/** Whether what is typed there belongs to a field. */
export function isTypingTarget(target: EventTarget | null): boolean {
  if (!(target instanceof HTMLElement)) return false;
  if (target instanceof HTMLInputElement) return !withoutText.includes(target.type);
  return target.isContentEditable || target.matches('textarea, select');
}
