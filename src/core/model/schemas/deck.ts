/*
 * Describes the deck: one to ten pages of buttons, where null is an empty slot.
 */
import { z } from 'zod';
import { deckButtonKinds, deckRowOptions, maxDeckSlots } from '../deck/deck';
import { color, findRepeated, flag, text, volume, whole } from './fields';

const id = text(64).min(1);

export const deckButton = z.looseObject({
  id,
  kind: z.enum(deckButtonKinds),
  target: text(300),
  label: text(40),
  icon: text(16),
  color,
  image: z.string().regex(/^(\/media\/[^/?#\\]{1,200})?$/),
  screen: whole(1, 8),
  volume,
  seconds: whole(0, 36_000),
});

export const deck = z
  .looseObject({
    enabled: flag,
    rows: z.literal(deckRowOptions),
    pages: z
      .array(z.looseObject({ id, name: text(30), buttons: z.array(deckButton.nullable()).max(maxDeckSlots) }))
      .min(1)
      .max(10),
  })
  .superRefine(({ pages }, context) => {
    // Ids must differ across all pages together, not just within one. Empty slots become empty
    // keys, which findRepeated passes over, so a deck may have many of them.
    const repeated = findRepeated(pages.flatMap(page => page.buttons).map(found => found?.id ?? ''));
    if (repeated) context.addIssue({ code: 'custom', message: `duplicate button id ${repeated}` });
  });
