/*
 * Draws one greeting: the scene of the chosen look around the viewer's face, name, line and
 * optional badge. The look picks the scene, while the reason picks the colours, the badge and the
 * default line. The queue in `EntranceWidget` supplies the join and its serial; the rest is read
 * from the settings on each render, so a change reaches a greeting that is already on screen.
 */
import type { ComponentType, CSSProperties } from 'react';
import { readSettings } from '@/core/model/widgets/settingTable';
import type { WidgetSettings } from '@/core/model/widgets/widget';
import { colorVars } from '@/overlay/art/colorVars';
import { Face } from '@/overlay/art/Face';
import { FilledText } from '@/overlay/text/FilledText';
import { fillTokens } from '@/overlay/text/textParts';
import { useFittedText } from '@/overlay/text/useFittedText';
import { WholeName } from '@/overlay/text/WholeName';
import { type EntranceJoin, entranceReason, entranceRules, entranceText, greetingSettings } from './rules';
import { AuroraScene } from './scenes/AuroraScene';
import { LocketScene } from './scenes/LocketScene';
import { MarqueeScene } from './scenes/MarqueeScene';
import { SpotlightScene } from './scenes/SpotlightScene';
import type { SceneProps } from './scenes/sceneProps';
import {
  type EntranceThemeId,
  entranceBadge,
  entranceColors,
  entranceDefaultLines,
  entranceTheme,
} from './themes';
import './entrance.css';

/**
 * Keyed by every theme id, so a look without a scene doesn't type-check.
 */
const scenes: Record<EntranceThemeId, ComponentType<SceneProps>> = {
  spotlight: SpotlightScene,
  aurora: AuroraScene,
  locket: LocketScene,
  marquee: MarqueeScene,
};

interface GreetingProps {
  /**
   * The merits as they were on joining; the rules they are held against are the current ones.
   */
  join: EntranceJoin;
  /** Null for the sample, of which nothing moves. */
  serial: number | null;
  /**
   * Passed whole, since look, rules, text and badge are each read from it by their own function.
   */
  settings: WidgetSettings;
}

export function Greeting({ join, serial, settings }: GreetingProps) {
  const look = entranceTheme(settings).id;
  // The rules may have changed while the viewer waited.
  const reason = entranceReason(join, entranceRules(settings)) ?? 'test';
  const words = useFittedText<HTMLDivElement>({ wraps: true });
  const { user, fanLevel, rank } = join;
  // The streamer's line wins over the reason's. For the sample, '{name}, level {level}' ends in
  // 'level 18'; a viewer without a rank fills {rank} with 0.
  const line = fillTokens(entranceText(settings) || entranceDefaultLines()[reason], {
    name: user.name,
    level: String(fanLevel),
    rank: String(rank),
  });
  // The capital letter matters: JSX takes a lower-case tag for an HTML element.
  const Scene = scenes[look];
  return (
    <div className="en" data-theme={look} style={colorVars(entranceColors[reason]) as CSSProperties}>
      <Scene serial={serial} face={<Face user={user} className="en-face" />}>
        <div ref={words} className="en-who">
          {readSettings(greetingSettings, settings).badge && (
            <span className="en-badge" data-own-color="" dir="auto">
              {entranceBadge(reason, join)}
            </span>
          )}
          <WholeName name={user.name} className="en-name" />
          <FilledText parts={line} className="en-line" />
        </div>
      </Scene>
    </div>
  );
}
