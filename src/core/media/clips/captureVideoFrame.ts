/*
 * Draws one frame of a clip onto a canvas and encodes it as a PNG.
 */
import { canvasOf, drawVideoFrame, newVideo } from './videoFrame';

/** A still picture of a clip as a PNG; null when none can be had. */
export async function captureVideoFrame(url: string, longestSide = 512): Promise<Blob | null> {
  const video = newVideo('auto');
  const picture = await drawVideoFrame(video, url, async () => {
    const { videoWidth, videoHeight } = video;
    if (!videoWidth || !videoHeight) return null;
    // Only ever shrinks: 1920 by 1080 becomes 512 by 288, while 320 by 240 keeps its size.
    const scale = Math.min(1, longestSide / Math.max(videoWidth, videoHeight));
    const [width, height] = [Math.round(videoWidth * scale), Math.round(videoHeight * scale)];
    const context = canvasOf(width, height);
    if (!context) return null;
    context.drawImage(video, 0, 0, width, height);
    return new Promise<Blob | null>(resolve => context.canvas.toBlob(resolve, 'image/png'));
  });
  // Whatever else the drawing yields becomes null.
  return picture instanceof Blob ? picture : null;
}
