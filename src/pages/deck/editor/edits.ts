/** What follows from a choice in the editor of a button. */
import type { DeckButton, DeckButtonKind } from '@/core/model/deck/deck';
import { cutText } from '@/core/model/text/textDirection';
import { DECK_KIND_INFO, longestLabel } from '../deckButtons';

/** These run without a target, and are called what they do. */
const namesItself = (kind: DeckButtonKind): boolean => ['stop', 'wheel', 'timer'].includes(kind);

/** `isNamed` tells that the streamer has written the label. */
export function changeKind(button: DeckButton, kind: DeckButtonKind, isNamed: boolean): DeckButton {
  if (kind === button.kind) return button;
  const info = DECK_KIND_INFO();
  const hasOwnIcon = button.icon !== '' && button.icon !== info[button.kind].emoji;
  return {
    ...button,
    kind,
    target: '',
    icon: hasOwnIcon ? button.icon : info[kind].emoji,
    label: isNamed ? button.label : namesItself(kind) ? info[kind].label : '',
    seconds: kind === 'timer' && button.seconds === 0 ? 60 : button.seconds,
  };
}

export const chooseTarget = (
  button: DeckButton,
  target: string,
  name: string,
  isNamed: boolean,
): DeckButton => ({
  ...button,
  target,
  label: isNamed ? button.label : cutText(name, longestLabel),
});

/** A scene may be called " " in OBS, so only what is read aloud is trimmed. */
export const readyToSave = (button: DeckButton): DeckButton => ({
  ...button,
  label: button.label.trim(),
  icon: button.icon.trim(),
  target: button.kind === 'tts' ? button.target.trim() : button.target,
});
