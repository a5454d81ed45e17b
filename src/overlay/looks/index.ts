export { type GlowLayer, glowLayers, glowLayersKey } from './glowLayers';
export { glowRegistryVersion, registerGlow, subscribeGlowRegistry } from './glowRegistry';
export { glowStyleLabels } from './glowStyleLabels';
export { glowArtFilter, glowBoxShadow, glowTextShadow } from './glowStyles';
export {
  defaultGlowColor,
  defaultOuterGlowColor,
  firstGlowColor,
  type GlowAnim,
  type GlowDefaults,
  type GlowMode,
  type GlowSpec,
  type GlowStyle,
  type GlowTarget,
  glowStyles,
  rainbowColors,
} from './glowTypes';
export {
  hasChosenPanel,
  hasSetPanel,
  type LookWidget,
  lookSettings,
  panelDefaultColor,
  panelLook,
  type WidgetLookSettings,
} from './lookSettings';
export type { LookTheme } from './lookTheme';
export {
  glowAnimates,
  glowAttrs,
  glowMargin,
  glowParts,
  glowRadius,
  glowResetValues,
  glowVars,
  hasCustomGlow,
  kindGlowDefaults,
  resolveGlow,
  type StyleVars,
  widgetLook,
} from './rules';
