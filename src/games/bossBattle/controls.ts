import { type GameOpRunner, useGameOp } from '@/core/games/useGameOp';
import type { IconName } from '@/core/kit/drawings/iconNames';
import { translate, translatedOnce } from '@/core/model/text/translate';

interface BossControl {
  op: 'damage' | 'kill' | 'revive' | 'reset';
  body?: object;
  icon: IconName;
  /** Told once it is done. */
  done: string;
}

/** What the streamer can do to the boss, on the games page and beside the widget alike. */
export const bossControls = translatedOnce(
  () =>
    ({
      damage: { op: 'damage', body: { amount: 500 }, icon: 'zap', done: translate('הבוס ספג 500 נזק') },
      kill: { op: 'kill', icon: 'target', done: translate('הבוס הובס') },
      revive: { op: 'revive', icon: 'heart', done: translate('הבוס חזר לחיים מלאים') },
      reset: { op: 'reset', icon: 'refresh', done: translate('הקרב התחיל מחדש מגל 1') },
    }) satisfies Record<string, BossControl>,
);

export function useBossControls(): GameOpRunner & { order: (control: BossControl) => void } {
  const game = useGameOp('boss', translate('הפעולה לא הצליחה. ודא שהאפליקציה פועלת ונסה שוב.'));
  return { ...game, order: ({ op, body, done }) => void game.run(op, body, done) };
}
