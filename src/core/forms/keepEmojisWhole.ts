import { cutText } from '../model/text/textDirection';

const isTextField = (target: EventTarget | null): target is HTMLInputElement | HTMLTextAreaElement =>
  target instanceof HTMLInputElement || target instanceof HTMLTextAreaElement;

/**
 * For every field of the page with a `maxLength`: what is pasted beyond it would be cut inside an emoji, which leaves
 * another emoji or half a flag.
 */
export function keepEmojisWhole(): void {
  document.addEventListener('beforeinput', event => {
    const { target: field, data, isComposing } = event;
    if (!isTextField(field) || field.maxLength < 0 || !data || isComposing) return;
    const selected = (field.selectionEnd ?? 0) - (field.selectionStart ?? 0);
    const room = Math.max(0, field.maxLength - field.value.length + selected);
    const whole = cutText(data, room);
    if (whole === data.slice(0, room)) return;
    event.preventDefault();
    // Unlike a new value, this can be undone, and the field's owner hears of it.
    if (whole) document.execCommand('insertText', false, whole);
  });
}
