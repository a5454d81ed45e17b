import { type Draft, useDraft } from '@/core/forms/useDraft';
import { useGameOp } from '@/core/games/useGameOp';
import { type BossRules, bossRulesDefaults } from '../rules';

/** The card's unsaved changes, over what the host has. */
export function useBossRules(rules: BossRules = bossRulesDefaults): Draft<BossRules> {
  const game = useGameOp('boss');
  return useDraft(rules, next => game.ask('config', next), { keepAs: 'bossBattle' });
}
