import type { OperationResult } from '@/core/model/data/result';

/** Writes into the chat of the stream, from the account that the streamer has signed in for it. */
export interface ChatBotService {
  /** Puts a message on its way; what is longer than the chat takes is cut. */
  send(text: string): OperationResult;
}
