import { hostImageUrl } from '@/core/host/api';

const loaded = new Map<string, Promise<HTMLImageElement | null>>();

/** Null when there is none. Pictures of the web come through the host, or the canvas could no longer be saved. */
export function loadStoryImage(address: string): Promise<HTMLImageElement | null> {
  if (!address) return Promise.resolve(null);
  const known = loaded.get(address);
  if (known) return known;
  const loading = load(/^https?:\/\//i.test(address) ? hostImageUrl(address) : address);
  loaded.set(address, loading);
  return loading;
}

function load(address: string): Promise<HTMLImageElement | null> {
  return new Promise(resolve => {
    const image = new Image();
    image.onload = () => resolve(image);
    image.onerror = () => resolve(null);
    image.src = address;
  });
}

const photoSize = 360;

/** The middle of the streamer's own picture, small enough to be kept in the browser. */
export async function squarePhoto(file: File): Promise<string> {
  const address = URL.createObjectURL(file);
  try {
    const image = await load(address);
    if (!image?.naturalWidth || !image.naturalHeight) throw new Error('not an image');
    const canvas = document.createElement('canvas');
    canvas.width = photoSize;
    canvas.height = photoSize;
    const context = canvas.getContext('2d');
    if (!context) throw new Error('no canvas');
    const { naturalWidth: width, naturalHeight: height } = image;
    const side = Math.min(width, height);
    context.drawImage(image, (width - side) / 2, (height - side) / 2, side, side, 0, 0, photoSize, photoSize);
    return canvas.toDataURL('image/jpeg', 0.86);
  } finally {
    URL.revokeObjectURL(address);
  }
}
