/** What every write operation of the host answers; `message` is shown to the streamer as it comes. */
export interface OperationResult {
  ok: boolean;
  message?: string;
}
