import { fillGaps } from '@/core/model/data/fillGaps';
import type { OwnTexts } from '@/core/model/data/ownTexts';
import { isRecord } from '@/core/model/data/parseRecord';
import type { AnyEngine, RunningGame } from '@/core/model/games/runGame';
import type { BackupPart } from '../contract';

interface KeptGame {
  game: RunningGame;
  kept: { toJSON(): unknown };
}

type Fields = Record<string, unknown>;

/** The streamer's own work in the games, as a part of the backup: by game, and under `versions` how it was written. */
export function backUpGames(options: {
  games: () => Iterable<KeptGame>;
  /** Whoever restores the file may speak another language. */
  texts: (kind: string) => OwnTexts;
  /** A record as `save` would give it, complete. */
  complete: (game: Pick<RunningGame, 'kind' | 'engine'>, saved: unknown) => unknown;
  /** A game that fails must not hold up the others. */
  attempt: (kind: string, work: () => void) => void;
}): BackupPart {
  const { games, texts, complete, attempt } = options;

  /** Null for a game that isn't in the file. Throws where its work can't be taken over. */
  function workIn(file: Fields, game: RunningGame): Fields | null {
    const { kind, engine } = game;
    if (!engine.backup || !(kind in file)) return null;
    const versions = isRecord(file.versions) ? file.versions : {};
    const work = ownWork(engine, complete(game, upgraded(engine, file[kind], versions[kind] ?? 1)));
    engine.backup.parse(work);
    return work;
  }

  return {
    read() {
      const own = [...games()].flatMap(({ game: { kind, engine }, kept }) => {
        const saved = engine.backup ? kept.toJSON() : null;
        return saved ? [[kind, engine.version ?? 1, texts(kind).kept(ownWork(engine, saved))] as const] : [];
      });
      const later = own.filter(([, version]) => version > 1);
      return {
        ...Object.fromEntries(own.map(([kind, , work]) => [kind, work])),
        ...(later.length > 0 && { versions: Object.fromEntries(later) }),
      };
    },

    check(file) {
      if (!isRecord(file)) return false;
      try {
        for (const { game } of games()) workIn(file, game);
        return true;
      } catch {
        return false;
      }
    },

    restore(file) {
      for (const { game } of games()) {
        attempt(game.kind, () => {
          const work = workIn(file as Fields, game);
          if (work) game.reload(texts(game.kind).told(work));
        });
      }
    },
  };
}

/**
 * A stored record whose rules lack what came with a later version gets it as in a game that nobody has touched. One that
 * the engine's schema accepts stays as it is: what the streamer has taken out of it isn't missing.
 */
export function completeWork(
  { engine }: Pick<RunningGame, 'engine'>,
  saved: unknown,
  untouched: () => unknown,
): unknown {
  if (!engine.backup || !isRecord(saved) || engine.backup.safeParse(saved).success) return saved;
  return { ...saved, ...(fillGaps(ownWork(engine, saved), ownWork(engine, untouched())) as Fields) };
}

/** The fields of a game's record that a backup holds, just as they are. */
function ownWork({ backup }: AnyEngine, saved: unknown): Fields {
  const fields = isRecord(saved) ? saved : {};
  return Object.fromEntries(
    Object.keys(backup?.shape ?? {}).flatMap(key => (key in fields ? [[key, fields[key]]] : [])),
  );
}

function upgraded({ version: latest = 1, upgrades }: AnyEngine, work: unknown, from: unknown): unknown {
  if (typeof from !== 'number' || from > latest) throw new Error('It was written by a later version');
  let value = work;
  for (let version = from; version < latest; version++) {
    const upgrade = upgrades?.[version];
    if (upgrade) value = upgrade(value as never);
  }
  return value;
}
