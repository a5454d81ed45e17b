/** How an action screen draws its media, and the viewer who set it off beside them. */

export const mediaKeyColors = ['none', 'black', 'white', 'green', 'blue'] as const;

export interface MediaFx {
  opacity: number;
  /** The colour that becomes transparent. */
  key: (typeof mediaKeyColors)[number];
  keyStrength: number;
  brightness: number;
  contrast: number;
  saturation: number;
  hue: number;
  /** One colour stays vivid, the others fade. */
  focus: boolean;
  focusColor: string;
  focusTolerance: number;
  focusRest: number;
  focusBoost: number;
  glow: number;
  glowColor: string;
  scale: number;
}

export const mediaFxDefaults: Readonly<MediaFx> = {
  opacity: 100,
  key: 'none',
  keyStrength: 50,
  brightness: 100,
  contrast: 100,
  saturation: 100,
  hue: 0,
  focus: false,
  focusColor: '#ff3d2e',
  focusTolerance: 50,
  focusRest: 15,
  focusBoost: 160,
  glow: 0,
  glowColor: '#ff3d2e',
  scale: 100,
};

export const screenCardShapes = ['circle', 'hexagon', 'diamond', 'rounded', 'shield'] as const;
export const screenCardFrames = ['spin', 'cyber', 'glow', 'solid', 'none'] as const;
export const screenNameEffects = ['glow', 'outline', 'gradient', 'plain'] as const;

export interface ScreenCardLook {
  shape: (typeof screenCardShapes)[number];
  frame: (typeof screenCardFrames)[number];
  frameColor: string;
  /** In percent of the picture; 7 where it is missing. */
  frameWidth?: number;
  avatarSize: number;
  nameSize: number;
  nameColor: string;
  nameEffect: (typeof screenNameEffects)[number];
  textSize: number;
  textColor: string;
  giftSize: number;
  avatarX: number;
  avatarY: number;
  textX: number;
  textY: number;
}

export const screenCardDefaults: Readonly<ScreenCardLook> = {
  shape: 'circle',
  frame: 'spin',
  frameColor: '#ff3d2e',
  frameWidth: 7,
  avatarSize: 64,
  nameSize: 16,
  nameColor: '#ff3d2e',
  nameEffect: 'glow',
  textSize: 13,
  textColor: '#ffffff',
  giftSize: 30,
  avatarX: 0,
  avatarY: -18,
  textX: 0,
  textY: 22,
};
