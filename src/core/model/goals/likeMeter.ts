import { z } from 'zod';
import { type GameEngine, withBody } from '../games/gameEngine';
import { whole } from '../schemas/fields';
import type { LikeMeters } from './goalValue';
import type { StreamOffset } from './meters';

interface LikeMeter {
  offset: StreamOffset | null;
}

const { MAX_SAFE_INTEGER: any } = Number;

/**
 * What the host keeps of a meter that counts the stream's likes: only where the streamer let it begin anew. All else
 * comes from the stream's figures, so that every overlay shows the same at any time.
 */
export const likeMeter = (kind: keyof LikeMeters, reset: string) =>
  ({
    load: kept => ({ offset: null, ...kept }),
    keeps: { always: ['offset'] },
    state: ({ offset }) => ({ goals: { [kind]: offset } }),
    ops: {
      [`/api/games/meters/${reset}`]: withBody(
        z.object({ likes: whole(0, any), stream: whole(0, any) }),
        (_meter, { likes, stream }) => ({ offset: { offset: likes, offsetStream: stream } }),
      ),
    },
  }) satisfies GameEngine<LikeMeter>;
