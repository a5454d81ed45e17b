/** A looping video decodes all the time, for hours: after a while it plays only now and then. */
export const loopWindowMs = 30_000;
export const restPauseMs = 20_000;
/** The picture to rest on, as a fraction of the video. */
export const restFrameAt = 0.5;

export interface RestLoop {
  /** Ask before resuming the video, so as not to cut a rest short. */
  resting: () => boolean;
  stop: () => void;
}

/** Loops the video, later with rests between the plays. A sound given along loops and rests with it. */
export function restLoop(
  video: HTMLVideoElement,
  onRest?: () => void,
  sound: HTMLAudioElement | null = null,
): RestLoop {
  const media = sound ? [video, sound] : [video];
  const setLooping = (looping: boolean) => {
    for (const each of media) each.loop = looping;
  };
  let resting = false;
  let timer = setTimeout(() => setLooping(false), loopWindowMs);

  const playOnce = () => {
    resting = false;
    for (const each of media) {
      each.currentTime = 0;
      each.play().catch(() => {});
    }
  };
  const rest = () => {
    resting = true;
    for (const each of media) each.pause();
    if (Number.isFinite(video.duration)) video.currentTime = video.duration * restFrameAt;
    onRest?.();
    timer = setTimeout(playOnce, restPauseMs);
  };

  setLooping(true);
  video.addEventListener('ended', rest);
  return {
    resting: () => resting,
    stop: () => {
      clearTimeout(timer);
      video.removeEventListener('ended', rest);
      setLooping(true);
    },
  };
}
