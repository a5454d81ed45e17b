import { knownLength, lookInto } from './lookInto';

export const newVideo = (preload: 'metadata' | 'auto'): HTMLVideoElement => {
  const video = document.createElement('video');
  video.muted = true;
  video.playsInline = true;
  video.preload = preload;
  return video;
};

/**
 * Brings a clip to a frame early in it that shows something, and lets `draw` have it. Many clips fade in from black, so
 * after a dark frame the middle is tried, once.
 */
export const drawVideoFrame = <Drawn>(
  video: HTMLVideoElement,
  url: string,
  draw: () => Drawn | Promise<Drawn>,
) =>
  lookInto(video, url, async happens => {
    await happens('loadedmetadata');
    const length = knownLength(video);
    video.currentTime = Math.min(length * 0.3, 1.5);
    await happens('seeked');
    if (length > 2 && isDark(video)) {
      video.currentTime = length / 2;
      await happens('seeked');
    }
    return draw();
  });

function isDark(video: HTMLVideoElement): boolean {
  const [width, height] = [16, 9];
  const context = canvasOf(width, height);
  if (!context || !video.videoWidth) return false;
  try {
    context.drawImage(video, 0, 0, width, height);
    const { data } = context.getImageData(0, 0, width, height);
    let light = 0;
    for (let at = 0; at < data.length; at += 4) light += (data[at]! + data[at + 1]! + data[at + 2]!) / 3;
    return light / (width * height) < 16;
  } catch {
    // A clip from elsewhere can't be read.
    return false;
  }
}

export function canvasOf(width: number, height: number): CanvasRenderingContext2D | null {
  const canvas = document.createElement('canvas');
  canvas.width = width;
  canvas.height = height;
  return canvas.getContext('2d');
}
