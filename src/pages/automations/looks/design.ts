import type { RuleOverlay } from '@/core/model/automations/automations';
import { firstGiftMessage } from '@/core/model/automations/rule';
import { type ScreenCardLook, screenCardDefaults } from '@/core/model/automations/screenLooks';
import type { LookStyle } from '@/core/model/data/appData';
import { isSameJson } from '@/core/model/data/mergeEdits';

/** What the designer edits: a look, what of it is shown, and the message. */
export interface Design {
  look: ScreenCardLook;
  show: LookStyle['show'];
  /** Kept while it is hidden. */
  message: string;
}

/** A rule without a look of its own shows the viewer in it from the beginning. `hidden` was written and then hidden. */
export function designOf(overlay: RuleOverlay, text: string, isGift: boolean, hidden = ''): Design {
  const isNew = !overlay.look;
  const written = text.trim();
  return {
    look: { ...screenCardDefaults, ...overlay.look },
    show: {
      avatar: overlay.avatar || isNew,
      name: overlay.name || isNew,
      gift: overlay.gift,
      text: written !== '' || isNew,
    },
    message: written || hidden || (isGift ? firstGiftMessage() : ''),
  };
}

export const shownMessage = ({ show, message }: Design): string => (show.text ? message.trim() : '');

/** The rule's own record with the design in it. */
export const designedOverlay = (overlay: RuleOverlay, { look, show }: Design): RuleOverlay => ({
  ...overlay,
  avatar: show.avatar,
  name: show.name,
  gift: show.gift,
  look,
});

export const isApplied = (style: LookStyle, { look, show }: Design): boolean =>
  isSameJson({ ...screenCardDefaults, ...style.look }, look) && isSameJson(style.show, show);
