import { inGameOrder } from '@/core/model/games/gameNames';
import type { AnyEngine } from '@/core/model/games/runGame';

/** By kind, in the order of the games page. */
export type Engines = ReadonlyMap<string, AnyEngine>;

/** Every folder of a game or widget with an `engine.ts` is played; nobody keeps a list. */
const files = import.meta.glob<AnyEngine>('../../{games,widgets}/*/engine.ts', { import: 'default' });

/** One that is broken doesn't take the others with it. */
export async function loadEngines(onFailure: (kind: string, error: unknown) => void): Promise<Engines> {
  const loaders = new Map(Object.entries(files).map(([path, load]) => [path.split('/').at(-2)!, load]));
  const engines = new Map<string, AnyEngine>();
  for (const kind of inGameOrder(loaders.keys())) {
    try {
      const engine = await loaders.get(kind)!();
      if (!engine) throw new Error('engine.ts exports no engine as its default');
      engines.set(kind, engine);
    } catch (error) {
      onFailure(kind, error);
    }
  }
  return engines;
}
