import { pageAudioContext } from '@/overlay/stage/stageAudio';

/** From G5 up: each tier adds a note. */
const notes = [784, 988, 1175, 1319, 1568];
const bass = 196;
const betweenNotes = 0.07;
/** A page that sounds only once somebody has clicked in it must not catch up on an evening of gifts. */
const longestWaitMs = 400;

/** A chime that grows with the gift: `level` is its tier, `volume` runs from 0 to 1. */
export function playChime(level: number, volume: number): void {
  const loudness = Math.min(1, Math.max(0, volume));
  const context = loudness > 0 ? pageAudioContext() : null;
  if (!context) return;
  if (context.state === 'running') {
    ring(context, level, loudness);
    return;
  }
  const askedAt = performance.now();
  context.resume().then(
    () => {
      if (performance.now() - askedAt < longestWaitMs) ring(context, level, loudness);
    },
    () => {},
  );
}

function ring(context: AudioContext, level: number, volume: number): void {
  for (const [index, frequency] of notes.slice(0, Math.max(2, level)).entries())
    strike(context, frequency, index * betweenNotes, 520 + 90 * level, 0.16 * volume);
  if (level >= 4) strike(context, bass, 0, 1100, 0.2 * volume);
}

/** `delay` in seconds, `length` in milliseconds. */
function strike(context: AudioContext, frequency: number, delay: number, length: number, peak: number): void {
  const start = context.currentTime + delay;
  const end = start + length / 1000;
  const envelope = context.createGain();
  envelope.gain.setValueAtTime(0.0001, start);
  envelope.gain.exponentialRampToValueAtTime(peak, start + 0.006);
  envelope.gain.exponentialRampToValueAtTime(0.0001, end);
  envelope.connect(context.destination);
  for (const [overtone, weight] of [
    [1, 1],
    [3, 0.18],
  ] as const) {
    const tone = context.createOscillator();
    tone.type = 'sine';
    tone.frequency.value = frequency * overtone;
    const share = context.createGain();
    share.gain.value = weight;
    tone.connect(share).connect(envelope);
    tone.start(start);
    tone.stop(end + 0.03);
  }
}
