import { playsOnlyWithEvent } from '@/core/model/automations/actionPlay';
import type { AppData } from '@/core/model/data/appData';
import { type DeckButton, type DeckConfig, deckColors } from '@/core/model/deck/deck';
import { cutText } from '@/core/model/text/textDirection';
import { translate } from '@/core/model/text/translate';
import { longestLabel, newDeckButton } from './deckButtons';
import { buttonsOf } from './deckEdits';

/** What pages are filled from. */
export type FillSource = 'automation' | 'vip';

/** A button for everything of a kind that a button can play and that isn't on the deck yet, on whatever page. */
export function buttonsToFill(
  kind: FillSource,
  deck: DeckConfig,
  { automations, vips }: Pick<AppData, 'automations' | 'vips'>,
): DeckButton[] {
  const there = new Set(buttonsOf(deck).flatMap(({ button }) => (button.kind === kind ? button.target : [])));
  const buttonFor = (target: string, label: string, color: string | undefined): DeckButton => ({
    ...newDeckButton(kind),
    target,
    label: cutText(label, longestLabel),
    color: color ?? deckColors[0],
  });
  if (kind === 'vip') {
    return vips
      .filter(({ id }) => !there.has(id))
      .map(({ id, name, handle }, place) =>
        buttonFor(id, name || handle || translate('כניסה¦vip'), deckColors[(place % 4) + 5]),
      );
  }
  // Rules of one group have one colour.
  const groups = [...new Set(automations.map(({ group }) => group))];
  return automations
    .filter(rule => !there.has(rule.id) && !playsOnlyWithEvent(rule))
    .map(({ id, name, group }) =>
      buttonFor(id, name || translate('אקשן'), deckColors[groups.indexOf(group) % deckColors.length]),
    );
}
