import { hexToRgbList, mixColors } from '@/core/model/text/format';

const defaultAccent = '#ff2d55';

export type AccentVars = Record<'--w-accent' | '--w-accent-rgb' | '--w-accent-2' | '--w-accent-deep', string>;

/** The accent as `#rrggbb`, whatever is stored. */
export function accentColor(accent: string | undefined): string {
  const digits = /^#?([0-9a-f]{6})$/i.exec(accent ?? '')?.[1];
  return digits ? `#${digits}` : defaultAccent;
}

/** The accent with its lighter and its darker shade, for style sheets. */
export function accentVars(accent: string | undefined): AccentVars {
  const color = accentColor(accent);
  return {
    '--w-accent': mixColors(color, color, 0),
    '--w-accent-rgb': hexToRgbList(color),
    '--w-accent-2': mixColors(color, '#ffffff', 0.3),
    '--w-accent-deep': mixColors(color, '#000000', 0.28),
  };
}
