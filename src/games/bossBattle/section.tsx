/*
 * Puts the boss battle's card together. The selector takes the battle and its rules out of the
 * arena data, and BossSection turns the rules into one draft that both columns share: the settings
 * edit it, and the live column takes the boss's name from it.
 */
import { GameCard } from '@/core/games/GameCard';
import { gameSection } from '@/core/games/gameSection';
import { AddToStudioButton } from '@/core/kit/AddToStudioButton';
import { StatusPill } from '@/core/kit/StatusPill';
import type { AppData } from '@/core/model/data/appData';
import { translate } from '@/core/model/text/translate';
import { BossColumn } from './card/BossColumn';
import { RulesColumn } from './card/RulesColumn';
import { useBossRules } from './card/useBossRules';
import type { BossRules, BossState } from './rules';

interface BossSectionProps {
  data: AppData;
  /** Both are missing until the host has told them. */
  boss: BossState | undefined;
  /**
   * Stays undefined as long as the arena data has none, so useBossRules has to cope with that.
   */
  rules: BossRules | undefined;
}

/** The boss battle's card on the games page. */
export default gameSection(
  ({ arena }) => ({ boss: arena?.bossBattle, rules: arena?.bossRules }),
  BossSection,
);

function BossSection({ data, boss, rules }: BossSectionProps) {
  const draft = useBossRules(rules);
  return (
    <GameCard
      id="game-boss"
      icon="target"
      title={translate('קרב בוס')}
      description={translate(
        'כל מתנה מורידה לבוס חיים לפי שווי המטבעות שלה, לייקים מחלישים אותו קצת. כשהוא נופל, אחרי כמה שניות עולה גל חזק יותר.',
      )}
      state={<BossPill boss={boss} />}
      link="bossBattle"
      studio={<AddToStudioButton data={data} kind="bossBattle" what={translate('קרב הבוס')} />}
      live={<BossColumn boss={boss} draftName={draft.value.bossName} />}
      settings={<RulesColumn data={data} draft={draft} />}
    />
  );
}

/**
 * The order of the questions matters. A cleared battle is asked for before a fallen wave, so that
 * after the last one the pill doesn't promise another, whatever ko says.
 */
function BossPill({ boss }: { boss: BossState | undefined }) {
  if (!boss) return <StatusPill kind="idle">{translate('לא זמין')}</StatusPill>;
  if (boss.cleared) return <StatusPill kind="ok">{translate('כל הגלים הובסו')}</StatusPill>;
  if (boss.ko) return <StatusPill kind="busy">{translate('הובס · הגל הבא בדרך')}</StatusPill>;
  return <StatusPill kind="live">{translate('גל {0}', boss.wave)}</StatusPill>;
}
