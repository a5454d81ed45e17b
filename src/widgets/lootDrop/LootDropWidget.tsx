import { type CSSProperties, useEffect, useLayoutEffect, useMemo, useRef } from 'react';
import { translate } from '@/core/model/text/translate';
import { useStillAt } from '@/core/time/motion';
import { reactionGlow, useCanvasEngine } from '@/overlay/reactions';
import { useUnit } from '@/overlay/stage/useUnit';
import { lookTransition } from '@/overlay/transitions/rules';
import type { WidgetViewProps } from '@/overlay/widgetContract';
import { LootBanner } from './LootBanner';
import { LootEngine, type LootScene } from './LootEngine';
import { LootResults } from './LootResults';
import { lootRules } from './rules';
import { lootConfig, lootTransition } from './settings';
import { useSampleRound } from './useSampleRound';
import './lootDrop.css';

/** In frame units: in a smaller box the cards get smaller, too. */
const roomForCards = { width: 170, height: 215 };

/** Coins fall on a floor, and whoever writes the command grabs one. The host plays the rounds. */
export default function LootDropWidget({ widget: { settings }, glow, games, preview }: WidgetViewProps) {
  const config = useMemo(() => lootConfig(settings, reactionGlow(glow)), [settings, glow]);
  const rules = useMemo(() => lootRules(settings), [settings]);
  const stillAt = useStillAt();
  const box = useRef<HTMLDivElement>(null);
  useUnit(box, roomForCards, '--ld-most');

  const live = games.reactions?.lootDrop ?? null;
  const isLive = live !== null && live.phase !== 'idle';
  const sample = useSampleRound(preview && !isLive, rules);
  const round = sample ?? live;

  // The engine looks here by itself: nothing reaches it while nobody can see the overlay, and rounds go on.
  const scene = useRef<LootScene>({ round, stillAt });
  useLayoutEffect(() => {
    scene.current = { round, stillAt };
  }, [round, stillAt]);
  const { canvas, play } = useCanvasEngine(
    element => new LootEngine(element, config, () => scene.current),
    config,
    { preview },
  );
  // biome-ignore lint/correctness/useExhaustiveDependencies: whenever there is another round to be seen
  useEffect(() => play(engine => engine.show()), [round, play]);

  const transition = lookTransition(settings, lootTransition);
  const colors = { '--rx-accent': config.theme.accent } as CSSProperties;
  return (
    <div ref={box} className="rx-ld" data-theme={config.theme.id} style={colors}>
      {canvas}
      <LootBanner round={round} transition={transition} />
      <LootResults round={round} transition={transition} />
      {preview && (!round || round.phase === 'idle') && (
        <span className="rx-hint">{translate('המטבעות ייפלו כאן')}</span>
      )}
    </div>
  );
}
