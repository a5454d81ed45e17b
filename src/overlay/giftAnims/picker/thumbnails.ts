import type { TikTokAnim } from '@/core/model/gifts/giftAnims';
import { isPlainVideo } from '../rules';
import { tiktokAnimUrl } from '../tiktokAnims';

/** By the animation's id, as long as the page lives; empty for one of which no picture could be made. */
const made = new Map<string, string>();

interface Request {
  anim: TikTokAnim;
  onMade: (picture: string) => void;
}

const waiting: Request[] = [];
let busy = false;

/** One after another: each needs a video of its own, and browsers have only a few decoders. */
export function requestThumbnail(anim: TikTokAnim, onMade: Request['onMade']): void {
  const known = made.get(anim.id);
  if (known !== undefined) {
    onMade(known);
    return;
  }
  waiting.push({ anim, onMade });
  if (!busy) void work();
}

async function work(): Promise<void> {
  busy = true;
  for (let next = waiting.shift(); next; next = waiting.shift()) {
    const { anim, onMade } = next;
    const picture = made.get(anim.id) ?? (await makeThumbnail(anim).catch(() => ''));
    made.set(anim.id, picture);
    onMade(picture);
  }
  busy = false;
}

const width = 90;
/** Where in the video the animation is usually in full swing. */
const bestMoment = 0.45;
/** A video that never comes must not hold up all others. */
const longestMs = 15_000;

export async function makeThumbnail(anim: TikTokAnim): Promise<string> {
  const video = document.createElement('video');
  video.muted = true;
  video.preload = 'auto';
  try {
    const loaded = eventOf(video, 'loadeddata');
    video.src = tiktokAnimUrl(anim.id, 'video');
    await loaded;
    const length = Number.isFinite(video.duration) && video.duration > 0 ? video.duration : 2;
    const sought = eventOf(video, 'seeked');
    video.currentTime = Math.max(0.1, length * bestMoment);
    await sought;
    return still(video, anim).toDataURL('image/webp', 0.8);
  } finally {
    video.removeAttribute('src');
    video.load();
  }
}

function eventOf(video: HTMLVideoElement, name: 'loadeddata' | 'seeked'): Promise<void> {
  return new Promise((resolve, reject) => {
    const timer = setTimeout(reject, longestMs);
    video.addEventListener(
      name,
      () => {
        clearTimeout(timer);
        resolve();
      },
      { once: true },
    );
    video.addEventListener('error', reject, { once: true });
  });
}

/** The colours of the frame, with the transparency that stands beside them. */
function still(video: HTMLVideoElement, anim: TikTokAnim): HTMLCanvasElement {
  const height = Math.round((width * anim.h) / anim.w);
  const draw = ([x, y, w, h]: TikTokAnim['rgb']) => {
    const canvas = document.createElement('canvas');
    canvas.width = width;
    canvas.height = height;
    const context = canvas.getContext('2d', { willReadFrequently: true });
    if (!context) throw new Error('no canvas');
    context.drawImage(video, x, y, w, h, 0, 0, width, height);
    return { canvas, context, pixels: () => context.getImageData(0, 0, width, height) };
  };
  const colors = draw(anim.rgb);
  if (isPlainVideo(anim)) return colors.canvas;
  const shown = colors.pixels();
  const alpha = draw(anim.alpha).pixels().data;
  for (let i = 0; i < alpha.length; i += 4) shown.data[i + 3] = alpha[i]!;
  colors.context.putImageData(shown, 0, 0);
  return colors.canvas;
}
