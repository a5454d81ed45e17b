import { stageAudioContext } from '@/overlay/stage/stageAudio';

type Noise = 'whistle' | 'boom' | 'crackle';

/** How long each noise lasts, and how loud it is as it passes from 0 to 1. */
const noises: Record<Noise, { seconds: number; loudness: (passed: number) => number }> = {
  whistle: { seconds: 3.4, loudness: passed => Math.min(1, 8 * passed) * (1 - passed) * 0.5 },
  boom: { seconds: 1.2, loudness: passed => (1 - passed) ** 3 },
  // Scattered clicks.
  crackle: { seconds: 1.4, loudness: passed => (Math.random() < 0.04 ? (1 - passed) * 0.6 : 0) },
};

/** The sounds of fireworks, made of noise: no file has to be there. */
export class FireworkSound {
  private output: GainNode | null = null;
  private readonly buffers = new Map<Noise, AudioBuffer>();

  /** Loudness is told from 0 to 100. */
  constructor(private volume: number) {}

  setVolume(volume: number): void {
    this.volume = volume;
    if (this.output) this.output.gain.value = volume / 100;
  }

  /** The whistle of a rocket that flies for so many seconds. */
  launch(seconds: number): void {
    this.play((context, output) => {
      const now = context.currentTime;
      const filter = new BiquadFilterNode(context, { type: 'bandpass', Q: 6 });
      filter.frequency.setValueAtTime(700, now);
      filter.frequency.exponentialRampToValueAtTime(3200, now + seconds);
      const whistle = this.noise(context, 'whistle');
      whistle.connect(filter).connect(output);
      whistle.start(now);
      whistle.stop(now + seconds);
    });
  }

  explode(): void {
    this.play((context, output) => {
      const now = context.currentTime;
      const boom = this.noise(context, 'boom');
      boom.connect(new BiquadFilterNode(context, { type: 'lowpass', frequency: 700 })).connect(output);
      boom.start(now);
      const crackle = this.noise(context, 'crackle');
      crackle.connect(new BiquadFilterNode(context, { type: 'highpass', frequency: 2500 })).connect(output);
      crackle.start(now + 0.15);
    });
  }

  /** Ends what is heard. The next sound is heard again. */
  stop(): void {
    this.output?.disconnect();
    this.output = null;
  }

  private play(sound: (context: AudioContext, output: GainNode) => void): void {
    if (this.volume <= 0) return;
    const context = stageAudioContext();
    if (!context) return;
    if (!this.output) {
      this.output = new GainNode(context, { gain: this.volume / 100 });
      this.output.connect(context.destination);
    }
    sound(context, this.output);
  }

  private noise(context: AudioContext, name: Noise): AudioBufferSourceNode {
    let buffer = this.buffers.get(name);
    if (!buffer) {
      const { seconds, loudness } = noises[name];
      const length = Math.floor(context.sampleRate * seconds);
      buffer = new AudioBuffer({ length, sampleRate: context.sampleRate });
      const samples = buffer.getChannelData(0);
      for (let at = 0; at < length; at++) samples[at] = (Math.random() * 2 - 1) * loudness(at / length);
      this.buffers.set(name, buffer);
    }
    return new AudioBufferSourceNode(context, { buffer });
  }
}
