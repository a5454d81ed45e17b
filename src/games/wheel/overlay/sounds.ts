import { soundsNow, stageAudioContext } from '@/overlay/stage/stageAudio';

/** The wheel's sounds are made while they play, so there are no files to load. */

/** A tone that falls while it fades. `delay` is in seconds, `length` in milliseconds, `peak` from 0 to 1. */
export function playTone(
  frequency: number,
  delay: number,
  length: number,
  peak: number,
  shape: OscillatorType,
): void {
  const sound = peak > 0 ? stageAudioContext() : null;
  if (!sound || !soundsNow(sound)) return;
  const start = sound.currentTime + delay;
  const end = start + length / 1000;

  const tone = sound.createOscillator();
  tone.type = shape;
  tone.frequency.setValueAtTime(frequency, start);
  tone.frequency.exponentialRampToValueAtTime(frequency * 0.55, end);

  const volume = sound.createGain();
  volume.gain.setValueAtTime(0.0001, start);
  volume.gain.exponentialRampToValueAtTime(peak, start + 0.003);
  volume.gain.exponentialRampToValueAtTime(0.0001, end);

  tone.connect(volume).connect(sound.destination);
  tone.start(start);
  tone.stop(end + 0.02);
}

/** `volume` is from 0 to 1 for both. */
export const playTick = (volume: number): void => playTone(1900, 0, 28, 0.35 * volume, 'square');

export function playWinChime(volume: number): void {
  playTone(784, 0, 220, 0.3 * volume, 'triangle');
  playTone(988, 0.09, 220, 0.3 * volume, 'triangle');
  playTone(1319, 0.18, 420, 0.34 * volume, 'triangle');
}
