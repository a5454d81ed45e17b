import { createPageStore, usePageStore } from '../../kit/pageStore';
import { releasePlayer } from './lookInto';

/** Plays one sound at a time for the streamer alone; the stream hears nothing of it. */

const playing = createPageStore<string | null>(null);
let player: HTMLAudioElement | undefined;

/** The address of what plays now. */
export const usePreviewPlaying = (): string | null => usePageStore(playing);

function newPlayer(): HTMLAudioElement {
  const made = document.createElement('audio');
  made.addEventListener('ended', () => playing.set(null));
  made.addEventListener('error', () => playing.set(null));
  return made;
}

/** Asked once more for the same sound, it stops it. `volume` goes from 0 to 1. */
export function playPreview(url: string, volume = 0.8): void {
  const again = playing.get() === url;
  stopPreview();
  if (again) return;
  player ??= newPlayer();
  player.volume = Math.min(1, Math.max(0, volume));
  player.src = url;
  playing.set(url);
  // A start that another sound cut off must not end that one.
  player.play().catch(() => playing.get() === url && playing.set(null));
}

/** Stops whatever plays, or only this sound. */
export function stopPreview(url = playing.get()): void {
  if (url !== playing.get()) return;
  if (player) releasePlayer(player);
  if (playing.get() !== null) playing.set(null);
}
