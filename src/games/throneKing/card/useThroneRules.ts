import { type Draft, useDraft } from '@/core/forms/useDraft';
import { useGameOp } from '@/core/games/useGameOp';
import type { ThroneRules } from '../rules';

/** The card's unsaved changes, over what the host has. */
export function useThroneRules(rules: ThroneRules): Draft<ThroneRules> {
  const game = useGameOp('throne');
  return useDraft(rules, next => game.ask('config', next), { keepAs: 'throneKing' });
}
