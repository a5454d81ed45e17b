/*
 * Draws one rise: it picks the scene of the chosen look and passes it the levels, the ladder's
 * name, the viewer's face and a caption. The scene decides where these go, and the caption reaches
 * it as children. `serial` is passed through untouched, so that a scene can tell a real
 * celebration from the still sample.
 */
import type { ComponentType, CSSProperties } from 'react';
import { stringOr } from '@/core/model/text/format';
import { translate } from '@/core/model/text/translate';
import type { WidgetSettings } from '@/core/model/widgets/widget';
import { colorVars } from '@/overlay/art/colorVars';
import { Face } from '@/overlay/art/Face';
import { FilledText } from '@/overlay/text/FilledText';
import { fillTokens } from '@/overlay/text/textParts';
import { useFittedText } from '@/overlay/text/useFittedText';
import { WholeName } from '@/overlay/text/WholeName';
import { type LevelRise, levelUpSettings } from './rules';
import { ElevatorScene } from './scenes/ElevatorScene';
import { GemScene } from './scenes/GemScene';
import { NumberScene } from './scenes/NumberScene';
import { RocketScene } from './scenes/RocketScene';
import type { SceneProps } from './scenes/sceneProps';
import { type LevelUpThemeId, levelUpTheme } from './themes';
import './levelUp.css';

/**
 * The `Record` over all theme ids makes the compiler ask for a scene whenever an id is added.
 */
const scenes: Record<LevelUpThemeId, ComponentType<SceneProps>> = {
  elevator: ElevatorScene,
  rocket: RocketScene,
  gem: GemScene,
  confetti: NumberScene,
};

interface RiseProps {
  rise: LevelRise;
  /** Null for the sample, of which nothing moves. */
  serial: number | null;
  settings: WidgetSettings;
}

export function Rise({ rise, serial, settings }: RiseProps) {
  const { user, from, to } = rise;
  const look = levelUpTheme(settings);
  // The ref goes on the caption, so the name and the greeting are fitted together as one block,
  // which may wrap.
  const words = useFittedText<HTMLDivElement>({ wraps: true });
  const written = stringOr(settings.text, '');
  // A greeting of nothing but spaces counts as none and gives way to the default. The tokens are
  // texts, hence `String(to)`: for a rise to 12, `{level}` becomes '12'.
  const line = fillTokens(written.trim() ? written : translate('עלה/תה לרמה {level}!'), {
    name: user.name,
    level: String(to),
  });
  // Has to begin with a capital, or JSX would take it for an HTML tag.
  const Scene = scenes[look.id];
  return (
    <div className="lu" data-theme={look.id} style={colorVars(look.glow.color ?? '#ffc24a') as CSSProperties}>
      <Scene
        {...{ from, to, serial }}
        ladder={stringOr(settings.label, '').trim() || translate('מועדון המעריצים')}
        face={<Face user={user} className="lu-face" />}
      >
        <div ref={words} className="lu-caption">
          <WholeName name={user.name} className="lu-name" />
          {levelUpSettings.showLine.read(settings.showLine) && (
            <FilledText parts={line} className="lu-line" />
          )}
        </div>
      </Scene>
    </div>
  );
}
