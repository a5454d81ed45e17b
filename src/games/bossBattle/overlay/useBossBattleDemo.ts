import { arenaDemoViewers } from '@/overlay/art';
import { useScript } from '@/overlay/time/useScript';
import { bossPublicView } from '../book';
import { bossDemo, bossDemoRules } from '../demo';
import type { BossState } from '../rules';

const script = bossDemo(arenaDemoViewers.map(({ id, name }) => ({ id, name, avatar: '' })));

/** The battle that previews show while there is no real one. */
export function useBossBattleDemo(active: boolean): BossState | null {
  const book = useScript(active, script);
  return book && bossPublicView(book, bossDemoRules);
}
