// @vitest-environment happy-dom
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { FireworkSound } from './FireworkSound';

const heard: string[] = [];
const made = vi.fn();

class Node {
  gain = { value: 0 };
  frequency = { setValueAtTime() {}, exponentialRampToValueAtTime() {} };
  constructor(_: unknown, options: { gain?: number } = {}) {
    this.gain.value = options.gain ?? 0;
  }
  /**
   * Answers the next node, as the real one does, because the sounds chain their `connect` calls.
   */
  connect = (next: unknown) => next;
  disconnect() {}
  start = (at: number) => heard.push(`start ${at}`);
  stop = (at: number) => heard.push(`stop ${at}`);
}
const outputs: Node[] = [];

beforeEach(() => {
  heard.length = 0;
  vi.stubGlobal('BiquadFilterNode', Node);
  vi.stubGlobal('AudioBufferSourceNode', Node);
  vi.stubGlobal(
    'GainNode',
    class extends Node {
      constructor(context: unknown, options: { gain: number }) {
        super(context, options);
        outputs.push(this);
      }
    },
  );
  vi.stubGlobal(
    'AudioBuffer',
    class {
      /**
       * Shorter than the 340 samples of a whistle at this rate; a typed array ignores writes past
       * its end.
       */
      getChannelData = () => new Float32Array(10);
    },
  );
  vi.stubGlobal(
    'AudioContext',
    class {
      /**
       * The clock stands still at 10, so a flight of 2 seconds has to stop at exactly 12.
       */
      currentTime = 10;
      sampleRate = 100;
      constructor() {
        made();
      }
    },
  );
});
afterEach(() => {
  vi.unstubAllGlobals();
});

test('silent fireworks open no sound device; others whistle as long as they fly, at the newest loudness', () => {
  const sound = new FireworkSound(0);
  sound.launch(2);
  sound.explode();
  expect(made).not.toHaveBeenCalled();
  sound.setVolume(50);
  sound.launch(2);
  expect(heard).toEqual(['start 10', 'stop 12']);
  expect(outputs[0]!.gain.value).toBe(0.5);
  sound.setVolume(20);
  // The same gain node as before: a new volume reaches sounds that are already playing.
  expect(outputs[0]!.gain.value).toBe(0.2);
  sound.explode();
  // The boom starts at once and the crackle 0.15 s later; neither is given a stop.
  expect(heard.slice(2)).toEqual(['start 10', 'start 10.15']);
});
