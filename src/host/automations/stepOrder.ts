import type { AutomationAction, AutomationRule } from '@/core/model/automations/automations';
import { shuffled } from '@/core/model/games/chance';

interface Deck {
  steps: number;
  left: number[];
  last: number;
}

/** Which steps of a rule run this time: all of them, or one that is drawn. */
export function drawSteps(random: () => number) {
  const decks = new Map<string, Deck>();
  return ({ id, mode, actions }: AutomationRule): AutomationAction[] => {
    if (mode !== 'random' || actions.length < 2) return actions;
    let deck = decks.get(id);
    if (deck?.steps !== actions.length) {
      deck = { steps: actions.length, left: [], last: -1 };
      decks.set(id, deck);
    }
    if (deck.left.length === 0) {
      deck.left = shuffled([...actions.keys()], { random });
      // The first of a new round must not be the last of the one before.
      if (deck.left.at(-1) === deck.last) deck.left.unshift(deck.left.pop()!);
    }
    deck.last = deck.left.pop()!;
    return [actions[deck.last]!];
  };
}
