/** In how many steps the drawings grow with the mistakes. */
export const hangmanStages = 8;

/**
 * How far the drawing is while the round is played. Every mistake moves it on, and the last step is left for the
 * round that is lost.
 */
export const hangmanStage = (misses: number, lives: number, stages: number): number =>
  misses <= 0 || lives <= 0
    ? 0
    : Math.min(stages - 1, Math.max(Math.ceil((misses * stages) / lives), Math.min(misses, stages)));
