import { pageAudio } from '@/core/pageAudio';

/**
 * The sounds that widgets make. On a page with previews they are silent, whichever widget it shows: a view plays as if
 * it were on air, and never asks where it is.
 */
let previews = 0;

/** For as long as a preview is there; the answer ends it. */
export function silenceStages(): () => void {
  previews++;
  return () => {
    previews--;
  };
}

/** For a view with a player of its own, which has to mute it. */
export const isStageSilent = (): boolean => previews > 0;

export const playStageSound: typeof pageAudio.playSound = sound => {
  if (!isStageSilent()) pageAudio.playSound(sound);
};

let context: AudioContext | null | undefined;

/** For tones that are made while they play; one for the page, and null where nothing may or can sound. */
export function stageAudioContext(): AudioContext | null {
  if (isStageSilent()) return null;
  if (context === undefined) {
    try {
      context = new AudioContext();
    } catch {
      context = null;
    }
  }
  // Outside OBS a page is silent until somebody has clicked in it.
  if (context?.state === 'suspended') context.resume().catch(() => {});
  return context;
}
