import { knownLength, lookInto } from './lookInto';
import { canvasOf, drawVideoFrame, newVideo } from './videoFrame';

/** What is known of a file. */
export interface ClipInfo {
  /** The picture that stands for it; empty for sounds, and when none could be made. */
  thumb: string;
  /** In seconds; 0 when unknown. */
  duration: number;
  failed: boolean;
}

export type ProbeResult = ClipInfo & { timedOut?: boolean };

const [thumbWidth, thumbHeight] = [256, 144];

export async function probeVideo(url: string): Promise<ProbeResult> {
  const video = newVideo('metadata');
  let duration = 0;
  video.addEventListener('loadedmetadata', () => {
    duration = knownLength(video);
  });
  const thumb = await drawVideoFrame(video, url, () => drawThumb(video));
  if (thumb === 'timedOut') return { thumb: '', duration, failed: true, timedOut: true };
  if (thumb === 'failed') return { thumb: '', duration: 0, failed: true };
  return { thumb, duration, failed: thumb === '' };
}

export async function probeSound(url: string): Promise<ProbeResult> {
  const player = document.createElement('audio');
  player.preload = 'metadata';
  const duration = await lookInto(player, url, async happens => {
    await happens('loadedmetadata');
    return knownLength(player);
  });
  if (typeof duration === 'number') return { thumb: '', duration, failed: false };
  return { thumb: '', duration: 0, failed: true, timedOut: duration === 'timedOut' };
}

/** The whole frame over a blurred one that fills the picture, so that portrait clips have no black bars. */
function drawThumb(video: HTMLVideoElement): string {
  const { videoWidth, videoHeight } = video;
  const context = canvasOf(thumbWidth, thumbHeight);
  if (!context || !videoWidth || !videoHeight) return '';
  const draw = (scale: number) => {
    const [width, height] = [videoWidth * scale, videoHeight * scale];
    context.drawImage(video, (thumbWidth - width) / 2, (thumbHeight - height) / 2, width, height);
  };
  const scales = [thumbWidth / videoWidth, thumbHeight / videoHeight];
  context.filter = 'blur(10px) brightness(0.55)';
  draw(Math.max(...scales));
  context.filter = 'none';
  draw(Math.min(...scales));
  try {
    return context.canvas.toDataURL('image/jpeg', 0.72);
  } catch {
    // A clip from elsewhere can't be read, but its length is known.
    return '';
  }
}
