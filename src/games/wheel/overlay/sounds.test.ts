/*
 * Drives a real LiveClient with made-up spins and watches whether the tick and the chime reach for
 * the audio context. Calls to the mocked `stageAudioContext` are counted; no tone is built.
 */
import { expect, onTestFinished, test, vi } from 'vitest';
import { LiveClient } from '@/core/live/liveClient';
import { initialLiveState } from '@/core/live/liveState';
import { pageAudio } from '@/core/sound/pageAudio';
import { stageAudioContext } from '@/overlay/stage/stageAudio';
import type { WheelState } from '../rules';
import { playTick, playWinChime } from './sounds';

// Given null, `playTone` returns before it gets to `soundsNow`, which this mock doesn't provide.
vi.mock('@/overlay/stage/stageAudio', () => ({ stageAudioContext: vi.fn(() => null) }));

test('a spin goes on in silence once everything is stopped, and the next one is heard again', () => {
  onTestFinished(() => void vi.unstubAllGlobals());
  vi.stubGlobal('location', { protocol: 'http:', host: 'localhost' });
  vi.stubGlobal('WebSocket', EventTarget);
  const client = new LiveClient({ t: 'hello', role: 'overlay', orientation: 'portrait' });
  // The volume must be above 0, as `playTone` asks for no context at a peak of 0.
  const wantsToSound = (startedAt: number) => {
    const wheel = { startedAt } as WheelState;
    client.set({ ...initialLiveState, games: { ...initialLiveState.games, wheel } });
    vi.mocked(stageAudioContext).mockClear();
    playTick(1);
    playWinChime(1);
    return vi.mocked(stageAudioContext).mock.calls.length > 0;
  };
  const now = Date.now();
  expect(wantsToSound(now)).toBe(true);
  pageAudio.stopAll();
  expect([wantsToSound(now), wantsToSound(Date.now() + 1)]).toEqual([false, true]);
});
