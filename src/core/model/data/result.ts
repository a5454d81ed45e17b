/** What every write operation of the host answers; `message` is shown to the streamer as it comes. */
export interface OperationResult {
  ok: boolean;
  message?: string;
  /** Nothing is wrong with what was sent: it can work later, as when the disk was full. */
  later?: true;
}
