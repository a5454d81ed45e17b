const judgedMs = 500;
/** Overlays are drawn at least so often. */
const longestUsualMs = 1000 / 30;
const tooSlow = 1.3;
const leastDetail = 0.5;
const step = 0.25;
/** After so long at a good pace more detail is tried; longer each time that it was too much. */
const firstPatienceMs = 6000;
const longestPatienceMs = 300_000;

/**
 * Has a scene drawn coarser where the computer can't keep up, such as one whose graphics card is busy with a game: that
 * is seen less than hearts that stutter.
 */
export class Pace {
  /** The part of the pixels across that are drawn. */
  detail = 1;
  private frames = 0;
  private ms = 0;
  /** How long a frame takes on this page when there is little to draw. */
  private usualMs = longestUsualMs;
  private wasSlow = false;
  private goodMs = 0;
  private patienceMs = firstPatienceMs;
  private isTrying = false;

  /** To be told of each frame; answers whether the detail has changed. Each scene begins in full detail. */
  frame(sinceLast: number, moving: boolean): boolean {
    const before = this.detail;
    if (!moving) this.detail = 1;
    this.goodMs += sinceLast;
    this.frames += 1;
    this.ms += sinceLast;
    if (this.ms >= judgedMs) {
      const average = this.ms / this.frames;
      this.frames = 0;
      this.ms = 0;
      this.usualMs = Math.min(this.usualMs, average);
      this.judge(moving && average > tooSlow * this.usualMs);
    }
    return this.detail !== before;
  }

  /** A single hitch, such as a game that loads, is none of the scene's doing. */
  private judge(isSlow: boolean): void {
    if (isSlow) {
      this.goodMs = 0;
      if (this.wasSlow) {
        this.detail = Math.max(leastDetail, this.detail - step);
        if (this.isTrying) this.patienceMs = Math.min(longestPatienceMs, 2 * this.patienceMs);
        this.isTrying = false;
      }
    } else if (this.goodMs >= this.patienceMs) {
      this.goodMs = 0;
      this.isTrying = this.detail < 1;
      this.detail = Math.min(1, this.detail + step);
      if (!this.isTrying) this.patienceMs = firstPatienceMs;
    }
    this.wasSlow = isSlow && !this.wasSlow;
  }
}
