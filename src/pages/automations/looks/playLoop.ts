import { isAway } from '@/core/desktop/desktop';
import { isSameJson } from '@/core/model/data/mergeEdits';
import type { PreviewBus } from './previewBus';
import type { SamplePlay } from './samplePlay';

const usualMs = 6000;
/** Between two rounds. */
const restMs = 600;
/** Whoever moves a slider doesn't start the video at each step. */
const startMs = 120;

/** From one round to the next. The length of a file is 0 while it isn't known. */
export const cycleOf = ({ duration }: Pick<SamplePlay, 'duration'>, mediaMs: number): number =>
  (duration > 0 ? duration * 1000 : mediaMs || usualMs) + restMs;

/** What can't be changed while a play is on screen. */
const mediaOf = ({ kind, url, fx, volume, screen, duration }: SamplePlay) => ({
  kind,
  url,
  fx,
  volume,
  screen,
  duration,
});

/** Plays something again and again on the stage of a preview. */
export class PlayLoop {
  private lastId = 0;
  private sent: { play: SamplePlay; at: number; cycleMs: number } | null = null;
  private timer: ReturnType<typeof setTimeout> | undefined;

  constructor(private readonly bus: PreviewBus) {}

  /** Begins anew with the play that `latest` answers, and asks for it again at each round. */
  start(latest: () => SamplePlay, cycleMs: number): () => void {
    const next = () => {
      this.timer = setTimeout(next, cycleMs);
      // Nothing sounds in a window that nobody sees.
      if (this.sent && isAway()) return;
      this.lastId++;
      this.sent = { play: latest(), at: performance.now(), cycleMs };
      this.show(this.sent.play);
    };
    this.timer = setTimeout(() => {
      this.bus.send({ t: 'stop' });
      next();
    }, startMs);
    return () => {
      clearTimeout(this.timer);
      this.sent = null;
    };
  }

  /** Changes the text and the viewer of what is on screen, while its video goes on. */
  update(play: SamplePlay): void {
    const { sent } = this;
    if (!sent || sent.play === play || !isSameJson(mediaOf(sent.play), mediaOf(play))) return;
    // Between two rounds nothing is on screen, and it would begin once more.
    if (performance.now() - sent.at > sent.cycleMs - restMs) return;
    this.show(play);
  }

  private show(play: SamplePlay): void {
    this.bus.send({ t: 'action', play: { ...play, id: this.lastId } });
  }
}
