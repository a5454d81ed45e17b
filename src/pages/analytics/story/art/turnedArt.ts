import { storySize } from '../storySize';
import { paintArt } from './paintArt';

let latest: { key: string; canvas: HTMLCanvasElement } | null = null;

/**
 * A background in another hue, in degrees; null without a drawing surface. The finished picture is turned: turning each
 * of its hundreds of strokes takes seconds. The latest one is kept, as the same is drawn again with each letter typed.
 */
export function turnedArt(theme: string, hue: number): HTMLCanvasElement | null {
  const key = `${theme} ${hue}`;
  if (latest?.key === key) return latest.canvas;
  const art = surface();
  if (!art) return null;
  paintArt(art, theme, storySize.width, storySize.height);
  const turned = hue % 360 === 0 ? art : surface();
  if (!turned) return null;
  if (turned !== art) {
    turned.filter = `hue-rotate(${hue}deg)`;
    turned.drawImage(art.canvas, 0, 0);
  }
  latest = { key, canvas: turned.canvas };
  return turned.canvas;
}

function surface(): CanvasRenderingContext2D | null {
  const canvas = document.createElement('canvas');
  canvas.width = storySize.width;
  canvas.height = storySize.height;
  return canvas.getContext('2d');
}
