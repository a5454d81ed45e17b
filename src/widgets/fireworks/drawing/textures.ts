import { CanvasTexture, DataTexture, type Texture } from 'three';
import { drawContain, drawCover, imageFailed, loadImage } from '@/overlay/reactions';

/** Pictures by their addresses, the one used longest ago first. They belong to the page, and all fireworks share them. */
interface TextureCache {
  textures: Map<string, Texture>;
  capacity: number;
  draw: typeof drawContain;
}

export const giftTextures: TextureCache = { textures: new Map(), capacity: 60, draw: drawContain };
export const avatarTextures: TextureCache = { textures: new Map(), capacity: 50, draw: drawCover };

/** A firework that waits for its picture holds up the next ones. */
const patienceMs = 5000;

/** Answers at once when the picture is there, else as soon as it is, or with null when it can't be had in time. */
export function cachedTexture(
  cache: TextureCache,
  address: string,
  onAnswer: (texture: Texture | null) => void,
): void {
  const known = cache.textures.get(address);
  if (known) {
    onAnswer(keep(cache, address, known));
    return;
  }

  let waiting = true;
  const answer = (texture: Texture | null) => {
    clearTimeout(timer);
    if (waiting) onAnswer(texture);
    waiting = false;
  };
  const settle = () => answer(textureOf(cache, address));
  const timer = setTimeout(() => answer(null), patienceMs);
  if (loadImage(address, settle) || imageFailed(address)) settle();
}

function textureOf(cache: TextureCache, address: string): Texture | null {
  const picture = loadImage(address);
  // Another firework may have waited for the same one.
  const texture = cache.textures.get(address) ?? (picture && paint(picture, cache.draw));
  return texture && keep(cache, address, texture);
}

function keep({ textures, capacity }: TextureCache, address: string, texture: Texture): Texture {
  textures.delete(address);
  textures.set(address, texture);
  for (const [oldest, spent] of textures) {
    if (textures.size <= capacity) break;
    textures.delete(oldest);
    // Where it is still on show, it is sent to the graphics card once more.
    spent.dispose();
  }
  return texture;
}

/**
 * A canvas for what becomes a texture. It is drawn without the graphics card: to fetch a picture from there would stop
 * the page until all that is under way has been drawn.
 */
export function plainCanvas(width: number, height: number) {
  const canvas = document.createElement('canvas');
  canvas.width = Math.max(1, width);
  canvas.height = Math.max(1, height);
  return { canvas, context: canvas.getContext('2d', { willReadFrequently: true }) };
}

const mostPixels = 512;

/** On a canvas of its own: drawings can lack a size, and pictures needn't be square. */
function paint(picture: HTMLImageElement, draw: TextureCache['draw']): Texture | null {
  const { naturalWidth, naturalHeight, src } = picture;
  const isDrawing = src.startsWith('data:image/svg');
  const edge = isDrawing ? mostPixels : Math.min(mostPixels, Math.max(naturalWidth, naturalHeight));
  const { canvas, context } = plainCanvas(edge, edge);
  if (!context || !isReadable(picture)) return null;
  draw(context, picture, 0, 0, canvas.width, canvas.height);
  return canvasTexture(canvas);
}

export function canvasTexture(canvas: HTMLCanvasElement): Texture {
  const texture = new CanvasTexture(canvas);
  texture.premultiplyAlpha = true;
  return texture;
}

/** A picture of a foreign server can be seen, but the graphics card doesn't take it: every frame would fail. */
function isReadable(picture: HTMLImageElement): boolean {
  const { context } = plainCanvas(1, 1);
  try {
    context?.drawImage(picture, 0, 0, 1, 1);
    context?.getImageData(0, 0, 1, 1);
    return true;
  } catch {
    return false;
  }
}

/** What is drawn once and then belongs to the page. */
const drawings = new Map<string, Texture | null>();

export function drawnOnce(name: string, draw: () => Texture | null): Texture | null {
  const known = drawings.get(name);
  if (known !== undefined) return known;
  const drawing = draw();
  drawings.set(name, drawing);
  return drawing;
}

/** Stands for a picture that hasn't come, or that there is none of. */
export const whiteTexture = (): Texture | null =>
  drawnOnce('white', () => {
    const white = new DataTexture(new Uint8Array([255, 255, 255, 255]), 1, 1);
    white.needsUpdate = true;
    return white;
  });

/**
 * For an engine that ends: the pictures outlive it, and would otherwise hold on to it. Those that are still on show
 * elsewhere are sent to the graphics card once more.
 */
export function releaseTextures(): void {
  for (const textures of [giftTextures.textures, avatarTextures.textures, drawings])
    for (const texture of textures.values()) texture?.dispose();
}
