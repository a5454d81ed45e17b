/*
 * Draws the studio's icons by name, from SVG files that are read into drawings once, as the module
 * loads.
 */
import { LineIcon } from '../kit/drawings/LineIcon';
import { readDrawings } from '../kit/drawings/lineDrawings';

/**
 * `?raw` gives each file's text, and `eager` bundles it, so an icon needs no request when drawn.
 */
const drawings = readDrawings(
  import.meta.glob<string>('./icons/*.svg', { query: '?raw', import: 'default', eager: true }),
);

export type StudioIconName =
  | 'undo'
  | 'redo'
  | 'zoomIn'
  | 'zoomOut'
  | 'magnet'
  | 'centerH'
  | 'centerV'
  | 'expand'
  | 'safe'
  | 'alignLeft'
  | 'alignHCenter'
  | 'alignRight'
  | 'alignTop'
  | 'alignVCenter'
  | 'alignBottom'
  | 'distributeH'
  | 'distributeV'
  | 'front'
  | 'back'
  | 'fit';

/** The studio's own tools; everything else is the kit's `Icon`. */
export function StudioIcon({ name, size = 18 }: { name: StudioIconName; size?: number }) {
  return <LineIcon drawings={drawings} name={name} size={size} />;
}
