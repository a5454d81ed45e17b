import { browserStore } from '@/core/browser/storage';
import { isRecord } from '@/core/model/data/parseRecord';
import type { EmoteItem } from './rules';

/** A mosaic as it outlives the page: OBS loads its sources anew whenever it likes. */
export interface EmoteWallStore {
  /** Row by row. */
  cells: (EmoteItem | null)[];
  /** How many walls have been filled. */
  walls: number;
  /** The emptying of the wall that this one came after. */
  epoch: number;
}

const keyOf = (widgetId: string): string => `tavro.emoteWall.${widgetId}`;
const longestEmoji = 32;

export function loadStoredWall(widgetId: string, epoch: number): EmoteWallStore | null {
  const stored = browserStore.readRecord(keyOf(widgetId));
  if (!stored || !Array.isArray(stored.cells)) return null;
  if (Number(stored.epoch ?? 0) !== epoch) return null;
  return { cells: stored.cells.map(readItem), walls: Math.max(0, Number(stored.walls) || 0), epoch };
}

export function storeWall(widgetId: string, wall: EmoteWallStore): void {
  browserStore.writeJson(keyOf(widgetId), wall);
}

function readItem(cell: unknown): EmoteItem | null {
  if (!isRecord(cell)) return null;
  const { kind, text, url, name } = cell;
  if (kind === 'emoji' && typeof text === 'string') return { kind, text: text.slice(0, longestEmoji) };
  if (kind === 'gift' && typeof url === 'string') return { kind, url };
  if (kind === 'face' && typeof url === 'string')
    return { kind, url, name: typeof name === 'string' ? name : '' };
  return null;
}
