import { type GameKind, gameKinds } from '@/core/model/games/gameNames';
import type { AnyEngine } from '@/core/model/games/runGame';

export type Engines = ReadonlyMap<GameKind, AnyEngine>;

/** Every game's folder with an `engine.ts` is played; nobody keeps a list. */
const files = import.meta.glob<AnyEngine>('../../games/*/engine.ts', { import: 'default' });

/** All engines in the order of the games page. One that is broken doesn't take the others with it. */
export async function loadEngines(onFailure: (kind: GameKind, error: unknown) => void): Promise<Engines> {
  const engines = new Map<GameKind, AnyEngine>();
  for (const kind of gameKinds) {
    const load = files[`../../games/${kind}/engine.ts`];
    if (!load) continue;
    try {
      engines.set(kind, await load());
    } catch (error) {
      onFailure(kind, error);
    }
  }
  return engines;
}
