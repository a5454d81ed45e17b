/*
 * Draws one chest with everything around it. The settings pick a look, the look picks a scene, and
 * the scene wraps the finder and the clock, which are handed to it as children. The chest has no
 * timer of its own: whether it is open follows from the time left, so the caller has to pass a new
 * value as time goes on.
 */
import type { ComponentType, CSSProperties } from 'react';
import type { WidgetSettings } from '@/core/model/widgets/widget';
import { colorVars } from '@/overlay/art/colorVars';
import { BoxClock } from './BoxClock';
import { Finder } from './Finder';
import type { TreasureBox } from './rules';
import { PixelScene } from './scenes/PixelScene';
import { PodScene } from './scenes/PodScene';
import type { SceneProps } from './scenes/sceneProps';
import { VolcanoScene } from './scenes/VolcanoScene';
import { type TreasureBoxThemeId, treasureBoxTheme } from './themes';
import '@/overlay/queues/moments.css';
import './treasureBox.css';

/**
 * The Record type demands a scene for each theme id, so a new theme without one doesn't compile.
 */
const scenes: Record<TreasureBoxThemeId, ComponentType<SceneProps>> = {
  pod: PodScene,
  pixel: PixelScene,
  volcano: VolcanoScene,
};

interface ChestProps {
  box: TreasureBox;
  settings: WidgetSettings;
  /** From its drop until it opens. */
  lifeMs: number;
  /**
   * Zero or less means open; it goes on falling below zero while the opened chest is held on
   * screen.
   */
  leftMs: number;
  /** How many older ones are on as well. */
  others: number;
  /**
   * A sample shows its coins at once instead of counting up, and asks for no burst even when open.
   */
  isSample?: boolean;
}

/** One chest in its look; mount it anew for another one, so that it arrives. */
export function Chest({ box, settings, lifeMs, leftMs, others, isSample = false }: ChestProps) {
  const look = treasureBoxTheme(settings);
  const isOpen = leftMs <= 0;
  const Scene = scenes[look.id];
  return (
    <div
      className="trb"
      data-theme={look.id}
      data-open={isOpen ? '' : undefined}
      style={colorVars(look.glow.color ?? '#5af0ff') as CSSProperties}
    >
      <Scene bursts={isOpen && !isSample}>
        <Finder box={box} settings={settings} isSample={isSample} />
        <BoxClock lifeMs={lifeMs} leftMs={leftMs} />
      </Scene>
      {others > 0 && (
        <b className="trb-others" dir="ltr" data-own-color="">
          +{others}
        </b>
      )}
    </div>
  );
}
