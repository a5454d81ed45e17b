import type { OperationResult } from '@/core/model/data/result';
import type { GameKind } from '@/core/model/games/gameNames';

/** The games, for the other domains: an automation spins the wheel, a key of the deck adds time to the timer. */
export interface GamesService {
  /** As a request to `/api/games/…` would; `message` is one of the games' codes. */
  operate(kind: GameKind, op: string, body?: object): OperationResult;
}
