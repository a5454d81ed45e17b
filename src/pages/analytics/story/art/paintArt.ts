/*
 * Looks up a theme, runs its painter with a fresh random source from the theme's seed, and darkens
 * the result. An unknown id falls back to the theme space.
 */
import { seededRandom } from '@/core/model/games/chance';
import { type ArtThemeId, storyArtThemes } from './artThemes';
import { arcade, flames, lightning, matrix, space } from './boldPainters';
import { type Canvas, fillDownAt } from './brush';
import { bubbles, butterflies, dreamsky, hearts, sakura } from './softPainters';

const painters: Readonly<Record<ArtThemeId, (canvas: Canvas) => void>> = {
  hearts,
  butterflies,
  sakura,
  bubbles,
  dreamsky,
  arcade,
  flames,
  space,
  lightning,
  matrix,
};
const usual = storyArtThemes.find(theme => theme.id === 'space')!;

/** Paints a background, and a veil over it on which writing can be read. */
export function paintArt(
  context: CanvasRenderingContext2D,
  themeId: string,
  width: number,
  height: number,
): void {
  const { id, seed } = storyArtThemes.find(theme => theme.id === themeId) ?? usual;
  // Painters leave line caps, fonts and colours behind; restoring before the veil keeps these from
  // the veil and from the caller's later drawing.
  context.save();
  painters[id]({ context, width, height, random: seededRandom(seed) });
  context.restore();
  fillDownAt({ context, width, height }, [
    [0, 'rgba(0,0,0,0.15)'],
    [0.45, 'rgba(0,0,0,0.45)'],
    [1, 'rgba(0,0,0,0.3)'],
  ]);
}
