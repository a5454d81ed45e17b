/*
 * Gives TypeScript Vite's own type for the style options in `matchParent.mjs`.
 */
import type { CSSOptions } from 'vite';

export const css: CSSOptions;
