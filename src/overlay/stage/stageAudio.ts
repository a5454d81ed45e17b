import { createContext, useContext } from 'react';
import { pageAudio } from '@/core/sound/pageAudio';

/**
 * The sounds that widgets make. On a page with previews they are silent, whichever widget it shows, and on a stream
 * while the streamer has switched sounds off or the overlay is off the air: a view plays as if it were heard, and never
 * asks where it is.
 */
let silences = 0;

/** For as long as a silent stage is there; the answer ends it. */
export function silenceStages(): () => void {
  silences++;
  return () => {
    silences--;
  };
}

const isSilent = (): boolean => silences > 0;

/** For a view with a player element of its own, which it has to mute. Outside a stage nothing is silent. */
export const SilentContext = createContext(false);
export const useStageSilent = (): boolean => useContext(SilentContext);

export const playSoundFile: typeof pageAudio.playSound = sound => {
  if (!isSilent()) pageAudio.playSound(sound);
};

/** For tones that are made while they play, and null where nothing may or can sound. */
export const stageAudioContext = (): AudioContext | null => (isSilent() ? null : pageAudioContext());

let context: AudioContext | null | undefined;
/** Even in silence a running context keeps the computer busy. No sound made here lasts so long. */
const restAfterMs = 20_000;
let restTimer: ReturnType<typeof setTimeout> | undefined;
/** From its rest until it runs again. */
let rested = false;

/** One for the page. A settings panel lets the streamer hear a tone with it, whatever is previewed. */
export function pageAudioContext(): AudioContext | null {
  if (context === undefined) {
    try {
      context = new AudioContext();
    } catch {
      context = null;
    }
  }
  if (!context) return null;
  // Outside OBS a page is silent until somebody has clicked in it.
  if (context.state === 'suspended') context.resume().then(wakened, () => {});
  clearTimeout(restTimer);
  restTimer = setTimeout(letRest, restAfterMs, context);
  return context;
}

/** Whether a tone that begins now is heard at once: on a mute page all of them would wait for the first click. */
export const soundsNow = ({ state }: AudioContext): boolean => state === 'running' || rested;

function wakened(): void {
  rested = false;
}

function letRest(running: AudioContext): void {
  if (running.state !== 'running') return;
  rested = true;
  running.suspend().catch(wakened);
}
